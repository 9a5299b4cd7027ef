/*
 * Turns finger slides at the fryer into calls on the current FryerStageSubController and into one
 * flag for lowering the basket. Food slides pass straight on with their positions and are dropped
 * while there is no sub-controller. A lowering slide goes press, slide, release: the press clears
 * the flag and the distance, and sliding may set the flag for others to read.
 */
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Fryer;

/// <summary>What fingers do at the fryer: they carry food, and pull the basket down.</summary>
public sealed class FryerStageUIMainController : StageScreenController<FryerStageUIMainController>
{
    private const float Upwards = 0.1f; // of the screen's height: so far up a slide doesn't lower anything

    public bool isBasketLowerInputReceived { get; set; }

    private bool isPointerDown;
    private float accumulatedYDistance;

    private static FryerStageSubController? Fryer => FryerStageSubController.instance;

    public void OnDragIngredientPointerDown(SlideInputReceiver receiver) =>
        Fryer?.OnDragIngredientPointerDown(receiver.pointerDownPosition.X, receiver.pointerDownPosition.Y);

    public void OnDragIngredientPointerUp(SlideInputReceiver receiver) =>
        Fryer?.OnDragIngredientPointerUp(receiver.pointerUpPosition.X, receiver.pointerUpPosition.Y);

    public void OnDragIngredientSlide(SlideInputReceiver receiver) =>
        Fryer?.OnDragIngredientSlide(receiver.currentPointerPosition.X, receiver.currentPointerPosition.Y);

    // nothing is taken out of the basket by hand
    public void OnDragResultPointerDown(SlideInputReceiver receiver) { }

    public void OnDragResultPointerUp(SlideInputReceiver receiver) { }

    public void OnDragResultSlide(SlideInputReceiver receiver) { }

    public void OnLowerBasketPointerDown(SlideInputReceiver receiver)
    {
        // A second press during a slide is ignored, or it would clear the flag and the distance
        // that the first has gathered.
        if (isPointerDown)
            return;
        (isBasketLowerInputReceived, isPointerDown, accumulatedYDistance) = (false, true, 0);
    }

    public void OnLowerBasketPointerUp(SlideInputReceiver receiver) => isPointerDown = false;

    public void OnLowerBasketSlide(SlideInputReceiver receiver)
    {
        if (!isPointerDown)
            return;
        accumulatedYDistance += receiver.lastDragDistance.Y;
        // In a window 1000 high the limit is 100: a sum of 0, -30 or 90 counts as lowering, 150
        // doesn't. Once set, the flag outlasts the release; in this class only a new press clears
        // it.
        if (accumulatedYDistance < Upwards * Window.Size.Y)
            isBasketLowerInputReceived = true;
    }
}
