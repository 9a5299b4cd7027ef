namespace Kitchen.Stages.Stirring;

/// <summary>A tool that turns whatever it hangs on after a finger that goes round. The game's whisk has it switched off and follows the finger itself.</summary>
public class StirrerBaseController : Component, IPressed, IDragged, IReleased
{
    public enum SpinDirection
    {
        clockwise,
        counterClockwise,
        both,
    }

    public SpinDirection spinDirection { get; set; }
    protected Vector2 stirCenterReferencePoint { get; set; } // a pixel

    private Vector2 lastTouchPoint;
    private int? finger; // that turns it

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch)
    {
        if (finger == null)
            (finger, lastTouchPoint) = (touch.Finger, touch.At);
    }

    void IReleased.Released(Touch touch) => finger = touch.Finger == finger ? null : finger;

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        float from = AngleOf(lastTouchPoint),
            to = AngleOf(touch.At),
            step = MathF.IEEERemainder(to - from, 360);
        lastTouchPoint = touch.At;
        bool isFollowed = spinDirection switch
        {
            SpinDirection.clockwise => step < 0,
            SpinDirection.counterClockwise => step > 0,
            _ => true,
        };
        if (isFollowed)
            Object.Parent?.Angles = new(0, -to, 0);
    }

    public void Reset()
    {
        CalculateStirCenterReferencePoint();
        lastTouchPoint = Vector2.Zero;
    }

    protected virtual void CalculateStirCenterReferencePoint() { }

    private float AngleOf(Vector2 point)
    {
        var way = point - stirCenterReferencePoint;
        float angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        return angle < 0 ? angle + 360 : angle;
    }
}

/// <summary>A tool that turns on the spot: the finger's circle is measured around the thing that the tool hangs on.</summary>
public sealed class StirStageStirrerController : StirrerBaseController
{
    protected override void CalculateStirCenterReferencePoint()
    {
        var middle = Camera.ToScreen(Object.Parent!.WorldAt);
        stirCenterReferencePoint = new(middle.X, middle.Y);
    }
}
