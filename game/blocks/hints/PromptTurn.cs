namespace Kitchen.Blocks.Hints;

/// <summary>One hand at a time: a prompt rests as long as a more urgent one is there. Then it asks anew.</summary>
public sealed class PromptTurn : Component
{
    private static readonly PerGame<int> urgent = new();

    public bool IsUrgent { get; init; }

    private bool rests;

    protected override void SwitchedOn() => urgent.Value += IsUrgent ? 1 : 0;

    protected override void SwitchedOff() => urgent.Value -= IsUrgent ? 1 : 0;

    protected override void Update()
    {
        bool waits = !IsUrgent && urgent.Value > 0;
        if (waits == rests)
            return;
        rests = waits;
        foreach (var part in Object.Components)
            if (part != this)
                part.IsOn = !rests;
    }
}
