namespace Kitchen.Stages.Wok;

/// <summary>Runny egg that sets from the rim, and so makes way for the omelette that has appeared below.</summary>
internal sealed class Sets : Component
{
    private const float Seconds = 2;

    protected override void FirstFrame() => Object.ScaleTo(0, Seconds, Ease.InQuad).With(ended: () => Object.Destroy());
}
