namespace Kitchen.Foundation.Input;

public enum Axis
{
    X,
    Y,
    Z,
}

/// <summary>One movement of a finger around a thing, in degrees; to the left they are positive.</summary>
public sealed class SpinEventArgs(float step) : EventArgs
{
    public float angle => step;
}

/// <summary>
/// A crank: it turns while a finger that has taken hold of it circles around its middle. Egg-shaped circles count like
/// round ones; only close to the middle a finger turns nothing.
/// </summary>
public sealed class SpinGestureDetection : Component
{
    private const float Reach = 10; // from the camera
    private const float DeadZone = 0.2f; // of the radius
    private const float HalfwayRound = 300; // degrees: a larger step has crossed the line between 180 and -180

    // while it is held; seconds
    private const float Swell = 0.2f;
    private const float SwellTime = 0.25f;

    public event EventHandler? PointerDown;
    public event EventHandler? PointerUp;

    /// <summary>Also when the finger goes the wrong way round.</summary>
    public event EventHandler<SpinEventArgs>? Rotates;

    public Axis rotationAxis { get; init; } = Axis.Z;
    public SceneObject? pivot { get; set; } // itself unless given
    public Collider? targetCollider { get; set; } // its own unless given
    public float radius { get; init; }
    public bool gestureClockwise { get; set; } // set: it follows circles to the left, else those to the right
    public bool doLocalRotation { get; init; }
    public float rotationMultiplier { get; set; } = 1; // degrees for each degree of the finger
    public float maxRotation { get; init; } // 0: for ever; below 0 for the other direction
    public bool doSpinScale { get; init; }

    /// <summary>So far it has been turned in all.</summary>
    public float Rotation { get; private set; }

    private bool fingerDown;
    private Vector2 centerPosition;
    private float radiusInScreenSpace,
        angle, // of the finger, and of the thing, where the present turn began
        initZ,
        lastAngle;
    private Vector3 originScale;
    private Tween? scaleTween;

    public void ResetRotation() => Rotation = 0;

    protected override void Created()
    {
        originScale = Object.Scale;
        pivot ??= Object;
        targetCollider ??= Object.Get<Collider>();
        if (rotationMultiplier == 0)
            rotationMultiplier = 1;
    }

    protected override void SwitchedOff() => OnPointerUp();

    public void OnPointerDown(Touch touch = default)
    {
        fingerDown = true;
        centerPosition = OnScreen(pivot!.WorldAt);
        radiusInScreenSpace = OnScreen(pivot.WorldAt + Vector3.UnitX * radius).X - centerPosition.X;
        Rebase(lastAngle = FingerAngle(centerPosition - Pointer.At));
        if (doSpinScale && !IsAtItsEnd)
            ScaleTo(originScale + new Vector3(Swell));
        PointerDown?.Invoke(this, EventArgs.Empty);
    }

    public void OnPointerUp(Touch touch = default)
    {
        fingerDown = false;
        ScaleTo(originScale);
        PointerUp?.Invoke(this, EventArgs.Empty);
    }

    protected override void Update()
    {
        if (targetCollider.Alive() is { } target)
            Grip.Offer(target.Object);
        if (Pointer.WentDown && IsTouched())
            OnPointerDown();
        else if (fingerDown && !Pointer.IsDown)
            OnPointerUp();
        if (fingerDown)
            Follow(centerPosition - Pointer.At);
    }

    private bool IsTouched() =>
        Rays.First(Camera.Ray(Pointer.At), out var hit, Reach)
        && (hit.Body.Alive() ?? hit.Object) == targetCollider.Alive()?.Object;

    private void Follow(Vector2 toCenter)
    {
        float now = FingerAngle(toCenter);
        if (toCenter.Length() < DeadZone * Math.Abs(radiusInScreenSpace))
        {
            Rebase(now);
            return;
        }
        float raw = now - lastAngle,
            step = raw < -HalfwayRound ? raw + 360
            : raw > HalfwayRound ? raw - 360
            : raw;
        if (gestureClockwise ? step > 0 : step < 0)
            Turn(now, step, raw);
        else if (raw != 0)
        {
            Rebase(now);
            Rotates?.Invoke(this, new(raw));
        }
        lastAngle = now;
        if (IsAtItsEnd)
            OnPointerUp();
    }

    private void Turn(float now, float step, float raw)
    {
        Rotation += step;
        if (maxRotation != 0 && Math.Abs(Rotation) > Math.Abs(maxRotation) && Rotation * maxRotation > 0)
        {
            Rotation = maxRotation;
            OwnAngle = maxRotation;
            return;
        }
        OwnAngle = initZ + (now - angle) * rotationMultiplier;
        Rotates?.Invoke(this, new(raw));
    }

    private bool IsAtItsEnd => maxRotation != 0 && Rotation == maxRotation;

    /// <summary>From here on the thing follows the finger.</summary>
    private void Rebase(float finger) => (angle, initZ) = (finger, OwnAngle);

    private float OwnAngle
    {
        get => (doLocalRotation ? Object.Angles : Object.WorldAngles)[(int)rotationAxis];
        set
        {
            var angles = doLocalRotation ? Object.Angles : Object.WorldAngles;
            angles[(int)rotationAxis] = value;
            if (doLocalRotation)
                Object.Angles = angles;
            else
                Object.WorldAngles = angles;
        }
    }

    private Vector2 OnScreen(Vector3 point) => Camera.ToScreen(point).AsVector2();

    private void ScaleTo(Vector3 scale)
    {
        scaleTween?.Stop();
        scaleTween = Object.ScaleTo(scale, SwellTime);
    }

    private static float FingerAngle(Vector2 toCenter) => float.RadiansToDegrees(MathF.Atan2(toCenter.Y, toCenter.X));
}
