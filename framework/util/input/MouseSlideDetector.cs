namespace Kelvo.Zanbo;

/// <summary>Tells whether a finger went far enough in the wished direction between <see cref="Start"/> and <see cref="Stop"/>.</summary>
public sealed class MouseSlideDetector
{
    private Vector2 startMouse;
    private float dirAngle; // degrees, where the finger should go

    public float AngleTolerance { get; set; } = 45; // degrees to either side

    /// <summary>A share of the way from the screen's middle to its edge.</summary>
    public float MinSlideLength { get; set; } = 0.1f;
    public bool Started { get; private set; }

    public void Start(Vector3 direction)
    {
        (Started, startMouse) = (true, Pointer.At);
        dirAngle = AngleOf(new(direction.X, direction.Y));
    }

    public bool Stop()
    {
        Started = false;
        var way = Pointer.At - startMouse;
        return way.Length() >= MinSlideLength * WayToTheEdge(way)
            && Math.Abs(MathF.IEEERemainder(dirAngle - AngleOf(way), 360)) < AngleTolerance;
    }

    private static float AngleOf(Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));

    /// <summary>Pixels from the screen's middle, in this direction.</summary>
    private static float WayToTheEdge(Vector2 way)
    {
        var (sin, cos) = MathF.SinCos(MathF.Atan2(way.Y, way.X));
        var half = Window.Size / 2;
        return Math.Min(half.X / Math.Abs(cos), half.Y / Math.Abs(sin));
    }
}
