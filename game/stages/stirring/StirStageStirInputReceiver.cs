using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Stirring;

/// <summary>Knows whether a finger goes round over the bowl. One that rests after a good step still stirs until it is lifted.</summary>
public sealed class StirStageStirInputReceiver : SpinInputReceiver
{
    public bool isStirring { get; private set; }
    public bool IsTouched { get; private set; } // by a finger that may only lie there
    public float minimumSpinAnglePerFrame { get; init; } // degrees

    /// <summary>The finger that stirs; others may be down, too.</summary>
    public Vector2 At => detector.At;

    /// <summary>Told when a finger comes down.</summary>
    public Action? Pressed { get; set; }

    private SpinInputDetector detector = null!;

    protected override void Created()
    {
        base.Created();
        detector = Object.GetBelow<SpinInputDetector>(withInactive: true)!;
        detector.referenceCamera = Camera;
    }

    public override void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle) =>
        isStirring = MathF.Abs(lastSpinAngle) > minimumSpinAnglePerFrame;

    public override void OnPointerInputReceived(bool isDown)
    {
        IsTouched = isDown;
        if (isDown)
            Pressed?.Invoke();
        else
            isStirring = false;
    }
}
