namespace Engine;

/// <summary>What of the interface lies below a finger.</summary>
internal static class InterfaceHits
{
    /// <summary>
    /// Topmost first: canvases on the screen with `depth` 0, then those before a camera or in the world, nearest first. All
    /// elements of one canvas have the depth of its topmost one.
    /// </summary>
    public static void Find(Vector2 pixel, List<(Element Element, float Depth, Vector3 Point)> into)
    {
        var canvases = Canvas.Shown;
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].Kind == CanvasKind.Screen)
                Collect(canvases[i].Object, Canvas.RayAt(null, pixel), isOnScreen: true, into.Count, into);

        int first = into.Count;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (canvas.Kind == CanvasKind.Screen || canvas.Eye is not { } eye || !canvas.IsSeenBy(eye))
                continue;
            int start = into.Count;
            Collect(canvas.Object, eye.Ray(pixel), isOnScreen: false, start, into);
            if (start < into.Count)
                MoveBeforeFarther(into, first, start);
        }
    }

    /// <summary>What is drawn last lies on top, so all goes backwards.</summary>
    private static void Collect(
        SceneObject thing,
        in Ray ray,
        bool isOnScreen,
        int start,
        List<(Element Element, float Depth, Vector3 Point)> into
    )
    {
        if (thing.Get<Group>() is { IsActive: true, TakesFingers: false })
            return;
        for (int i = thing.Children.Count - 1; i >= 0; i--)
            if (thing.Children[i] is { IsActive: true } child && child.Get<Canvas>() is null)
                Collect(child, ray, isOnScreen, start, into);

        if (thing.Get<Element>() is not { IsActive: true, TakesFinger: true } element)
            return;
        if (!element.Meet(ray, out var place, out float distance) || !element.Area.Contains(place))
            return;
        into.Add(
            (
                element,
                isOnScreen ? 0
                : into.Count > start ? into[start].Depth
                : distance,
                element.ToWorld(place)
            )
        );
    }

    private static void MoveBeforeFarther(
        List<(Element Element, float Depth, Vector3 Point)> hits,
        int first,
        int start
    )
    {
        int to = first;
        while (to < start && hits[to].Depth <= hits[start].Depth)
            to++;
        for (; to < start && start < hits.Count; to++, start++)
        {
            var hit = hits[start];
            hits.RemoveAt(start);
            hits.Insert(to, hit);
        }
    }
}
