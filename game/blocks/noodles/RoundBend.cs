using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>Bends a noodle so that it keeps its thickness wherever it goes: it may run in circles.</summary>
internal sealed class RoundBend : BendObject2
{
    private const float SameRing = 1e-4f;

    public float Slim { get; set; } = 1; // share of its width

    private float[] places = []; // of the rings of points along it, from -1 to 1
    private Vector3[] way = [];
    private int[] ringOf = []; // for each point

    protected override void Created()
    {
        base.Created();
        float[] along = [.. originalVertices.Select(point => point.X).Order()];
        float[] rings = [.. along.Where((x, i) => i == 0 || x - along[i - 1] > SameRing)];
        places = [.. rings.Select(x => x / originalXLength * 2)];
        way = new Vector3[rings.Length];
        ringOf = [.. originalVertices.Select(point => Array.FindLastIndex(rings, x => x <= point.X))];
    }

    public override void BendImmediately(Curve xaxis, Curve yaxis, Curve zaxis)
    {
        for (int i = 0; i < way.Length; i++)
            way[i] = new(xaxis.At(places[i]) * originalXLength / 2, yaxis.At(places[i]), zaxis.At(places[i]));
        for (int i = 0; i < originalVertices.Length; i++)
        {
            int ring = ringOf[i];
            var ahead = Vector3.Normalize(way[Math.Min(ring + 1, way.Length - 1)] - way[Math.Max(ring - 1, 0)]);
            var aside = Vector3.Normalize(Vector3.Cross(ahead, Vector3.UnitY));
            var up = Vector3.Cross(aside, ahead);
            mesh.Vertices[i].At = way[ring] + originalVertices[i].Y * up + Slim * originalVertices[i].Z * aside;
        }
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }
}
