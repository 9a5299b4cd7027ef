namespace Engine;

/// <summary>Cuts things that a child can see into.</summary>
public static class Cutting
{
    private const float Juicy = 0.42f; // light comes through: a cut face is never dull

    private static readonly PerGame<Splitter> splitter = new(() => new());

    /// <summary>
    /// Null if the plane (in the world) misses, and nothing has changed; else two new objects at the top of the scene, first
    /// the one on the normal's side, each a copy of the thing with its own part of the mesh, a mesh collider and the inside's
    /// picture on the cut face. The thing itself stays, but nobody sees or feels it any more. `part`: of that picture, from
    /// its upper left corner.
    /// </summary>
    public static (SceneObject Front, SceneObject Back)? Cut(SceneObject thing, Plane plane, Area? part = null)
    {
        using var _ = Effort.Of("cut", thing.Name);
        if (Halves(thing, plane, part) is not var (front, back))
            return null;
        Fit(front);
        Fit(back);
        thing.Get<Renderer>()!.IsOn = false;
        foreach (var component in thing.Components)
            if (component is Collider)
                component.IsOn = false;
        if (thing.Get<Body>() is { } body)
            body.IsHeld = true;
        thing.Scene!.Add(front);
        thing.Scene.Add(back);
        return (front, back);
    }

    /// <summary>What <see cref="Cut"/> would make, only to be looked at. The thing itself stays as it is.</summary>
    public static (SceneObject Front, SceneObject Back)? Show(SceneObject thing, Plane plane, Area? part = null)
    {
        if (Halves(thing, plane, part) is not var (front, back))
            return null;
        foreach (var half in (SceneObject[])[front, back])
        {
            for (int i = half.Components.Count - 1; i >= 0; i--)
                if (half.Components[i] is not Renderer)
                    half.Components[i].DestroyNow();
            thing.Scene!.Add(half);
        }
        return (front, back);
    }

    private static (SceneObject Front, SceneObject Back)? Halves(SceneObject thing, Plane plane, Area? part)
    {
        if (thing.Get<Renderer>() is not { } seen)
            return null;
        bool hasTwo = seen.Inside is { Width: > 0 } inside && inside.Width == 2 * inside.Height; // across and along, side by side
        var across = part ?? new(0, 0, hasTwo ? 0.5f : 1, 1);
        var along = part ?? across with { Corner = new(hasTwo ? 0.5f : 0, 0) };
        if (splitter.Value.Cut(Solid(seen), Within(thing, plane), across, along) is not var (front, back))
            return null;

        var look = new Material(seen.LookAt(0).Name) { Image = seen.Inside };
        look.Set("_Glow", Juicy);
        return (Piece(thing, front, look), Piece(thing, back, look));
    }

    private static Splitter.Solid Solid(Renderer seen)
    {
        var mesh = seen.Mesh;
        var solid = new Splitter.Solid(mesh.Corners.Length + (mesh.IsCut ? 0 : 1));
        solid.Vertices.AddRange(seen.Seen);
        for (int i = 0; i < mesh.Corners.Length; i++)
            solid.Parts[i].AddRange(mesh.Corners[i]);
        return solid;
    }

    private static Plane Within(SceneObject thing, Plane plane)
    {
        ref readonly var m = ref thing.Matrix;
        var (normal, d) = (plane.Normal, plane.D);
        return Plane.Normalize(
            new(
                Vector3.Dot(new(m.M11, m.M12, m.M13), normal),
                Vector3.Dot(new(m.M21, m.M22, m.M23), normal),
                Vector3.Dot(new(m.M31, m.M32, m.M33), normal),
                Vector3.Dot(m.Translation, normal) + d
            )
        );
    }

    /// <summary>Still asleep: its components wake with their own mesh.</summary>
    private static SceneObject Piece(SceneObject thing, Splitter.Solid solid, Material inside)
    {
        var piece = thing.CopyAsleep();
        piece.Pose = thing.Place;

        var seen = piece.Get<Renderer>()!;
        bool isFirst = !seen.Mesh.IsCut;
        seen.Mesh = new([.. solid.Vertices], [.. solid.Parts.Select(part => part.ToArray())]) { IsCut = true };
        if (isFirst)
            seen.SetMaterial(inside, solid.Parts.Length - 1);
        return piece;
    }

    /// <summary>Boxes and balls of the whole don't fit its parts.</summary>
    private static void Fit(SceneObject piece)
    {
        bool fits = false;
        for (int i = piece.Components.Count - 1; i >= 0; i--)
        {
            if (piece.Components[i] is not Collider { IsZone: false } collider)
                continue;
            if (collider is MeshCollider exact)
                exact.Mesh = null;
            else
                collider.DestroyNow();
            fits |= collider is MeshCollider;
        }
        if (!fits)
            piece.Add(new MeshCollider());
    }
}
