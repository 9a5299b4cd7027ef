using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Fat;

/// <summary>The pan is ready, and Pobbi is happy about it.</summary>
public sealed class Cheer : SteakCookingStep
{
    private const float Seconds = 1;

    public override void StartStep(object controller)
    {
        base.StartStep(controller);
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        ctrl!.Object.GetBelow<Celebration>(withInactive: true)!.Object.IsOn = true;
        After(Seconds, () => StepCompleted = true);
    }
}
