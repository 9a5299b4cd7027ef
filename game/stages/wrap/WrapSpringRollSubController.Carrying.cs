using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wrap;

/// <summary>A finished roll is carried to the tray.</summary>
public sealed partial class WrapSpringRollSubController
{
    private const float HeldNearer = 0.8f; // than it lay
    private const float SettleTime = 1; // seconds

    public SceneObject? currentResult { get; private set; }
    private Vector3 currentResultOriginalPosition;
    private float resultSpringRollDistanceToCamera;
    private bool isDraggingResult;

    private Routine DragResultProcedure()
    {
        if (!isDraggingResult) // quick hands have it already
        {
            DragResultReset();
            Pointer.BeginAnew();
        }
        Ask(Carry, Lines.PutItOnThePlate);
        while (currentResult != null)
            yield return null;
        indicationUISetController.SwitchIndicationUISetController(false);
        yield return Wait.Seconds(Pause);
    }

    private void DragResultReset()
    {
        (resultSpringRollDistanceToCamera, isDraggingResult) = (0, false);
        mianTuanMeshRenderer.IsOn = false;
    }

    public void PlayResultContainerAnimation()
    {
        resultContainer.Get<QPVMTweenPosition>()?.PlayWithDelay();
        resultContainer.Get<QPVMTweenRotation>()?.PlayWithDelay();
    }

    public void OnDragResultPointerDownInputReceived(float x, float y)
    {
        if (isDraggingResult || currentResult == null || !IsOver(currentResult, x, y))
            return;
        currentResultOriginalPosition = currentResult.At;
        resultSpringRollDistanceToCamera = HeldNearer * Distance(currentResult);
        isDraggingResult = true;
        PlayResultContainerAnimation();
        resultContainer.Get<QPVMTweenScale>()?.Play();
        AudioManager.Play(Sfx.Rattles, AudioPlayMode.Multiple);
        OnDragResultSlideInputReceived(x, y);
    }

    public void OnDragResultSlideInputReceived(float x, float y)
    {
        if (isDraggingResult)
            currentResult!.WorldAt = Camera.FromScreen(new(x, y, resultSpringRollDistanceToCamera));
    }

    public void OnDragResultPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingResult)
            return;
        if (IsOver(resultContainer, x, y))
            PutOnTray(currentResult!);
        else
            currentResult!.FlyBack(currentResultOriginalPosition);
        resultContainer.Get<QPVMTweenScale>()?.PlayReverse();
        isDraggingResult = false;
    }

    private void PutOnTray(SceneObject roll)
    {
        Tray.Take(roll);
        roll.Get<WrapSpringRollResultController>()!.Destroy();
        Run(TurnOffResultRigidbody(roll));
        currentResult = null;
        AudioManager.Play(Sfx.TumblesIn, AudioPlayMode.Multiple);
    }

    private Routine TurnOffResultRigidbody(SceneObject roll)
    {
        yield return Wait.Seconds(SettleTime);
        if (roll.Alive() == null)
            yield break;
        roll.Get<Body>()!.IsHeld = true;
        Tray.MakeRoom();
    }
}
