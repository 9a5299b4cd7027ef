using SkiaSharp;

namespace Engine;

/// <summary>A flat picture: what files hold, side by side, or pixels drawn by code (RGBA, premultiplied, top row first).</summary>
public sealed class Image
{
    public Image(string name, params byte[][] files)
    {
        (Name, Files) = (name, files);
        foreach (byte[] file in files)
        {
            var size = SKBitmap.DecodeBounds(file);
            (Width, Height) = (Width + size.Width, size.Height);
        }
    }

    public Image(string name, int width, int height, byte[] pixels) =>
        (Name, Width, Height, Pixels) = (name, width, height, pixels);

    /// <summary>What a camera draws into.</summary>
    public Image(PictureTarget target) =>
        (Name, Target, Width, Height) = ("target", target, (int)target.Size.X, (int)target.Size.Y);

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    internal byte[][] Files { get; } = [];
    internal byte[]? Pixels { get; }
    internal PictureTarget? Target { get; }

    /// <summary>The same picture, stretched to another size.</summary>
    public Image Resize(int width, int height)
    {
        var wanted = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = Read();
        using var resized =
            bitmap.Resize(wanted, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear))
            ?? throw new ArgumentException($"{width} x {height} pixels make no picture.");
        return new(Name, width, height, resized.GetPixelSpan().ToArray());
    }

    private SKBitmap Read()
    {
        if (Target != null)
            throw new InvalidOperationException("What a camera draws into can't be read.");
        var pixels = Decoded.Read(this)?.Pixels ?? throw new InvalidDataException($"{Name} is no picture.");
        var form = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(form, pixels);
        return SKBitmap.FromImage(image);
    }
}
