namespace Kitchen.Blocks.Ropes;

/// <summary>A trial: a rope of the segments that it finds, straight down. The game has no ropes.</summary>
public sealed class RopeTestTopDown : Component
{
    private const float Distance = 0.1f;

    protected override void FirstFrame() => Init();

    public void Init() => RopeJoints.HangAll(Object, (segment, i) => segment.At = new(0, -Distance * i, 0));

    public void Init2() => RopeJoints.HangOnParents(Object);
}
