namespace Kitchen.Stages.Wok;

/// <summary>Bobs up and down in the soup, each piece at its own height.</summary>
public sealed class OnionAction : Component
{
    private const float Highest = 0.12f;
    private const float Seconds = 0.3f;

    protected override void FirstFrame() =>
        Object.MoveLocalYTo(Chance.Real(0, Highest), Seconds, Ease.OutBack).With(loop: Again.ThereAndBack);
}
