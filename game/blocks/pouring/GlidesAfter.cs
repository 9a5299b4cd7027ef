namespace Kitchen.Blocks.Pouring;

/// <summary>A model that flies after its parent. The parent jumps to its new place in one frame, so that fingers and rays find it there at once.</summary>
internal sealed class GlidesAfter : Component
{
    // How far the parent moves in one frame: a shorter way is an ordinary movement, a longer one brings it into the picture.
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
