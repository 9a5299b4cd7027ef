using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>Nothing to add for the moment: the child may stir what is in the pan as it likes, and is shown how.</summary>
public sealed class FreePlay : Component
{
    // seconds
    private const float Last = 3.5f; // of a dish: then the hand comes at once
    private const float AtOnce = 0.3f;
    private const float Moment = 0.1f; // the clock may stand still for so long

    public required StirFryTimeControl Timer { get; init; }
    public required SceneObject Hint { get; init; }

    public required SceneObject Food { get; init; } // in the pan

    private float paused = Moment;

    protected override void Update()
    {
        paused = Timer.isRunning ? 0 : paused + Time.Delta;
        bool isFree = paused < Moment && Food.Children.Count > 0;
        bool isNearlyDone = Timer.targetTime - Timer.currentTime < Last;
        if (isFree && !Hint.IsOn)
            Hint.Get<IndicationUISetController>()!.Waits = isNearlyDone ? AtOnce : TourObj.Soon;
        if (isFree && isNearlyDone)
            Hint.Get<SpokenReminder>()!.Voice = ""; // the child is praised
        Hint.IsOn = isFree;
    }
}
