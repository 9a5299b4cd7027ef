using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wrap;

/// <summary>A finished roll is carried to the tray.</summary>
public sealed partial class WrapSpringRollSubController
{
    private const float SettleTime = 1; // seconds

    public SceneObject? currentResult { get; private set; }
    public bool isDraggingResult => roll.IsHeld;
    public Vector3 currentResultOriginalPosition => roll.Origin;
    public float resultSpringRollDistanceToCamera => roll.Distance;

    private readonly InHand roll = new();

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
        roll.Leave();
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
        PlayResultContainerAnimation();
        resultContainer.Get<QPVMTweenScale>()?.Play();
        AudioManager.Play(Sfx.Rattles, AudioPlayMode.Multiple);
        roll.Take(currentResult, new Vector2(x, y));
    }

    public void OnDragResultSlideInputReceived(float x, float y) => roll.Follow(new Vector2(x, y));

    public void OnDragResultPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingResult)
            return;
        if (roll.LetGo(new Vector2(x, y), resultContainer.Get<Collider>()!))
            PutOnTray(currentResult!);
        resultContainer.Get<QPVMTweenScale>()?.PlayReverse();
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
