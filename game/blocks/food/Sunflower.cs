namespace Kitchen.Blocks.Food;

/// <summary>Places for many pieces in a round heap, like seeds in a sunflower: close together, and none hides another.</summary>
public static class Sunflower
{
    private const float GoldenAngle = 2.4f; // radians

    /// <summary>For one of `count` pieces, on a disc with the radius 1.</summary>
    public static Vector2 Seed(int number, int count)
    {
        var (sin, cos) = MathF.SinCos(number * GoldenAngle);
        return new Vector2(cos, sin) * MathF.Sqrt((number + 0.5f) / count);
    }
}
