using SkiaSharp;

namespace Engine;

/// <summary>Small pictures of a game side by side, twelve on a sheet: dish.png gives dish-1.png, dish-2.png ...</summary>
public sealed class ContactSheets(Painter painter, string path) : IDisposable
{
    // pictures; pixels: wide ones fill all of that, others keep its height
    private const int Columns = 3;
    private const int Rows = 4;
    private const int Width = 640;
    private const int Height = 360;

    private SKSurface? sheet;
    private int count; // of pictures

    /// <summary>All that are written.</summary>
    public List<string> Paths { get; } = [];

    /// <summary>Adds what has been drawn last.</summary>
    public void Add()
    {
        using var picture = Photo.Take(painter);
        float scale = Math.Min((float)Width / picture.Width, (float)Height / picture.Height);
        var (width, height) = ((int)(picture.Width * scale), (int)(picture.Height * scale));
        sheet ??= SKSurface.Create(new SKImageInfo(Columns * width, Rows * height));
        var corner = new SKPoint(count % Columns * width, count / Columns % Rows * height);
        sheet.Canvas.DrawImage(
            picture,
            SKRect.Create(corner, new(width, height)),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        if (++count % (Columns * Rows) == 0)
            Finish();
    }

    /// <summary>Writes the sheet that isn't full yet.</summary>
    public void Finish()
    {
        if (sheet == null)
            return;
        using (var image = sheet.Snapshot())
        {
            Paths.Add(Photo.Number(path, Paths.Count + 1));
            Photo.Save(image, Paths[^1]);
        }
        Dispose();
    }

    public void Dispose()
    {
        sheet?.Dispose();
        sheet = null;
    }
}
