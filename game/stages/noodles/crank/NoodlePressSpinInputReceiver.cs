using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Noodles;

/// <summary>Hears how a finger turns the crank, which follows it.</summary>
public sealed class NoodlePressSpinInputReceiver : SpinInputReceiver
{
    public required NoodlePressSubController mainController { get; set; }
    public required SceneObject Crank { get; init; }

    protected override void FirstFrame() => Object.GetBelow<SpinInputDetector>()!.referenceCamera = Camera;

    public override void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle)
    {
        Refusal.On(Crank).Succeeded();
        mainController.OnSpinInputReceived();
        Crank.Angles -= new Vector3(0, lastSpinAngle, 0);
    }

    public override void OnPointerInputReceived(bool isDown)
    {
        if (isDown)
            Refusal.On(Crank).Begin();
        mainController.OnPointerInputReceived(isDown);
    }
}
