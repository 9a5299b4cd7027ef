namespace Kitchen.Stages.Wok;

/// <summary>
/// How a vegetable was cut: straight across its length, which runs along `Way`; `Ends` is the share of it that fell off at
/// each end. `Rows`: each slice was cut again, across.
/// </summary>
public sealed record Slices(string Model, Vector3 Way, float Ends, int Rows = 1)
{
    /// <summary>New pieces, or those that were cut before.</summary>
    internal List<SceneObject> Take(int count, int wholes, SceneObject parent)
    {
        if (parent.Scene!.First<CutAhead>(withInactive: true)?.Take(this, count) is not { } ready)
            return Cut(count, wholes, parent);
        foreach (var piece in ready)
            parent.Add(piece);
        return ready;
    }

    /// <summary>Cuts `wholes` of them anew into `count` pieces. Each lies flat and turns about its own middle.</summary>
    internal List<SceneObject> Cut(int count, int wholes, SceneObject parent)
    {
        var pieces = new List<SceneObject>();
        for (int i = 0; i < wholes; i++)
        {
            var whole = Art.Model($"{Model}/{Model}");
            parent.Scene!.Add(whole);
            foreach (var slice in Divide(whole, Way, Ends, count / wholes / Rows))
                pieces.AddRange(Rows == 1 ? [slice] : Divide(slice, Vector3.UnitZ, 0, Rows));
        }
        foreach (var piece in pieces)
            Finish(piece, parent);
        return pieces;
    }

    private static List<SceneObject> Divide(SceneObject rest, Vector3 way, float ends, int count)
    {
        var parts = new List<SceneObject>();
        var bounds = rest.Get<Renderer>()!.Mesh.Bounds;
        float length = Vector3.Dot(bounds.Size, way),
            start = Vector3.Dot(bounds.Middle, way) - length / 2;
        bool hasWaste = ends > 0;
        var (firstCut, lastCut) = hasWaste ? (0, count) : (1, count - 1);
        for (int i = firstCut; i <= lastCut; i++)
        {
            float at = start + length * float.Lerp(ends, 1 - ends, (float)i / count);
            if (Cutting.Cut(rest, new Plane(way, -at)) is not var (after, before))
                continue;
            rest.DestroyNow();
            rest = after;
            if (i == 0)
                before.DestroyNow();
            else
                parts.Add(before);
        }
        if (hasWaste)
            rest.DestroyNow();
        else
            parts.Add(rest);
        return parts;
    }

    private void Finish(SceneObject piece, SceneObject parent)
    {
        var mesh = piece.Get<Renderer>()!.OwnMesh;
        var flat = Way == Vector3.UnitX && Ends > 0 ? World.Turn(new(0, 0, 90)) : Quaternion.Identity;
        var middle = mesh.Bounds.Middle;
        var vertices = mesh.Vertices;
        for (int i = 0; i < vertices.Length; i++)
        {
            vertices[i].At = Vector3.Transform(vertices[i].At - middle, flat);
            vertices[i].Normal = Vector3.Transform(vertices[i].Normal, flat);
        }
        mesh.Changed();
        piece.Get<MeshCollider>()?.DestroyNow();
        piece.Name = Model + " piece";
        parent.Add(piece);
    }
}
