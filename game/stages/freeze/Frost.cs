namespace Kitchen.Stages.Freeze;

/// <summary>Snow that grows on the freezer's edge as it gets colder.</summary>
public sealed class Frost : Component
{
    public required Freezer Freezer { get; init; }

    private Renderer snow = null!;
    private float shown = -1;

    protected override void Created() => snow = Object.Get<Renderer>()!;

    protected override void Update()
    {
        if (shown == Freezer.Progress)
            return;
        shown = Freezer.Progress;
        snow.SetShape("bare", 100 * (1 - Ease.OutSine.At(shown)));
        snow.IsOn = shown > 0;
    }
}
