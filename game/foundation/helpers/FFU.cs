using System.Globalization;

namespace Kitchen.Foundation.Helpers;

/// <summary>What lies below the finger, and a little luck.</summary>
public static class FFU
{
    private static readonly PerGame<List<Hit>> hits = new(() => []); // of the last question

    // ---- is the finger over it?

    public static bool RaycastHitByGameObject(Hit hit, SceneObject target) => hit.Object == target;

    public static bool RaycastHitByCollider(Hit hit, Collider target) => hit.Collider == target;

    /// <summary>The nearest thing counts.</summary>
    public static bool DoRaycastFromMouse<T>(
        T target,
        out Hit hit,
        Func<Hit, T, bool> matcher,
        float distance = float.MaxValue,
        int layers = Layers.Default
    ) => Rays.First(PointerRay, out hit, distance, layers) && matcher(hit, target);

    public static bool DoRaycastFromMouse(
        SceneObject target,
        out Hit hit,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouse(target, out hit, RaycastHitByGameObject, distance, layers);

    public static bool DoRaycastFromMouse(
        Collider target,
        out Hit hit,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouse(target, out hit, RaycastHitByCollider, distance, layers);

    public static bool DoRaycastFromMouse(
        SceneObject target,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouse(target, out _, distance, layers);

    public static bool DoRaycastFromMouse(
        Collider target,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouse(target, out _, distance, layers);

    /// <summary>All things below the finger count. `hits` are theirs until the next question.</summary>
    public static bool DoRaycastFromMouseAll<T>(
        T target,
        out IReadOnlyList<Hit> hits,
        Func<Hit, T, bool> matcher,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    )
    {
        var all = FFU.hits.Value;
        Rays.All(PointerRay, all, distance, layers);
        hits = all;
        foreach (var hit in all)
            if (matcher(hit, target))
                return true;
        return false;
    }

    public static bool DoRaycastFromMouseAll(
        SceneObject target,
        out IReadOnlyList<Hit> hits,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouseAll(target, out hits, RaycastHitByGameObject, distance, layers);

    public static bool DoRaycastFromMouseAll(
        Collider target,
        out IReadOnlyList<Hit> hits,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouseAll(target, out hits, RaycastHitByCollider, distance, layers);

    public static bool DoRaycastFromMouseAll(
        SceneObject target,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouseAll(target, out _, distance, layers);

    public static bool DoRaycastFromMouseAll(
        Collider target,
        float distance = float.PositiveInfinity,
        int layers = Layers.Default
    ) => DoRaycastFromMouseAll(target, out _, distance, layers);

    /// <summary>Nothing else that can be taken lies over it. A bowl's own area doesn't count.</summary>
    public static bool IsFirstToTake(SceneObject thing, float distance, int layers = Layers.Default)
    {
        DoRaycastFromMouseAll(thing, out var hits, distance, layers);
        foreach (var hit in hits)
            if (hit.Object == thing || hit.Object.GetAbove<ITaken>() is { CanBeTaken: true })
                return hit.Object == thing;
        return false;
    }

    private static Ray PointerRay => Scenes.Active.Camera.Ray(Pointer.At);

    /// <summary>Where the ray's line meets the plane, also behind its beginning.</summary>
    public static Vector3 WorldPointFromRay(Plane plane, Ray ray, out bool success)
    {
        float towards = Vector3.Dot(plane.Normal, ray.Way);
        success = towards != 0;
        return success ? ray.At(-(plane.D + Vector3.Dot(plane.Normal, ray.From)) / towards) : Vector3.Zero;
    }

    /// <summary>A second finger on the screen never spoils what the first one does.</summary>
    public static bool IsTouchCountGreaterOne() => false;

    public static void SetPosition(SceneObject transform, Vector3 position, bool isLocalPosition = false)
    {
        if (isLocalPosition)
            transform.At = position;
        else
            transform.WorldAt = position;
    }

    // ---- luck

    public static void Shuffle(SceneObject container) => container.Shuffle();

    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int j = Chance.Whole(i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static T? Random<T>(IReadOnlyList<T>? list) => list is { Count: > 0 } ? Chance.Of(list) : default;

    // ---- for the log

    public static string ToPreciseString(Vector3 v) =>
        string.Create(CultureInfo.InvariantCulture, $"(x={v.X:0.000}, y={v.Y:0.000}, z={v.Z:0.000})");

    public static string ToPreciseString(Vector2 v) =>
        string.Create(CultureInfo.InvariantCulture, $"(x={v.X:0.000}, y={v.Y:0.000})");
}
