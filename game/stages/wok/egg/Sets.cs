namespace Kitchen.Stages.Wok;

/// <summary>Runny egg that gets firm, and then makes way for the omelette that has appeared in its place.</summary>
internal sealed class Sets : Component
{
    private const float Seconds = 2;

    protected override void FirstFrame() =>
        Object.Get<Renderer>()!.Material.ValueTo(LookValue.Firmness, 1, Seconds).With(ended: () => Object.Destroy());
}
