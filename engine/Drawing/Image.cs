using SkiaSharp;

namespace Engine;

/// <summary>A flat picture: a file's content, or pixels drawn by code (RGBA, premultiplied, top row first).</summary>
public sealed class Image
{
    public Image(string name, byte[] file) => (Name, File) = (name, file);

    public Image(string name, int width, int height, byte[] pixels) =>
        (Name, Width, Height, Pixels) = (name, width, height, pixels);

    /// <summary>What a camera draws into.</summary>
    public Image(PictureTarget target) =>
        (Name, Target, Width, Height) = ("target", target, (int)target.Size.X, (int)target.Size.Y);

    public string Name { get; }
    public int Width { get; internal set; }
    public int Height { get; internal set; }
    internal byte[]? File { get; }
    internal byte[]? Pixels { get; set; }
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
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (File == null)
            return SKBitmap.FromImage(SKImage.FromPixelCopy(info, Pixels));
        info = SKBitmap.DecodeBounds(File).WithColorType(info.ColorType).WithAlphaType(info.AlphaType);
        return SKBitmap.Decode(File, info) ?? throw new InvalidDataException($"{Name} is no picture.");
    }
}
