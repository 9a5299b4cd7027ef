namespace Kitchen.Restaurant.Lesson;

/// <summary>A dark picture with a soft round hole in its middle, large enough to cover the screen from wherever it stands.</summary>
public static class Hole
{
    // of the hole; half of its rim
    private const int Pixels = 1024;
    private const int Width = 34;
    private const int Soft = 3;

    public static Image Image { get; } = Draw();

    /// <summary>Of the picture, for a hole of this width.</summary>
    public static float SizeFor(float hole) => hole * Pixels / Width;

    private static Image Draw()
    {
        var pixels = new byte[Pixels * Pixels * 4];
        for (int y = 0; y < Pixels; y++)
        for (int x = 0; x < Pixels; x++)
        {
            float fromRim = new Vector2(x + 0.5f - Pixels / 2f, y + 0.5f - Pixels / 2f).Length() - Width / 2f;
            pixels.AsSpan((y * Pixels + x) * 4, 4).Fill((byte)(255 * Math.Clamp((fromRim + Soft) / (2 * Soft), 0, 1))); // premultiplied
        }
        return new("spotlight", Pixels, Pixels, pixels);
    }
}
