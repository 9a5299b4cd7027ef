namespace Kitchen.Stages.Sushi;

/// <summary>
/// Whatever lies on the mat rolls up with it, from the edge next to the child; then the mat opens again around the roll. It is
/// drawn towards the child meanwhile, so the roll stays in the middle. The things' meshes are bent, with their normals.
/// </summary>
public sealed class RollsUp : Component
{
    // seconds
    public const float CloseTime = 2.1f;
    public const float OpenTime = 1;
    public const float BackTime = 1.6f; // until it lies where it was

    private const float Depth = 0.384f; // of the mat
    private const float Radius = Depth / MathF.Tau;

    public required Func<SceneObject> Mat { get; init; } // its middle; z towards the child
    public required SceneObject[] Things { get; init; } // with all that hangs below them
    public bool IsInside { get; init; } // out of sight once the mat is closed

    private readonly List<Sheet> sheets = [];
    private bool hasBegun;
    private float begun; // so far the finger has lifted it

    /// <summary>So far the mat has been drawn towards the child, once it has closed.</summary>
    public static float Drawn(float time) => Depth / 2 * (1 - Ease.InOutSine.At((time - CloseTime) / BackTime));

    private sealed record Sheet(Renderer Seen, Vertex[] Flat, Matrix4x4 ToMat, Matrix4x4 Back);

    public void Lift(float time)
    {
        begun = time;
        Show(0);
    }

    public void Show(float time)
    {
        if (!hasBegun)
            Begin();
        if (time < CloseTime)
            time = float.Lerp(begun, CloseTime, time / CloseTime);
        if (IsInside && time >= CloseTime)
        {
            foreach (var thing in Things)
                thing.IsOn = false;
            return;
        }
        float closed = Ease.InOutSine.At(Math.Min(time / CloseTime, 1)) * Depth,
            drawn = time < CloseTime ? closed / 2 : Drawn(time),
            open = Math.Clamp((time - CloseTime) / OpenTime, 0, 1);
        float bend = (1 - Ease.InOutSine.At(open)) / Radius;
        foreach (var sheet in sheets)
            Bend(sheet, closed, bend, drawn);
    }

    private void Begin()
    {
        hasBegun = true;
        Matrix4x4.Invert(Mat().Matrix, out var toMat);
        foreach (var thing in Things)
        foreach (var seen in thing.AllBelow<Renderer>())
        {
            var there = seen.Object.Matrix * toMat;
            Matrix4x4.Invert(there, out var back);
            sheets.Add(new(seen, Flatten(seen), there, back));
        }
    }

    /// <summary>As it is seen now: spread rice stays spread.</summary>
    private static Vertex[] Flatten(Renderer seen)
    {
        var mesh = seen.OwnMesh;
        for (int shape = 0; shape < mesh.Shapes.Length; shape++)
        {
            float share = Math.Min(seen.Shape(shape) / 100, 1);
            var moves = mesh.Shapes[shape].Moves;
            for (int i = 0; i < moves.Length; i++)
                mesh.Vertices[i].At += share * moves[i];
        }
        mesh.Shapes = [];
        return [.. mesh.Vertices];
    }

    /// <summary>`closed`: so much of the mat's depth has left the board. `bend`: one through the radius.</summary>
    private static void Bend(Sheet sheet, float closed, float bend, float drawn)
    {
        var mesh = sheet.Seen.OwnMesh;
        float edge = Depth / 2 - closed; // where it still touches the board
        var slid = Vector3.TransformNormal(new(0, 0, drawn), sheet.Back);
        for (int i = 0; i < sheet.Flat.Length; i++)
        {
            var flat = sheet.Flat[i];
            var at = Vector3.Transform(flat.At, sheet.ToMat);
            float lifted = at.Z - edge;
            if (lifted <= 0 || bend < 0.01f)
            {
                mesh.Vertices[i] = flat;
                mesh.Vertices[i].At += slid;
                continue;
            }
            var (sin, cos) = MathF.SinCos(lifted * bend);
            float radius = 1 / bend - at.Y;
            var up = Vector3.TransformNormal(flat.Normal, sheet.ToMat);
            mesh.Vertices[i].At = Vector3.Transform(
                new(at.X, 1 / bend - radius * cos, edge + drawn + radius * sin),
                sheet.Back
            );
            mesh.Vertices[i].Normal = Vector3.Normalize(
                Vector3.TransformNormal(new(up.X, up.Y * cos + up.Z * sin, up.Z * cos - up.Y * sin), sheet.Back)
            );
        }
        mesh.Changed();
    }
}
