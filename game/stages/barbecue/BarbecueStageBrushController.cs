/*
 * Carries the sauce brush with the finger and turns its sideways strokes into animator triggers.
 * OnPointerDown claims the finger, shows the drop and hands straight over to OnDrag. Each drag
 * gives the grill's stage the new and the last position, and the stage moves the brush and marks
 * the food. Update ends a stroke once the finger has stopped going sideways, and OnPointerUp puts
 * the brush back on the bowl and lets the skewers turn freely again.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Barbecue;

/// <summary>The sauce brush follows the finger over the grill and sways with its strokes.</summary>
public sealed class BarbecueStageBrushController : SlideInputDetector
{
    public enum BrushDirection
    {
        init,
        left,
        right,
    }

    public static readonly Vector3 OnTheBowl = new(0.034f, 0, 0);

    private const float brushEffectSoundDuration = 0.4f;
    private const float StrokeEnds = 0.1f; // seconds without a move to the side

    private static readonly PerGame<float> lastBrushEffectSoundPlayTime = new();

    private Animator brushAnimator = null!;
    private Collider touched = null!;
    private SceneObject? drop; // hangs from the hair while it is carried
    private BrushDirection brushDirection;
    /// <summary>
    /// Seconds left in the current stroke. Once it is below zero, Update leaves it alone until
    /// OnDrag sets it again.
    /// </summary>
    private float brushEndCountDown;
    private Vector2 lastPosition;

    public bool IsPointerDown => isPointerDown;

    private static BarbecueStageSubController? Stage => BarbecueStageSubController.instance;

    protected override void Created()
    {
        base.Created();
        brushAnimator = Object.Get<Animator>()!;
        var box = Object.Get<BoxCollider>() ?? Object.Add<BoxCollider>();
        (box.Middle, box.Size) = (new(0, 0.2f, 0), new(0.05f, 0.4f, 0.2f));
        touched = box;
        drop = Object.FindBelow("shuazi");
        drop.Alive()?.IsOn = false;
    }

    public override void OnPointerDown(Touch touch)
    {
        if (isPointerDown || Stage is not { } stage)
            return;
        base.OnPointerDown(touch);
        // The swipe detectors of the skewers read this flag, so a brush stroke doesn't turn the
        // food over as well.
        stage.canIngredientFreeRotate = false;
        lastPosition = touch.At;
        brushDirection = BrushDirection.init;
        touched.IsOn = false; // the finger reaches the food below
        drop.Alive()?.IsOn = true;
        Object.Rise();
        Refusal.On(Object).Begin();
        // The brush jumps to the finger at once. No stroke begins yet, because the way from
        // lastPosition is zero.
        OnDrag(touch);
    }

    public override void OnDrag(Touch touch)
    {
        if (!IsMine(touch))
            return;
        base.OnDrag(touch);
        if (Time.Real - lastBrushEffectSoundPlayTime.Value > brushEffectSoundDuration)
        {
            AudioManager.Play(Sfx.BrushStroke, AudioPlayMode.Multiple);
            lastBrushEffectSoundPlayTime.Value = Time.Real;
        }
        var way = touch.At - lastPosition;
        // Only a move that is more sideways than upright counts: (-5, 3) is a stroke to the left,
        // while (3, 3) changes nothing.
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
        {
            var direction = way.X < 0 ? BrushDirection.left : BrushDirection.right;
            // The trigger fires on a change of direction only; going on the same way just renews
            // the countdown.
            if (direction != brushDirection)
                brushAnimator.Trigger(direction == BrushDirection.left ? "StartLeftBrush" : "StartRightBrush");
            (brushDirection, brushEndCountDown) = (direction, StrokeEnds);
        }
        Stage?.DragCondimentBrush(touch.At, lastPosition);
        lastPosition = touch.At;
    }

    public override void OnPointerUp(Touch touch)
    {
        if (!IsMine(touch))
            return;
        base.OnPointerUp(touch);
        Stage?.canIngredientFreeRotate = true;
        Object.At = OnTheBowl;
        EndStroke();
        touched.IsOn = true;
        drop.Alive()?.IsOn = false;
    }

    protected override void Update()
    {
        // The test for zero comes before the subtraction, so the countdown crosses zero once and
        // EndStroke isn't called again in each later picture.
        if (isPointerDown && brushEndCountDown >= 0 && (brushEndCountDown -= Time.Delta) < 0)
            EndStroke();
    }

    private void EndStroke()
    {
        if (brushDirection != BrushDirection.init)
            brushAnimator.Trigger(brushDirection == BrushDirection.left ? "EndLeftBrush" : "EndRightBrush");
        brushDirection = BrushDirection.init;
    }
}
