namespace Kitchen.Stages.Wok;

/// <summary>How a vegetable was cut: straight across its length, which runs along `Way`; `Ends` is the share of it that fell off at each end.</summary>
public sealed record Slices(string Model, Vector3 Way, float Ends)
{
    /// <summary>Cuts the whole vegetable anew. Each slice lies flat and turns about its own middle.</summary>
    internal List<SceneObject> Cut(int count, SceneObject parent)
    {
        var slices = new List<SceneObject>();
        var rest = Art.Place($"{Model}/{Model}");
        rest.Pose = Pose.None;
        parent.Scene!.Add(rest);
        var bounds = rest.Get<Renderer>()!.Mesh.Bounds;
        float length = Vector3.Dot(bounds.Size, Way),
            start = Vector3.Dot(bounds.Middle, Way) - length / 2;
        for (int i = 0; i <= count; i++)
        {
            float at = start + length * float.Lerp(Ends, 1 - Ends, (float)i / count);
            if (Cutting.Cut(rest, new Plane(Way, -at)) is not var (after, before))
                continue;
            rest.DestroyNow();
            rest = after;
            if (i == 0)
                before.DestroyNow();
            else
                slices.Add(Finish(before, parent));
        }
        rest.DestroyNow();
        return slices;
    }

    private SceneObject Finish(SceneObject slice, SceneObject parent)
    {
        var mesh = slice.Get<Renderer>()!.OwnMesh;
        var flat = Way == Vector3.UnitY ? Quaternion.Identity : World.Turn(new(0, 0, 90));
        var middle = mesh.Bounds.Middle;
        var vertices = mesh.Vertices;
        for (int i = 0; i < vertices.Length; i++)
        {
            vertices[i].At = Vector3.Transform(vertices[i].At - middle, flat);
            vertices[i].Normal = Vector3.Transform(vertices[i].Normal, flat);
        }
        mesh.Changed();
        slice.Get<MeshCollider>()?.DestroyNow();
        slice.Name = Model + " slice";
        return parent.Add(slice);
    }
}
