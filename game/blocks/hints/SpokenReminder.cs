using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>Says what to do when nobody has touched anything for long. It waits twice as long each time until somebody does: it never nags.</summary>
public sealed class SpokenReminder : Component
{
    public required string Voice { get; set; }
    public float Patience { get; set; } = 9; // seconds

    private IndicationUISetController? hint; // beside it: what that no longer shows isn't said either
    private float patience,
        idle;

    protected override void FirstFrame() => hint = Object.Get<IndicationUISetController>();

    protected override void SwitchedOn() => (patience, idle) = (Patience, 0);

    protected override void Update()
    {
        if (Pointer.IsDown)
            patience = Patience;
        idle = Pointer.IsDown || hint.Alive() is { isDisplayCountingDown: false } ? 0 : idle + Time.Delta;
        if (idle < patience || Voice == "")
            return;
        Sounds.Say(Voice);
        (patience, idle) = (2 * patience, 0);
    }
}
