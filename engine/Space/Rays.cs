namespace Engine;

/// <summary>Rays against all colliders of the running game, as they stand at this moment.</summary>
public static class Rays
{
    public static bool First(Ray ray, out Hit hit, float distance = float.PositiveInfinity, int layers = Layers.Default)
    {
        hit = default;
        bool met = false;
        foreach (var collider in Game.Current.Colliders.All)
        {
            if (!Layers.Has(layers, collider.Object.Layer) || !collider.Hit(ray, distance, out var found))
                continue;
            (hit, distance, met) = (found, found.Distance, true);
        }
        return met;
    }

    /// <summary>All of them instead of what the list held, nearest first.</summary>
    public static void All(
        Ray ray,
        List<Hit> into,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    )
    {
        into.Clear();
        foreach (var collider in Game.Current.Colliders.All)
            if (Layers.Has(layers, collider.Object.Layer) && collider.Hit(ray, distance, out var found))
                into.Add(found);
        into.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }
}
