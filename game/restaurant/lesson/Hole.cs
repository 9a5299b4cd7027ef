namespace Kitchen.Restaurant.Lesson;

/// <summary>A dark picture with soft round holes, the first in its middle, large enough to cover the screen from wherever it stands.</summary>
public static class Hole
{
    // pixels
    private const int Pixels = 1024; // the picture's width
    private const int Width = 34; // of the hole in it
    private const int Soft = 3; // half of the hole's rim

    public static Image Image { get; } = Draw();

    /// <summary>Of the picture, for a hole of this width.</summary>
    public static float SizeFor(float hole) => hole * Pixels / Width;

    /// <summary>With one more, as wide and high as `second`, beside it. The first hole is `hole` wide.</summary>
    public static Image With(Vector2 beside, Vector2 second, float hole) =>
        Draw(new Vector2(beside.X, -beside.Y) * Width / hole, second * Width / hole);

    private static Image Draw(Vector2 beside = default, Vector2 second = default)
    {
        var pixels = new byte[Pixels * Pixels * 4];
        Array.Fill(pixels, byte.MaxValue);
        Cut(pixels, default, new(Width));
        if (second != default)
            Cut(pixels, beside, second);
        return new("spotlight", Pixels, Pixels, pixels);
    }

    private static void Cut(byte[] pixels, Vector2 place, Vector2 size)
    {
        var middle = new Vector2(Pixels / 2f) + place;
        var reach = size / 2 + new Vector2(Soft * size.Y / size.X + Soft);
        var (low, high) = (Within(middle - reach), Within(middle + reach));
        for (int y = (int)low.Y; y < high.Y; y++)
        for (int x = (int)low.X; x < high.X; x++)
        {
            float fromRim = (((new Vector2(x + 0.5f, y + 0.5f) - middle) / size).Length() - 0.5f) * size.X;
            byte dark = (byte)(255 * Math.Clamp((fromRim + Soft) / (2 * Soft), 0, 1));
            int at = (y * Pixels + x) * 4;
            pixels.AsSpan(at, 4).Fill(Math.Min(pixels[at], dark)); // premultiplied
        }
    }

    private static Vector2 Within(Vector2 place) => Vector2.Clamp(place, Vector2.Zero, new(Pixels));
}
