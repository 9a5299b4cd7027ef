using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>From here on the pan may be pushed and tossed, or no longer. A new player learns one of the two in each dish.</summary>
public sealed class DragPanEnabler : Component, IstirFryInterface
{
    // saved: knows how to push, to toss
    public const string STF_TOUR_0 = "STF_TOUR_0";
    public const string STF_TOUR_1 = "STF_TOUR_1";

    private const float Patience = 20; // seconds; no child is stuck because it only looks on

    public bool enableDrag { get; init; }
    public StirFryShakeTour? shakeTour { get; init; }

    private bool tourComplete;

    public void StartSteps(Action OnComplete) => Run(Teach(OnComplete));

    protected override void Destroyed() => GNotify.GAME.Unwatch(GNotify.Messages.STF_PAN_MOVE, TourComplete);

    private Routine Teach(Action complete)
    {
        var stove = Scene.First<StirFryController>()!;
        stove.moveDisabled = !enableDrag;
        yield return null;
        if (enableDrag && IsNew(STF_TOUR_0))
        {
            stove.ShowTour();
            GNotify.GAME.Watch(GNotify.Messages.STF_PAN_MOVE, TourComplete, autoRemove: true);
            After(Patience, TourComplete);
            while (!tourComplete)
                yield return null;
            stove.tour.IsOn = false;
        }
        else if (enableDrag && IsNew(STF_TOUR_1))
        {
            shakeTour!.Object.IsOn = true;
            shakeTour.StartSteps(TourComplete);
            while (!tourComplete)
                yield return null;
        }
        complete();
        Object.Destroy();
    }

    private void TourComplete() => tourComplete = true;

    private static bool IsNew(string lesson)
    {
        if (Saved.Whole(lesson) != 0)
            return false;
        Saved.Set(lesson, 1);
        return true;
    }
}
