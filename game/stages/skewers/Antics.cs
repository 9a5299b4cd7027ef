namespace Kitchen.Stages.Skewers;

/// <summary>What each food does as it is pushed on. `part` runs from 0 to 1, and in the end it sits as it came.</summary>
internal static class Antics
{
    public static void Jiggle(SceneObject food, float part) =>
        Squeeze(food, 0.4f * MathF.Sin(part * 5 * MathF.PI) * (1 - part));

    /// <summary>Once round the stick.</summary>
    public static void Spin(SceneObject food, float part) => Show(food, new(0, 0, 360 * Ease.OutBack.At(part)));

    /// <summary>A hoop that comes to rest.</summary>
    public static void Hula(SceneObject food, float part)
    {
        var (sin, cos) = MathF.SinCos(part * 3 * MathF.Tau);
        float wide = 26 * MathF.Sin(MathF.Sqrt(part) * MathF.PI);
        Show(food, new(wide * sin, wide * cos, 0));
    }

    public static void Nod(SceneObject food, float part) =>
        Show(food, new(24 * MathF.Sin(part * 5 * MathF.PI) * (1 - part), 0, 0));

    public static void Rattle(SceneObject food, float part) =>
        Show(food, new(0, 0, 38 * MathF.Sin(part * 9 * MathF.PI) * (1 - part)));

    /// <summary>Somebody has pushed it from behind.</summary>
    public static void Bump(SceneObject food, float part) =>
        Squeeze(food, 0.24f * MathF.Sin(part * 2 * MathF.PI) * (1 - part));

    private static void Squeeze(SceneObject food, float by)
    {
        food.Turn = Quaternion.Identity;
        food.Scale = new Vector3(1 + by / 2, 1 + by / 2, 1 - by) * SkewersTemplate.ModelSize;
    }

    private static void Show(SceneObject food, Vector3 angles)
    {
        food.Turn = World.Turn(angles);
        food.Scale = new(SkewersTemplate.ModelSize);
    }
}
