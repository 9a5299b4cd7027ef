using SkiaSharp;

namespace Engine;

/// <summary>What has been drawn last, as a file.</summary>
internal static class Photo
{
    public static SKImage Take(Painter painter) =>
        SKImage.FromPixelCopy(
            new SKImageInfo((int)painter.Window.X, (int)painter.Window.Y, SKColorType.Rgba8888, SKAlphaType.Opaque),
            painter.Read()
        );

    public static void Save(SKImage image, string path)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, data.ToArray());
    }

    /// <summary>The path of one of several: egg.png, egg-1.png ...</summary>
    public static string Number(string path, int number) =>
        $"{Path.ChangeExtension(path, null)}-{number}{Path.GetExtension(path)}";
}
