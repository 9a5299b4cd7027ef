namespace Kitchen.Blocks.Bending;

/// <summary>
/// Soft food: its mesh is bent anew from the straight one, further towards its ends. `BendImmediately` does it; who lets it
/// sway changes the strengths and calls that each frame.
/// </summary>
public class BendObject : Component
{
    public Vector3 bendAxisFlag { get; set; } // not 0: it bends about this axis
    public Vector3 rotationVector { get; set; } = new(90); // degrees over its whole length
    public Vector3 bendReferencePoint { get; set; } // where it stays straight, as a share of its size

    // degrees at least and at most
    public Vector2 bendXLimit { get; set; } = new(-90, 90);
    public Vector2 bendYLimit { get; set; } = new(-90, 90);
    public Vector2 bendZLimit { get; set; } = new(-90, 90);

    public bool isReady { get; private set; }
    public Vector3[] originalVertices { get; private set; } = [];
    public Vector3[] currentVertices { get; private set; } = [];

    protected Mesh mesh { get; private set; } = null!;
    protected Vector3 meshDimension { get; private set; } = Vector3.One;

    protected override void Created()
    {
        mesh = Object.Get<Renderer>()!.OwnMesh;
        meshDimension = mesh.Bounds.Size;
        originalVertices = [.. mesh.Vertices.Select(vertex => vertex.At)];
        currentVertices = [.. originalVertices];
    }

    protected override void FirstFrame() => isReady = true;

    public void SetBendingAxis(bool useXAxis, bool useYAxis, bool useZAxis) =>
        bendAxisFlag = new(useXAxis ? 1 : 0, useYAxis ? 1 : 0, useZAxis ? 1 : 0);

    public virtual void BendImmediately()
    {
        for (int i = 0; i < originalVertices.Length; i++)
        {
            var (from, at) = (originalVertices[i], originalVertices[i]);
            if (bendAxisFlag.X != 0)
                at = AboutX(
                    at,
                    Angle(rotationVector.X, Along(from.Z, bendReferencePoint.Z, meshDimension.Z), bendXLimit)
                );
            if (bendAxisFlag.Y != 0)
                at = AboutY(
                    at,
                    Angle(rotationVector.Y, Along(from.X, -bendReferencePoint.X, meshDimension.X), bendYLimit)
                );
            if (bendAxisFlag.Z != 0)
                at = AboutZ(
                    at,
                    Angle(rotationVector.Z, Along(from.X, bendReferencePoint.X, meshDimension.X), bendZLimit)
                );
            currentVertices[i] = at;
        }
        Show(currentVertices);
    }

    protected void Show(Vector3[] points)
    {
        var vertices = mesh.Vertices;
        for (int i = 0; i < points.Length; i++)
            vertices[i].At = points[i];
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }

    /// <summary>The share of the length at which a point lies; at `straight` it is 0.</summary>
    protected static float Along(float at, float straight, float length) => at / length + straight;

    protected static Vector3 AboutX(Vector3 point, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(point.X, cos * point.Y - sin * point.Z, sin * point.Y + cos * point.Z);
    }

    protected static Vector3 AboutY(Vector3 point, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(cos * point.X - sin * point.Z, point.Y, sin * point.X + cos * point.Z);
    }

    protected static Vector3 AboutZ(Vector3 point, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(cos * point.X - sin * point.Y, sin * point.X + cos * point.Y, point.Z);
    }

    private static float Angle(float strength, float along, Vector2 limit) =>
        Math.Min(Math.Max(limit.X, strength * along), limit.Y);
}
