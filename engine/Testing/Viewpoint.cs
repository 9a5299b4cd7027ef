namespace Engine;

/// <summary>For looking at a single template, which mostly brings no camera of its own.</summary>
public static class Viewpoint
{
    private const float ViewAngle = 30;
    private const float Air = 1.1f;

    /// <summary>
    /// Before the template wakes: unless one of its cameras is on, the active scene gets one where the template's first
    /// `camera_` node stands, else in front of all of it.
    /// </summary>
    public static void Ensure(SceneObject template)
    {
        foreach (var one in template.AllBelow<Camera>())
            if (one.IsOn)
                return;
        var camera = new Camera { IsMain = true, ViewAngle = ViewAngle };
        var place = new SceneObject("camera");
        if (FirstMark(template) is { } mark)
        {
            place.Pose = mark.Place with { Scale = Vector3.One };
            if (mark.Get<Camera>() is { } lens)
                (camera.ViewAngle, camera.HalfHeight) = (lens.ViewAngle, lens.HalfHeight);
        }
        else if (Around(template) is { } all)
        {
            float half = Air * MathF.Max(all.Size.Y, all.Size.X * Window.Size.Y / Window.Size.X) / 2;
            float distance = all.Size.Z / 2 + half / MathF.Tan(ViewAngle / 2 * MathF.PI / 180);
            place.Pose = Pose.None with
            {
                At = all.Middle + Vector3.UnitZ * distance,
                Turn = World.Turn(new(0, 180, 0)),
            };
        }
        place.Add(camera);
        Scenes.Active.Add(place);
    }

    /// <summary>All that is seen of a thing, in the world; null if it shows nothing.</summary>
    internal static Bounds? Around(SceneObject thing)
    {
        Bounds? all = null;
        foreach (var seen in thing.AllBelow<Renderer>())
            all = all?.With(seen.Bounds) ?? seen.Bounds;
        return all;
    }

    private static SceneObject? FirstMark(SceneObject thing)
    {
        if (thing.Name.StartsWith("camera_", StringComparison.Ordinal))
            return thing;
        foreach (var child in thing.Children)
            if (FirstMark(child) is { } found)
                return found;
        return null;
    }
}
