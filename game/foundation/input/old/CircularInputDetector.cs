using Kitchen.Foundation.Interface;

namespace Kitchen.Foundation.Input;

public enum StirDirection
{
    clockwise,
    counterClockwise,
    both,
}

/// <summary>
/// Tells a receiver how far a finger goes round, either way. Too near to the middle the press ends. Another finger changes
/// nothing. Stages use <see cref="SpinGestureDetection"/>.
/// </summary>
public class CircularInputDetector : BaseInputDetector
{
    private const float DeadShare = 0.3f; // of half the rectangle's width

    public StirDirection circularDirection { get; set; }
    public CircularInputReceiver? inputReceiver { get; set; }

    protected float circleRadius { get; private set; } = 1;
    protected float accumulatedAngle { get; private set; }

    private Vector2 pointerCenterPosition,
        pointerLastPosition;
    private int? finger; // that is followed

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    /// <summary>Since the last press the window may have got another size, and the camera another place.</summary>
    public override void OnPointerDown(Touch touch)
    {
        if (finger != null)
            return;
        pointerCenterPosition = mRectTransform!.ToScreen(default);
        circleRadius =
            DeadShare
            * Vector2.Distance(mRectTransform.ToScreen(new(mRectTransform.Size.X / 2, 0)), pointerCenterPosition);
        Log.Info($"OnPointerDown: {touch.At}");
        (finger, accumulatedAngle, pointerLastPosition) = (touch.Finger, 0, touch.At);
    }

    public override void OnPointerUp(Touch touch) => finger = touch.Finger == finger ? null : finger;

    public override void OnDrag(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        float distance = Vector2.Distance(touch.At, pointerCenterPosition);
        if (distance < circleRadius)
        {
            Log.Info($"stirRadius not ok: {distance}");
            finger = null;
            return;
        }
        float angle = World.AngleBetween(
            new(pointerLastPosition - pointerCenterPosition, 0),
            new(touch.At - pointerCenterPosition, 0)
        );
        pointerLastPosition = touch.At;
        accumulatedAngle += angle;
        inputReceiver.Alive()?.OnCircularInputReceived(angle);
    }
}

public class CircularInputReceiver : BaseUIController
{
    public virtual void OnCircularInputReceived(float angle) { }
}
