namespace Kitchen.Blocks.Tools;

/// <summary>A knife that comes down where the child has cut a roll, and leaves again.</summary>
public sealed class FallingKnife : Component
{
    // seconds
    private const float FallTime = 0.12f;
    private const float LeaveTime = 0.3f;

    private const float High = 0.24f;
    private const float Low = 0.07f;

    public float Slant { get; init; } // it cuts towards the child and, by so many degrees, to its left

    private SceneObject knife = null!;

    protected override void Created()
    {
        knife = Object.Add(new SceneObject("blade") { Turn = World.Turn(new(0, Slant - 90, 0)), IsOn = false });
        var model = knife.Add(Art.Place("knife"));
        (model.At, model.Turn) = (new(0.1f, 0, 0), World.Turn(new(90, 180, 0)));
    }

    public void Fall(float x)
    {
        knife.IsOn = true;
        knife.At = new(x, High, 0);
        Tweens
            .Sequence(knife)
            .Then(knife.MoveLocalTo(new(x, Low, 0), FallTime, Ease.InQuad))
            .Then(knife.MoveLocalTo(new(x, High, 0.1f), LeaveTime, Ease.OutQuad).With(ended: () => knife.IsOn = false));
    }
}
