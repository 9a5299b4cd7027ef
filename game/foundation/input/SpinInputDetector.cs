using Kitchen.Foundation.Interface;

namespace Kitchen.Foundation.Input;

public enum SpinDirection
{
    clockwise,
    counterClockwise,
    both,
}

/// <summary>
/// Tells a receiver how far a finger turns around the rectangle's middle, in degrees; to the left they are positive. Another
/// finger changes nothing.
/// </summary>
public class SpinInputDetector : BaseInputDetector
{
    public Camera? referenceCamera { get; set; } // for a rectangle in the world
    public SpinDirection spinDirection { get; set; }
    public float rotationLimitation { get; set; } // so far turns one press
    public SpinInputReceiver? inputReceiver { get; set; } // the one on the object above unless given

    public Vector2 At => lastPointerPositionScreenPoint; // the finger that it follows

    private Vector2 pivotCenterPositionScreenPoint,
        lastPointerPositionScreenPoint;
    private int? finger; // that is followed
    private float accumulatedAngle;

    protected override void Created()
    {
        base.Created();
        inputReceiver = inputReceiver.Alive() ?? OfParent<SpinInputReceiver>();
    }

    /// <summary>A child may be at it already.</summary>
    protected override void SwitchedOn() => Pointer.BeginAnew();

    /// <summary>Nobody will tell it when the finger lifts.</summary>
    protected override void SwitchedOff()
    {
        if (finger is { } own)
            OnPointerUp(default(Touch) with { Finger = own });
    }

    public override void OnPointerDown(Touch touch)
    {
        if (inputReceiver == null || finger != null)
            return;
        var pivot = referenceCamera.Alive()?.ToScreen(Object.WorldAt) ?? Object.WorldAt; // window and camera may have changed
        pivotCenterPositionScreenPoint = pivot.AsVector2();
        (finger, accumulatedAngle, lastPointerPositionScreenPoint) = (touch.Finger, 0, touch.At);
        inputReceiver.OnPointerInputReceived(true);
    }

    public override void OnPointerUp(Touch touch)
    {
        if (inputReceiver == null || touch.Finger != finger)
            return;
        finger = null;
        inputReceiver.OnPointerInputReceived(false);
    }

    public override void OnDrag(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        float step = Step(AngleOf(lastPointerPositionScreenPoint), AngleOf(touch.At));
        lastPointerPositionScreenPoint = touch.At;
        if (spinDirection == SpinDirection.both || (spinDirection == SpinDirection.clockwise ? step < 0 : step > 0))
        {
            accumulatedAngle += step;
            inputReceiver!.OnSpinInputReceived(step, accumulatedAngle);
        }
        if (MathF.Abs(accumulatedAngle) > MathF.Abs(rotationLimitation))
            OnPointerUp(touch);
    }

    private float AngleOf(Vector2 point)
    {
        var way = point - pivotCenterPositionScreenPoint;
        float angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        return angle < 0 ? angle + 360 : angle;
    }

    private static float Step(float from, float to) =>
        from < 90 && to > 270 ? to - from - 360
        : from > 270 && to < 90 ? to - from + 360
        : to - from;
}

public class SpinInputReceiver : BaseUIController
{
    public virtual void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle) { }

    public virtual void OnPointerInputReceived(bool isDown) { }
}
