namespace Engine.Tests;

/// <summary>Closed meshes of known form.</summary>
internal static class Shapes
{
    public static Mesh Box(Vector3 size)
    {
        var vertices = new List<Vertex>();
        var corners = new List<int>();
        foreach (int axis in (int[])[0, 1, 2])
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 normal = default,
                right = default,
                up = default;
            (normal[axis], right[(axis + 1) % 3], up[(axis + 2) % 3]) = (side, 1, side);
            int first = vertices.Count;
            foreach (var (x, y) in ((int, int)[])[(-1, -1), (-1, 1), (1, 1), (1, -1)])
                vertices.Add(new((normal + right * x + up * y) * size / 2, normal, new(x, y), uint.MaxValue));
            corners.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
        return new([.. vertices], [.. corners]);
    }

    /// <summary>Turns an outline (distance from the middle, height) about the upright axis: from below, round the outside, back to the middle.</summary>
    public static Mesh Turned(int sides, params (float Radius, float Height)[] outline)
    {
        var vertices = new List<Vertex>();
        var corners = new List<int>();
        for (int i = 0; i < outline.Length; i++)
        for (int side = 0; side <= sides; side++)
        {
            var (sin, cos) = side == sides ? (0, 1) : MathF.SinCos(2 * MathF.PI * side / sides);
            vertices.Add(
                new(
                    new(outline[i].Radius * cos, outline[i].Height, outline[i].Radius * sin),
                    Vector3.UnitY,
                    new((float)side / sides, i),
                    uint.MaxValue
                )
            );
            if (i == 0 || side == sides)
                continue;
            int at = i * (sides + 1) + side,
                below = at - sides - 1;
            if (outline[i - 1].Radius > 0)
                corners.AddRange([below, below + 1, at]);
            if (outline[i].Radius > 0)
                corners.AddRange([below + 1, at + 1, at]);
        }
        return new([.. vertices], [.. corners]);
    }

    public static Mesh Ball(float radius, int sides = 16) =>
        Turned(
            sides,
            [
                .. Enumerable
                    .Range(0, sides + 1)
                    .Select(i =>
                        (
                            i % sides == 0 ? 0 : radius * MathF.Sin(MathF.PI * i / sides),
                            -radius * MathF.Cos(MathF.PI * i / sides)
                        )
                    ),
            ]
        );

    public static Mesh Bowl(float radius, float height, float wall) =>
        Turned(
            24,
            (0, 0),
            (radius * 0.6f, 0),
            (radius * 0.9f, height * 0.4f),
            (radius, height),
            (radius - wall, height),
            (radius * 0.9f - wall, height * 0.4f + wall / 2),
            (radius * 0.6f - wall, wall),
            (0, wall)
        );

    public static float Volume(Mesh mesh)
    {
        float sum = 0;
        foreach (int[] part in mesh.Corners)
            for (int i = 0; i < part.Length; i += 3)
                sum +=
                    Vector3.Dot(
                        mesh.Vertices[part[i]].At,
                        Vector3.Cross(mesh.Vertices[part[i + 2]].At, mesh.Vertices[part[i + 1]].At)
                    ) / 6;
        return sum;
    }
}
