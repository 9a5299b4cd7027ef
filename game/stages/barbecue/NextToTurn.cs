namespace Kitchen.Stages.Barbecue;

/// <summary>Where the hand shows a swipe: over one skewer after the other.</summary>
internal sealed class NextToTurn : Component
{
    private const float Stays = 2.5f; // seconds
    private static readonly Vector3 middle = new(0, 0, -0.085f); // of the food on a skewer

    public required SceneObject Skewers { get; init; }

    private float time;

    protected override void Update()
    {
        if (Skewers.Children.Count == 0)
            return;
        time += Time.Delta;
        Object.WorldAt = Skewers.Children[(int)(time / Stays) % Skewers.Children.Count].ToWorld(middle);
    }
}
