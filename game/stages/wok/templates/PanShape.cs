using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>The inside of the pan: for fingers a surface, for food walls.</summary>
internal static class PanShape
{
    private const int Around = 12;

    private static readonly Vector2 sky = new(0.16f, 0.9f); // nobody sees the walls above the rim: they lead back whatever flies

    private static readonly Vector2[] profile =
    [
        new(0, 0.012f),
        new(0.08f, 0.014f),
        new(0.17f, 0.06f),
        new(0.25f, 0.155f),
    ]; // radius, height

    // finer than the walls: where the child sees them
    private static readonly Vector2[] seen =
    [
        new(0, 0.014f),
        new(0.08f, 0.016f),
        new(0.14f, 0.037f),
        new(0.2f, 0.084f),
        new(0.235f, 0.13f),
    ];

    /// <summary>Where a spatula reaches: not quite to the rim.</summary>
    public static readonly Mesh Surface = Lathe([.. profile[..^1], Vector2.Lerp(profile[^2], profile[^1], 0.45f)]);

    /// <summary>Lies close on the pan's inside; a picture spreads over all of it.</summary>
    public static readonly Mesh Lining = Lathe([.. profile.Select(at => at + new Vector2(0, 0.003f))], around: 24);

    /// <summary>Flat, with the radius 1.</summary>
    public static readonly Mesh Disc = Lathe([Vector2.Zero, new(1, 0)], around: 40);

    /// <summary>Of the ground at this distance from the middle, above the deepest place.</summary>
    public static float Height(float far) => At(profile, far) - profile[0].Y;

    /// <summary>How high above its mark the pan is seen at this distance from the middle.</summary>
    public static float Seen(float far) => At(seen, far);

    private static float At(Vector2[] line, float far)
    {
        int i = 1;
        while (i < line.Length - 1 && far > line[i].X)
            i++;
        var (near, next) = (line[i - 1], line[i]);
        return float.Lerp(near.Y, next.Y, (far - near.X) / (next.X - near.X));
    }

    public static SceneObject Walls() => VesselWalls.Round(profile.AsSpan(1), sky);

    private static Mesh Lathe(Vector2[] profile, int around = Around)
    {
        var points = new Vertex[profile.Length * around];
        for (int i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i % around * MathF.Tau / around);
            var at = profile[i / around];
            var spot = (new Vector2(sin, cos) * at.X / profile[^1].X + Vector2.One) / 2;
            points[i] = new(new(at.X * sin, at.Y, at.X * cos), Vector3.UnitY, spot, uint.MaxValue);
        }
        var corners = new List<int>();
        for (int i = 0; i < points.Length - around; i++)
        {
            int next = i % around == around - 1 ? i + 1 - around : i + 1;
            corners.AddRange([i, next, i + around, next, next + around, i + around]);
        }
        return new(points, [.. corners]);
    }
}
