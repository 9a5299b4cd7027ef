namespace Kitchen.Foundation.Movement;

/// <summary>Within the parent.</summary>
public sealed class QPVMTweenPosition : QPVMTweenBase
{
    protected override Vector3 Value
    {
        get => Target.At;
        set => Target.At = value;
    }
}

public sealed class QPVMTweenWorldPosition : QPVMTweenBase
{
    protected override Vector3 Value
    {
        get => Target.WorldAt;
        set => Target.WorldAt = value;
    }
}

/// <summary>Each angle by itself, any number of turns.</summary>
public sealed class QPVMTweenRotation : QPVMTweenBase
{
    protected override Vector3 Value
    {
        get => Target.Angles;
        set => Target.Angles = value;
    }
}

public sealed class QPVMTweenWorldRotation : QPVMTweenBase
{
    protected override Vector3 Value
    {
        get => Target.WorldAngles;
        set => Target.WorldAngles = value;
    }
}

public sealed class QPVMTweenScale : QPVMTweenBase
{
    protected override Vector3 Value
    {
        get => Target.Scale;
        set => Target.Scale = value;
    }
}

/// <summary>The angle stands in x.</summary>
public sealed class QPVMTweenCameraFieldOfView : QPVMTweenBase
{
    public Camera? targetCamera { get; set; }

    protected override bool CanBurst => false;

    protected override Vector3 Value
    {
        get => new(targetCamera.Alive()?.ViewAngle ?? 0, 0, 0);
        set => targetCamera.Alive()?.ViewAngle = value.X;
    }

    protected override void Created()
    {
        base.Created();
        targetCamera ??= Object.Get<Camera>();
    }
}
