namespace Engine;

/// <summary>Where a child sees a thing, and whether its finger would meet that thing there.</summary>
internal sealed class Sighting
{
    private const int Grid = 9; // looked at from the middle outwards if the middle is a hole

    private readonly List<Aimed> below = [];
    private readonly Aim aim = new();

    /// <summary>The thing's middle on the screen and how far a finger may rub around it, in pixels.</summary>
    public (Vector2 Middle, float Reach) Find(Spot spot)
    {
        if (spot.Find() is not { } thing)
            return (spot.Pixel, Window.Size.Y / 20);
        if (!thing.IsActive)
            throw new ScriptException($"\"{spot}\" is off: nobody sees it.");
        if (thing.Get<Element>() is { } element)
        {
            var (corner, size) = element.Area;
            var middle = element.ToScreen(corner + size / 2);
            return (middle, Vector2.Distance(middle, element.ToScreen(corner + new Vector2(size.X, size.Y / 2))));
        }
        var camera = aim.CameraFor(thing) ?? throw new ScriptException($"No camera sees \"{spot}\".");
        var bounds = Around(thing);
        var at = camera.ToScreen(bounds.Middle);
        if (at.Z <= 0)
            throw new ScriptException($"\"{spot}\" is behind the camera.");
        var side = camera.ToScreen(bounds.Middle + camera.Object.Right * (bounds.Size.Length() / 3));
        return (new(at.X, at.Y), side.X - at.X);
    }

    /// <summary>The same, and no other thing may take the touch.</summary>
    public (Vector2 Middle, float Reach) Aim(Spot spot)
    {
        var (middle, reach) = Find(spot);
        if (spot.Find() is not { } thing)
            return (middle, reach);
        bool hasForm = thing.GetBelow<Collider>() != null || thing.GetBelow<Element>() != null;

        Look(middle);
        if (below.Count == 0 || !below.Exists(Is))
        {
            float nearest = float.MaxValue;
            var best = middle;
            for (int i = 0; i < Grid * Grid; i++)
            {
                var pixel = middle + new Vector2(i % Grid - Grid / 2, i / Grid - Grid / 2) * (2 * reach / Grid);
                float distance = Vector2.Distance(pixel, middle);
                Look(pixel);
                if (distance < nearest && below.Exists(Is))
                    (nearest, best) = (distance, pixel);
            }
            Look(middle = best);
        }
        if (middle != Vector2.Clamp(middle, Vector2.Zero, Window.Size))
            throw new ScriptException($"\"{spot}\" is outside the picture, at {middle.X:0},{middle.Y:0}.");
        if (below.Count == 0 || !below.Exists(Is))
            throw new ScriptException(
                $"A finger doesn't feel \"{spot}\": give it a collider or let its element take the finger."
            );
        if (!Is(below[0]))
            throw new ScriptException($"A finger can't reach \"{spot}\": \"{below[0].Object}\" lies over it.");
        return (middle, reach);

        // a part without a form of its own is touched where the whole is
        bool Is(Aimed one) => IsWithin(one.Object, thing) || (!hasForm && IsWithin(thing, one.Object));
    }

    private void Look(Vector2 pixel) => aim.Find(pixel, below);

    private static bool IsWithin(SceneObject? thing, SceneObject whole)
    {
        for (; thing is not null; thing = thing.Parent)
            if (ReferenceEquals(thing, whole))
                return true;
        return false;
    }

    private static Bounds Around(SceneObject thing)
    {
        if (thing.Get<Collider>() is { IsActive: true } own)
            return own.Bounds;
        Bounds? all = null;
        foreach (var collider in thing.AllBelow<Collider>())
            if (collider.IsActive)
                all = all?.With(collider.Bounds) ?? collider.Bounds;
        return all ?? Viewpoint.Around(thing) ?? new(thing.WorldAt, Vector3.Zero);
    }
}
