using SkiaSharp;

namespace Engine;

/// <summary>
/// A label or panel as it was last drawn, at exactly the pixels that it covers. While it grows or shrinks the old picture is
/// stretched; it is drawn anew once it has come to rest.
/// </summary>
internal sealed class Drawn(Painter painter)
{
    private const int Rest = 8; // frames
    private const float Enough = 1.4f;
    private const float Most = 4096;

    private (object?, Vector4) content;
    private Vector3 stand;
    private float wished; // pixels for one unit
    private int calm;

    public Texture? Texture { get; private set; }

    /// <summary>What it has got: large things stay coarser than wished.</summary>
    public float Scale { get; private set; }

    /// <summary>It stands where it stood in the last frame.</summary>
    public bool IsStill => calm > 0;

    /// <summary>Must it be drawn anew, at the <see cref="Scale"/> of now?</summary>
    public bool IsOutdated((object?, Vector4) now, in Sheet sheet, Canvas canvas)
    {
        bool isNew = Texture == null || now != content;
        calm = Texture == null || sheet.Stand == stand ? calm + 1 : 0;
        stand = sheet.Stand;
        content = now;

        float scale = sheet.Scale;
        if (canvas.Kind == CanvasKind.World)
        {
            if (!isNew && scale <= wished && scale > wished / 4)
                return false; // the camera comes and goes
            scale = MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale)));
        }
        else if (isNew)
            scale = Math.Max(scale, canvas.Scale); // it may just be popping up
        else if (scale < wished * Enough && (calm != Rest || MathF.Abs(scale / wished - 1) < 0.001f))
            return false;
        Scale = wished = scale;
        return true;
    }

    /// <summary>`size` in units; they are those of `paint`, too, y down.</summary>
    public void Paint(Vector2 size, bool isFar, Action<SKCanvas> paint)
    {
        using var _ = Effort.Of("text or panel", "");
        Scale = Math.Min(Scale, Most / Math.Max(size.X, size.Y));
        int width = Math.Max((int)MathF.Ceiling(size.X * Scale - 0.01f), 1),
            height = Math.Max((int)MathF.Ceiling(size.Y * Scale - 0.01f), 1);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(Scale);
            paint(canvas);
        }
        if (Texture?.Width != width || Texture.Height != height)
        {
            Texture?.Dispose();
            Texture = new(painter, width, height, isFar ? Sampling.Smooth : Sampling.Exact);
        }
        Texture.Write(bitmap.GetPixelSpan());
    }
}
