namespace Kitchen.Blocks.Splitting;

/// <summary>On food that can be cut. Without it, and without a <see cref="CapRegion"/>, a knife does nothing.</summary>
public sealed class MeshCutter : Component
{
    public const string FoodTag = "Ingredient"; // on what a child may take or cut

    /// <summary>
    /// Two new things, first the one that the plane's normal points to; the whole stays, empty, for the caller to remove.
    /// Null if the plane misses: then nothing has changed.
    /// </summary>
    public (SceneObject First, SceneObject Last)? IngredientSplit(Plane plane) =>
        FindInside() is { } inside ? Cutting.Cut(Object, plane, inside.Part) : null;

    /// <summary>
    /// The same by several planes, one after the other: all that comes of it, in order. Where no plane meets the food that is
    /// one piece. Null if it can't be cut at all.
    /// </summary>
    public SceneObject[]? IngredientSplit(params Plane[] planes)
    {
        if (planes.Length == 0 || FindInside() == null)
            return null;
        List<SceneObject> pieces = [Object];
        foreach (var plane in planes)
            for (int i = 0; i < pieces.Count; i++)
            {
                if (pieces[i].Get<MeshCutter>()!.IngredientSplit(plane) is not var (first, last))
                    continue;
                if (pieces[i] != Object)
                    pieces[i].DestroyNow();
                pieces[i] = first;
                pieces.Insert(++i, last);
            }
        if (pieces[0] == Object)
            pieces[0] = TakeAll();
        return [.. pieces];
    }

    private CapRegion? FindInside()
    {
        var inside = Object.Get<CapRegion>();
        if (inside == null)
            Log.Warning($"{Object.Name} has no CapRegion: nobody knows what it looks like inside.");
        return inside;
    }

    private SceneObject TakeAll()
    {
        var place = Object.Place;
        var piece = Object.Copy();
        piece.Place = place;
        Object.Get<Renderer>()!.IsOn = false;
        foreach (var part in Object.Components)
            if (part is Collider)
                part.IsOn = false;
        return piece;
    }

    /// <summary>What such a cut would show. The food stays as it is.</summary>
    public (SceneObject First, SceneObject Last)? Preview(Plane plane) =>
        Object.Get<CapRegion>() is { } inside ? Cutting.Show(Object, plane, inside.Part) : null;
}

public static class ClosedMesh
{
    extension(Mesh mesh)
    {
        /// <summary>Each edge has a face on both sides: only then is a piece solid where it was cut.</summary>
        public bool IsClosed
        {
            get
            {
                var open = new HashSet<(Vector3, Vector3)>();
                foreach (int[] part in mesh.Corners)
                    for (int i = 0; i < part.Length; i++)
                    {
                        var (a, b) = (mesh.Vertices[part[i]].At, mesh.Vertices[part[i % 3 == 2 ? i - 2 : i + 1]].At);
                        if (!open.Remove((b, a)))
                            open.Add((a, b));
                    }
                return open.Count == 0;
            }
        }
    }
}

/// <summary>Which part of the picture of its inside food shows where it is cut next.</summary>
public sealed class CapRegion : Component
{
    public Vector2 Start { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>All of it: then long food shows one picture across and another one along.</summary>
    internal Area? Part => Start == Vector2.Zero && Size == Vector2.One ? null : new(Start, Size);
}
