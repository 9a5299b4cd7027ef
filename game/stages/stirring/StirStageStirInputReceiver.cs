using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Stirring;

/// <summary>Knows whether a finger goes round over the bowl. One that rests after a good step still stirs until it is lifted.</summary>
public sealed class StirStageStirInputReceiver : SpinInputReceiver
{
    public bool isStirring { get; private set; }
    public float minimumSpinAnglePerFrame { get; init; } // degrees

    protected override void Created()
    {
        base.Created();
        Object.GetBelow<SpinInputDetector>(withInactive: true)!.referenceCamera = Camera;
    }

    public override void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle) =>
        isStirring = MathF.Abs(lastSpinAngle) > minimumSpinAnglePerFrame;

    public override void OnPointerInputReceived(bool isDown)
    {
        if (!isDown)
            isStirring = false;
    }
}
