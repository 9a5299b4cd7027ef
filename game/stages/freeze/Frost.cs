namespace Kitchen.Stages.Freeze;

/// <summary>Snow that grows on the freezer's edge as it gets colder.</summary>
public sealed class Frost : Component
{
    public required Freezer Freezer { get; init; }

    private float shown = -1;

    protected override void Update()
    {
        if (shown == Freezer.Progress)
            return;
        shown = Freezer.Progress;
        Object.Scale = new(1, Ease.OutSine.At(shown), 1);
        Object.Get<Renderer>()!.IsOn = shown > 0;
    }
}
