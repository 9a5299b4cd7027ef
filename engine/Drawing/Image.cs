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
}
