namespace Kitchen.Stages.CuttingBoard;

/// <summary>What a child sees of the board depends on its window.</summary>
internal static class BoardView
{
    /// <summary>Where the picture ends to the right of a place. Both within the parent.</summary>
    public static float RightEdge(SceneObject parent, Vector3 place)
    {
        var (point, eye) = (parent.ToWorld(place), Scenes.Active.Camera);
        var edge = eye.Ray(new(Window.Size.X, eye.ToScreen(point).Y)).Meet(new(Vector3.UnitY, -point.Y));
        return edge is { } at ? parent.ToLocal(at).X : float.PositiveInfinity;
    }
}
