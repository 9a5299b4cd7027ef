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
