/*
 * Answers what lies under the pointer, in two ways. RayUtil sends a ray from the active scene's
 * camera and compares the colliders it meets with a target, either the first one or all of them.
 * UniversalRaycaster takes the pointer's own list of hits, interface included, and filters it by
 * layer. Each call looks afresh, so two calls may differ if the pointer or the scene has moved
 * between them.
 */
namespace Kelvo.Zanbo;

/// <summary>
/// Which collider the main camera sees below the first finger. "All" also finds what lies behind other things; `hits` then
/// holds all of them, nearest first.
/// </summary>
public static class RayUtil
{
    private const float Anywhere = float.PositiveInfinity;

    // ---- is it the first thing there?

    public static bool CastFromMouse(
        SceneObject target,
        out Hit hit,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => Rays.First(Ray, out hit, maxDistance, layerMask) && hit.Object == target;

    /// <summary>
    /// Compares the collider, not its object, so another collider on the same object doesn't count.
    /// When something else is hit, the result is false but hit still describes that thing.
    /// </summary>
    public static bool CastFromMouse(
        Collider target,
        out Hit hit,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => Rays.First(Ray, out hit, maxDistance, layerMask) && hit.Collider == target;

    public static bool CastFromMouse(
        SceneObject target,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => CastFromMouse(target, out _, maxDistance, layerMask);

    public static bool CastFromMouse(Collider target, float maxDistance = Anywhere, int layerMask = Layers.Default) =>
        CastFromMouse(target, out _, maxDistance, layerMask);

    // ---- is it there at all?

    public static bool CastFromMouseAll(
        SceneObject target,
        out Hit[] hits,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => Array.Exists(hits = All(maxDistance, layerMask), hit => hit.Object == target);

    /// <summary>
    /// The array is assigned while the argument is evaluated, before the search starts. The caller
    /// thus gets all hits even if the target isn't among them.
    /// </summary>
    public static bool CastFromMouseAll(
        Collider target,
        out Hit[] hits,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => Array.Exists(hits = All(maxDistance, layerMask), hit => hit.Collider == target);

    public static bool CastFromMouseAll(
        SceneObject target,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => CastFromMouseAll(target, out _, maxDistance, layerMask);

    public static bool CastFromMouseAll(
        Collider target,
        float maxDistance = Anywhere,
        int layerMask = Layers.Default
    ) => CastFromMouseAll(target, out _, maxDistance, layerMask);

    /// <summary>
    /// Worked out anew at each use, from the camera and pointer position of that moment.
    /// </summary>
    private static Ray Ray => Scenes.Active.Camera.Ray(Pointer.At);

    private static Hit[] All(float maxDistance, int layerMask)
    {
        var hits = new List<Hit>();
        // Nothing here sorts: the order of the result is the one in which Rays.All fills the list.
        Rays.All(Ray, hits, maxDistance, layerMask);
        return [.. hits];
    }
}

/// <summary>What a touch would meet now: interface and world, topmost first.</summary>
public static class UniversalRaycaster
{
    /// <summary>
    /// One list is used again by each Cast, which saves making a new one when this is asked every
    /// frame.
    /// </summary>
    private static readonly PerGame<List<Touch>> raycastResults = new(() => []);

    public static Touch[] Cast(int layerMask = Layers.Default)
    {
        Pointer.Hits(raycastResults.Value);
        // Hands out a new array, so a caller may keep it while the shared list is filled again.
        return [.. raycastResults.Value.Where(hit => Layers.Has(layerMask, hit.Object.Layer))];
    }

    /// <summary>
    /// The pattern needs at least one hit, so an empty result gives false and top is never read
    /// from nothing.
    /// </summary>
    public static bool IsOnTop(SceneObject target, int layerMask = Layers.Default) =>
        Cast(layerMask) is [var top, ..] && top.Object == target;
}
