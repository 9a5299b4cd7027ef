namespace Kitchen.Blocks.Bending;

/// <summary>A slice, a pancake, a wrapper: bent anew from the flat one whenever its progress changes.</summary>
public sealed class SoftSheet : Component
{
    /// <summary>Where a point of the flat sheet is at this progress. See <see cref="Fold"/>.</summary>
    public required Func<Vector3, float, Vector3> Bend { get; init; }

    public float Progress
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show();
        }
    }

    private Mesh mesh = null!;
    private Vector3[] flat = [];

    protected override void Created()
    {
        mesh = Object.Get<Renderer>()!.OwnMesh;
        flat = [.. mesh.Vertices.Select(vertex => vertex.At)];
        Show();
    }

    private void Show()
    {
        for (int i = 0; i < flat.Length; i++)
            mesh.Vertices[i].At = Bend(flat[i], Progress);
        if (flat.Length == 0)
            return;
        MeshNormals.Renew(mesh);
        mesh.Changed();
    }
}

/// <summary>How soft things fold. `along` is the way over the sheet, `high` how far a point is above its ground.</summary>
public static class Fold
{
    /// <summary>All beyond 0 is turned up and over by this angle, in radians, round a soft bend.</summary>
    public static (float Along, float High) Over(float along, float high, float angle, float radius)
    {
        if (along <= 0 || angle <= 0)
            return (along, high);
        float turn = Math.Min(along / radius, angle),
            straight = along - turn * radius;
        var (sin, cos) = MathF.SinCos(turn);
        return ((radius - high) * sin + straight * cos, radius - (radius - high) * cos + straight * sin);
    }

    /// <summary>So much of the sheet is rolled up from 0 on; what lies there becomes the middle of the roll.</summary>
    public static (float Along, float High) Roll(float along, float high, float rolled, float inner, float thick)
    {
        if (along >= rolled)
            return (along, high);
        float whole = Turn(rolled, inner, thick),
            turn = Turn(Math.Max(along, 0), inner, thick);
        var (sin, cos) = MathF.SinCos(whole - turn);
        float radius = inner + thick * turn / MathF.Tau - high;
        return (rolled - radius * sin, Radius(rolled, inner, thick) - radius * cos);
    }

    /// <summary>Of the whole roll.</summary>
    public static float Radius(float rolled, float inner, float thick) =>
        inner + thick * Turn(rolled, inner, thick) / MathF.Tau;

    /// <summary>In radians, after so much of the sheet.</summary>
    public static float Turn(float rolled, float inner, float thick) =>
        (MathF.Sqrt(inner * inner + thick * rolled / MathF.PI) - inner) * MathF.Tau / thick;
}
