using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>Bends a noodle so that it keeps its thickness wherever it goes: it may run in circles.</summary>
internal sealed class RoundBend : BendObject2
{
    private const float SameRing = 1e-4f;

    public float Slim { get; set; } = 1; // share of its width

    private float[] places = []; // of the rings of points along it, from -1 to 1
    private Vector3[] way = [], // that it takes; what is aside of it there, and above
        aside = [],
        up = [];
    private int[] ringOf = []; // for each point

    protected override void Created()
    {
        base.Created();
        float[] along = [.. originalVertices.Select(point => point.X).Order()];
        float[] rings = [.. along.Where((x, i) => i == 0 || x - along[i - 1] > SameRing)];
        places = [.. rings.Select(x => x / originalXLength * 2)];
        (way, aside, up) = (new Vector3[rings.Length], new Vector3[rings.Length], new Vector3[rings.Length]);
        ringOf = [.. originalVertices.Select(point => Array.FindLastIndex(rings, x => x <= point.X))];
    }

    public override void BendImmediately(Curve xaxis, Curve yaxis, Curve zaxis)
    {
        for (int i = 0; i < way.Length; i++)
            way[i] = new(xaxis.At(places[i]) * originalXLength / 2, yaxis.At(places[i]), zaxis.At(places[i]));
        for (int i = 0; i < way.Length; i++)
        {
            var ahead = Vector3.Normalize(way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]);
            aside[i] = Vector3.Normalize(Vector3.Cross(ahead, Vector3.UnitY));
            up[i] = Vector3.Cross(aside[i], ahead);
        }
        for (int i = 0; i < originalVertices.Length; i++)
        {
            var (ring, straight) = (ringOf[i], originalVertices[i]);
            mesh.Vertices[i].At = way[ring] + straight.Y * up[ring] + Slim * straight.Z * aside[ring];
        }
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }
}
