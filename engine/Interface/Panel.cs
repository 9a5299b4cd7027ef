using SkiaSharp;

namespace Engine;

/// <summary>A puffy pill, card or panel in any size and colour, sharp in every window. Its lip and shadow reach out below its area.</summary>
public sealed class Panel : Element
{
    public Colour Colour { get; set; } = Colour.Hex(0xFFF8E8);

    /// <summary>Of its corners; left out, both ends are round.</summary>
    public float? Radius { get; set; }

    /// <summary>The white edge, 0 for none.</summary>
    public float Rim { get; set; } = 5;

    internal float Roundness => Math.Min(Radius ?? float.MaxValue, Math.Min(Area.Size.X, Area.Size.Y) / 2);
}

/// <summary>The look of pills and cards: soft brown shadow, darker lip below, white rim, light upper half.</summary>
internal static class Puffy
{
    public const float Reach = 32; // of the shadow, around the panel

    private const float Lip = 7;
    private const float Fold = 5;
    private static readonly SKColor brown = new(90, 31, 16),
        cream = new(255, 251, 239);
    public static readonly SKColor Shadow = new(94, 52, 30, 107),
        White = new(255, 253, 246),
        Under = Blend(White, brown, 0.22f);

    /// <summary>`at` is the white rim's outline.</summary>
    public static void Draw(SKCanvas canvas, SKRect at, float radius, float rim, Colour tint)
    {
        var colour = new SKColor((byte)(tint.R * 255 + 0.5f), (byte)(tint.G * 255 + 0.5f), (byte)(tint.B * 255 + 0.5f));
        using var paint = new SKPaint { IsAntialias = true };
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        var face = SKRect.Inflate(at, -rim, -rim);
        float inner = Math.Max(radius - rim, 0);

        paint.MaskFilter = blur;
        Fill(at, radius, Shadow, down: Lip + 7);
        paint.MaskFilter = null;
        if (rim > 0)
        {
            Fill(at, radius, Under, down: Lip);
            Fill(at, radius, White);
        }
        Fill(face, inner, colour);

        using var light = SKShader.CreateLinearGradient(
            new(0, face.Top),
            new(0, face.Top + 0.62f * face.Height),
            [cream.WithAlpha(90), cream.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.5f);
        (paint.Shader, paint.MaskFilter) = (light, soft);
        Fill(SKRect.Inflate(face, -Fold, -Fold), inner - Fold, SKColors.White);
        (paint.Shader, paint.MaskFilter) = (null, null);

        var above = face; // what lies below it is the fold
        above.Offset(0, -Fold);
        using var round = new SKRoundRect(above, inner);
        canvas.ClipRoundRect(round, SKClipOperation.Difference, antialias: true);
        Fill(face, inner, Blend(colour, brown, 0.25f));

        void Fill(SKRect where, float corner, SKColor with, float down = 0)
        {
            paint.Color = with;
            where.Offset(0, down);
            canvas.DrawRoundRect(where, Math.Max(corner, 0), Math.Max(corner, 0), paint);
        }
    }

    private static SKColor Blend(SKColor a, SKColor b, float t) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * t),
            (byte)(a.Green + (b.Green - a.Green) * t),
            (byte)(a.Blue + (b.Blue - a.Blue) * t)
        );
}
