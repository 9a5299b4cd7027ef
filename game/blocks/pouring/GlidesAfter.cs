namespace Kitchen.Blocks.Pouring;

/// <summary>Its parent may be put elsewhere at once: this is seen flying there.</summary>
internal sealed class GlidesAfter : Component
{
    // from one frame to the next: less is a movement, more is a thing that only comes
    private const float Jump = 0.05f;
    private const float Arrival = 2;
    private const float Quickness = 9; // the larger, the sooner it is there

    private Vector3 last,
        behind;

    protected override void FirstFrame() => last = Object.Parent!.WorldAt;

    protected override void AfterUpdate()
    {
        var parent = Object.Parent!;
        var step = parent.WorldAt - last;
        last = parent.WorldAt;
        if (step.Length() is > Jump and < Arrival)
            behind -= step;
        if (behind == Vector3.Zero)
            return;
        behind *= MathF.Exp(-Quickness * Time.Delta);
        if (behind.Length() < 0.0005f)
            behind = default;
        Object.WorldAt = parent.WorldAt + behind;
    }
}
