namespace Kitchen.Blocks.Fx;

/// <summary>One thing goes with another at the distance of the beginning. In the game it hangs on it instead.</summary>
public sealed class DoMove : Component
{
    public required SceneObject originPos { get; init; }
    public required SceneObject endPos { get; init; }

    private Vector3 offset;

    protected override void FirstFrame() => offset = endPos.WorldAt - originPos.WorldAt;

    protected override void Update() => endPos.WorldAt = originPos.WorldAt + offset;
}
