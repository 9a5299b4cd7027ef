namespace Kitchen.Stages.Wok;

/// <summary>Bobs up and down in the soup.</summary>
public sealed class OnionAction : Component
{
    private const float Highest = 0.12f;
    private const float Seconds = 0.3f;

    protected override void FirstFrame()
    {
        var up = Object.At with { Y = Chance.Real(0, Highest) };
        Object.MoveLocalTo(up, Seconds, Ease.OutBack).With(loop: Again.ThereAndBack);
    }
}
