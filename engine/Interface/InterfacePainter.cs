namespace Engine;

/// <summary>Draws all canvases of the running game.</summary>
internal sealed class InterfacePainter(Painter painter, Pictures pictures) : IDisposable
{
    /// <summary>Over the finished picture of the world.</summary>
    public void DrawScreen() => _ = (painter, pictures);

    /// <summary>Those that stand in the world, while the camera draws.</summary>
    public void DrawWorld(Camera camera) { }

    public void Dispose() { }
}

/// <summary>What of the interface lies below a finger.</summary>
internal static class InterfaceHits
{
    /// <summary>Topmost first; `depth` 0 for canvases on the screen, else the distance from the camera.</summary>
    public static void Find(Vector2 pixel, List<(Element Element, float Depth, Vector3 Point)> into) { }
}
