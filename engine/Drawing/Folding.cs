namespace Engine;

/// <summary>What a shape does to the normals of a mesh.</summary>
internal static class Folding
{
    private const float Small = 0.2f; // of the mesh's size: a smile is lit well enough without

    /// <summary>For each point how its normal changes until the shape is all there; null if it hardly moves.</summary>
    public static Vector3[]? Lean(Vertex[] vertices, IEnumerable<int[]> corners, List<Vector3> moves)
    {
        float far = 0;
        foreach (var move in moves)
            far = Math.Max(far, move.LengthSquared());
        if (MathF.Sqrt(far) < Small * Mesh.Around(vertices).Size.Length())
            return null;

        Vector3[] flat = new Vector3[vertices.Length],
            folded = new Vector3[vertices.Length];
        foreach (var part in corners)
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                var (a, b, c) = (part[i], part[i + 1], part[i + 2]);
                var (before, after) = (Normal(a, b, c, 0), Normal(a, b, c, 1));
                foreach (int corner in (ReadOnlySpan<int>)[a, b, c])
                {
                    flat[corner] += before;
                    folded[corner] += after;
                }
            }

        var lean = new Vector3[vertices.Length];
        for (int i = 0; i < lean.Length; i++)
            if (flat[i].LengthSquared() > 0 && folded[i].LengthSquared() > 0)
                lean[i] =
                    Vector3.Transform(
                        vertices[i].Normal,
                        Between(Vector3.Normalize(flat[i]), Vector3.Normalize(folded[i]))
                    ) - vertices[i].Normal;
        return lean;

        Vector3 Normal(int a, int b, int c, float share)
        {
            Vector3 from = vertices[a].At + share * moves[a];
            return Vector3.Cross(vertices[c].At + share * moves[c] - from, vertices[b].At + share * moves[b] - from);
        }
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        float cosine = Vector3.Dot(from, to);
        if (cosine < -0.9999f) // half a turn, about anything that lies across
            return Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(from, MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY)),
                MathF.PI
            );
        return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + cosine));
    }
}
