using Kitchen.Blocks.Bending;

namespace Kitchen.Stages.Wok;

/// <summary>Soft food: wherever it is pushed it lies against the pan. At the wall it crumples, and never gets over the rim.</summary>
[Order(1)] // once it has been moved
public sealed class LiesInPan : Component
{
    // from the pan's middle
    private const float Free = 0.14f;
    private const float Rim = 0.216f; // beyond it the handle sticks out of the wall

    private Mesh mesh = null!;
    private Vector3[] flat = []; // heights above the pan
    private Vector3 at;
    private float size = 1;

    protected override void Created()
    {
        mesh = Object.Get<Renderer>()!.OwnMesh;
        flat = [.. mesh.Vertices.Select(vertex => vertex.At - Height(vertex.At.X, vertex.At.Z) * Vector3.UnitY)];
    }

    protected override void AfterUpdate()
    {
        var (newAt, newSize) = (Object.WorldAt - StoveSpots.Pan, Object.WorldScale.X);
        if (newSize == 0 || (newAt.IsNear(at) && newSize == size))
            return;
        (at, size) = (newAt, newSize);
        for (int i = 0; i < flat.Length; i++)
            mesh.Vertices[i].At = Place(flat[i]);
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }

    private Vector3 Place(Vector3 point)
    {
        var spot = new Vector2(at.X + point.X * size, at.Z + point.Z * size);
        float far = spot.Length();
        if (far > Free)
            spot *= (Free + (Rim - Free) * MathF.Tanh((far - Free) / (Rim - Free))) / far;
        return new Vector3(spot.X - at.X, Height(spot.X, spot.Y) + point.Y - at.Y, spot.Y - at.Z) / size;
    }

    private static float Height(float x, float z) => PanShape.Seen(MathF.Sqrt(x * x + z * z));
}
