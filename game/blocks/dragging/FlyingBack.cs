namespace Kitchen.Blocks.Dragging;

public static class FlyingBack
{
    private const float Seconds = 0.25f;

    /// <summary>
    /// Let go beside its goal, a thing flies back. `home`: its place within its parent, which may still be on its way.
    /// </summary>
    public static Tween FlyBack(this SceneObject thing, Vector3 home) => thing.MoveLocalTo(home, Seconds);
}
