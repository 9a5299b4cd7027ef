namespace Kitchen.Blocks.Dragging;

public static class Hanging
{
    /// <summary>
    /// The child sees the thing over its goal. What a finger carries hangs higher than that, so the finger itself may still be
    /// beside it.
    /// </summary>
    public static bool HangsOver(this SceneObject thing, Collider goal)
    {
        var camera = Scenes.Active.Camera;
        return goal.Hit(camera.Ray(camera.ToScreen(thing.WorldAt).AsVector2()), float.PositiveInfinity, out _);
    }
}
