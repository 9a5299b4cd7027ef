using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A squid: one swipe to the right pulls its head off, and the body is ready for the knife.</summary>
public sealed class CuttingBoardIngredientYouYuController : CuttingBoardIngredientModelController
{
    private const float MoveTime = 0.5f;
    private const float HeadDelay = 0.1f;
    private const float BodyDelay = 0.6f;
    private const float HeadGoesTo = -1.439f;

    public required SceneObject resultPart { get; init; } // the body
    public required SceneObject headPart { get; init; }
    public required SceneObject slideInputDetector { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; }
    public Vector3 resultPartTargetLocation { get; init; } = new(-0.4333f, 0, 0);

    private bool isPulled;
    private float turnedAt; // where the finger last went the other way, in pixels
    private bool goesRight;

    public override void Reset()
    {
        base.Reset();
        if (!isPulled)
            indicationUISetController.Ask();
    }

    public override void OnSlidePointerDown(SlideInputDetector detector)
    {
        (turnedAt, goesRight) = (detector.slideInputReceiver!.pointerDownPosition.X, false);
        if (HasLanded)
            Refusal.On(headPart, towards: Vector2.UnitX).Begin();
    }

    /// <summary>The last real movement decides, not a tremor of the finger as it lifts.</summary>
    public void OnSlide(SlideInputReceiver finger)
    {
        float way = finger.currentPointerPosition.X - turnedAt;
        if (MathF.Abs(way) < Pointer.DragThreshold)
            return;
        (turnedAt, goesRight) = (finger.currentPointerPosition.X, way > 0);
    }

    public override void OnSlidePointerUp(SlideInputReceiver finger)
    {
        Log.Info("OnSlidePointerUp is called");
        if (isPulled || !HasLanded || !goesRight)
            return;
        isPulled = true;
        Refusal.On(headPart, towards: Vector2.UnitX).Succeeded();
        indicationUISetController.SwitchIndicationUISetController(false);
        indicationUISetController.Object.IsOn = false; // nor does anybody still ask for it
        headPart
            .Add<QPVMTweenPosition>()
            .Init(headPart.At, headPart.At with { X = HeadGoesTo }, MoveTime, HeadDelay, autoPlay: true);
        resultPart
            .Add<QPVMTweenPosition>()
            .InitWithEndEvent(resultPart.At, resultPartTargetLocation, MoveTime, BodyDelay, LayBody, autoPlay: true);
        AudioManager.Play(Sfx.Thud, AudioPlayMode.Multiple);
        slideInputDetector.IsOn = false;
    }

    /// <summary>Its rings are the food from now on.</summary>
    private void LayBody()
    {
        resultPart.At = resultPartTargetLocation;
        while (resultPart.Children is [var ring, ..])
            ring.MoveUnder(Object);
        var aside = CuttingBoardSubController.instance!.Things;
        resultPart.MoveUnder(aside);
        headPart.MoveUnder(aside);
        isAnimationFinished = true;
    }
}
