namespace Kitchen.Foundation.Trials;

/// <summary>A trial: writes whether the finger went to the left. Stages ask the detectors of `foundation/input`.</summary>
public sealed class Test : Component
{
    private readonly MouseSlideDetector msd = new();

    protected override void Update()
    {
        if (Pointer.WentDown)
            msd.Start(-Vector3.UnitX);
        if (Pointer.WentUp && msd.Started)
            Log.Info($"{msd.Stop()}");
    }
}
