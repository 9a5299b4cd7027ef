namespace Engine;

/// <summary>
/// Points and triangles. Shared ones are never changed: write on a renderer's <see cref="Renderer.OwnMesh"/>, then call
/// <see cref="Changed"/>. Outward of a triangle a, b, c is cross(c - a, b - a).
/// </summary>
public sealed class Mesh
{
    public Mesh(Vertex[] vertices, params int[][] corners) => (Vertices, Corners) = (vertices, corners);

    public Vertex[] Vertices { get; set; }
    public int[][] Corners { get; set; } // one list of triangles for each material
    public (string Name, Vector3[] Moves)[] Shapes { get; set; } = [];

    /// <summary>How each shape turns the normals, so that what folds or rolls is lit as it lies. None for small moves.</summary>
    internal Vector3[]?[] Leans { get; init; } = [];
    public Skin? Skin { get; set; }
    internal bool IsCut { get; init; } // then the last list holds its cut faces
    public int Version { get; private set; }

    public Bounds Bounds
    {
        get
        {
            var known = measured;
            if (known?.Version != Version)
                measured = known = new(Version, Around(Vertices));
            return known.Bounds;
        }
    }

    private sealed record Measured(int Version, Bounds Bounds); // as one: several threads may ask a shared mesh

    private Measured? measured;

    public void Changed() => Version++;

    public Mesh Copy() =>
        new([.. Vertices], [.. Corners.Select(part => part.ToArray())])
        {
            Shapes = Shapes,
            Leans = Leans,
            Skin = Skin,
            IsCut = IsCut,
        };

    internal static Bounds Around(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.Length == 0)
            return default;
        Vector3 low = vertices[0].At,
            high = low;
        foreach (ref readonly var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.At), Vector3.Max(high, vertex.At));
        return Bounds.Between(low, high);
    }
}

/// <summary>How bones bend a mesh: for each vertex four bones with their weights, for each bone the way back from its first pose.</summary>
public sealed record Skin(byte[] Bones, Vector4[] Weights, Matrix4x4[] Unbind);
