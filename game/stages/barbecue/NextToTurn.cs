namespace Kitchen.Stages.Barbecue;

/// <summary>Where the hand shows a swipe: over one skewer after the other, but none that turns already.</summary>
internal sealed class NextToTurn : Component
{
    private const float Stays = 2.5f; // seconds
    private static readonly Vector3 middle = new(0, 0, -0.085f); // of the food on a skewer

    public required SceneObject Skewers { get; init; }

    private int shown;
    private float left = Stays;

    protected override void Update()
    {
        int count = Skewers.Children.Count;
        if (count == 0)
            return;
        shown %= count;
        left -= Time.Delta;
        if (left < 0 || IsTurning(shown))
            for (int i = 1; i <= count; i++)
                if (!IsTurning((shown + i) % count))
                {
                    (shown, left) = ((shown + i) % count, Stays);
                    break;
                }
        Object.WorldAt = Skewers.Children[shown].ToWorld(middle);
    }

    private bool IsTurning(int number) =>
        Skewers.Children[number].Get<BarbecueStageRotateToothpick>() is { IsTurning: true };
}
