namespace Kitchen.Blocks.Hints;

/// <summary>
/// The hand needn't wait until the child gives up. For something new it comes when the last finger has gone; where one touch
/// wasn't enough, a little later.
/// </summary>
public sealed class SoonAgain : Component
{
    public const float Shortly = 2; // seconds

    public required IndicationUISetController Hints { get; init; }

    // seconds without a finger until the hand comes
    public float Fresh { get; init; }
    public float More { get; init; } // after each touch; 0: as late as ever

    private float? left;
    private int begun; // in this frame

    /// <summary>For what has to be done several times, or goes on for a while.</summary>
    public static IndicationUISetController For(IndicationUISetController hints)
    {
        hints.Object.Add(new SoonAgain { Hints = hints, More = Shortly });
        return hints;
    }

    /// <summary>Something new is to be done, though it may look the same. A finger may still be busy with what came before.</summary>
    protected override void SwitchedOn() => Wait(Fresh);

    protected override void Update()
    {
        if (More > 0 && Pointer.WentUp)
            Wait(More);
        if (left == null || Pointer.IsDown && Time.Frame == begun)
            return;
        if (Pointer.WentDown)
            left = null; // the child knows
        else if (!Pointer.IsDown && (left -= Time.Delta) <= 0)
        {
            left = null;
            if (Hints is { isDisplayCountingDown: true, IsShown: false })
                Hints.DisplayIndicationUI();
        }
    }

    private void Wait(float seconds) => (left, begun) = (seconds, Time.Frame);
}
