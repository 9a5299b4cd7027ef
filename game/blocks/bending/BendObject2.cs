namespace Kitchen.Blocks.Bending;

/// <summary>
/// Lays a long mesh along three curves. They are read from -1, one end of the mesh, to 1: the first says where a point lies
/// along the mesh, as a share of half its length; the others how far it is moved up and aside.
/// </summary>
public class BendObject2 : Component
{
    public Curve xAxisBendCruve { get; set; } = new(new(-1, -1, 1, 1), new(1, 1, 1, 1)); // straight
    public Curve yAxisBendCurve { get; set; } = new();
    public Curve zAxisBendCurve { get; set; } = new();

    public bool isReady { get; private set; }
    public Vector3 meshDimension { get; private set; } = Vector3.One;
    public float originalXLength { get; private set; }

    protected Mesh mesh { get; private set; } = null!;
    protected Vector3[] originalVertices { get; private set; } = [];

    protected override void Created()
    {
        mesh = Object.Get<Renderer>()!.OwnMesh;
        meshDimension = mesh.Bounds.Size;
        originalXLength = meshDimension.X;
        originalVertices = [.. mesh.Vertices.Select(point => point.At)];
    }

    protected override void FirstFrame()
    {
        isReady = true;
        BendImmediately(xAxisBendCruve, yAxisBendCurve, zAxisBendCurve);
    }

    public virtual void BendImmediately(Curve xaxis, Curve yaxis, Curve zaxis)
    {
        for (int i = 0; i < originalVertices.Length; i++)
        {
            var straight = originalVertices[i];
            float place = straight.X / originalXLength * 2;
            mesh.Vertices[i].At = new(
                xaxis.At(place) * originalXLength / 2,
                straight.Y + yaxis.At(place),
                straight.Z + zaxis.At(place)
            );
        }
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }

    /// <summary>As the noodles of this scene lie.</summary>
    public void BendToNoodleParentAnimation()
    {
        if (NoodleParentController.instance?.GetRandomCurve() is { } curves)
            BendImmediately(curves.xAxis, curves.yAxis, curves.zAxis);
    }
}
