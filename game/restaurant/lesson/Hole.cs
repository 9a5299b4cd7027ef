namespace Kitchen.Restaurant.Lesson;

/// <summary>A dark picture with soft round holes, the first in its middle, large enough to cover the screen from wherever it stands.</summary>
public static class Hole
{
    // of the hole; half of its rim
    private const int Pixels = 1024;
    private const int Width = 34;
    private const int Soft = 3;

    public static Image Image { get; } = Draw();

    /// <summary>Of the picture, for a hole of this width.</summary>
    public static float SizeFor(float hole) => hole * Pixels / Width;

    /// <summary>With one more, as wide and high as `second`, beside it. The first hole is `hole` wide.</summary>
    public static Image With(Vector2 beside, Vector2 second, float hole) =>
        Draw(new Vector2(beside.X, -beside.Y) * Width / hole, second * Width / hole);

    private static Image Draw(Vector2 beside = default, Vector2 second = default)
    {
        var pixels = new byte[Pixels * Pixels * 4];
        var middle = new Vector2(Pixels / 2f);
        for (int y = 0; y < Pixels; y++)
        for (int x = 0; x < Pixels; x++)
        {
            var place = new Vector2(x + 0.5f, y + 0.5f) - middle;
            float fromRim = place.Length() - Width / 2f;
            if (second != default)
                fromRim = MathF.Min(fromRim, ((place - beside) / second * 2).Length() * second.X / 2 - second.X / 2);
            pixels.AsSpan((y * Pixels + x) * 4, 4).Fill((byte)(255 * Math.Clamp((fromRim + Soft) / (2 * Soft), 0, 1))); // premultiplied
        }
        return new("spotlight", Pixels, Pixels, pixels);
    }
}
