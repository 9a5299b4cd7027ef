using Kitchen.Blocks.Bending;

namespace Kitchen.Stages.Wok;

/// <summary>A loose noodle that forces keep in a ring around a point. Noodles in the pan are nests instead.</summary>
public sealed class KuanfenParentController : Component
{
    private const float TooNear = 0.5f; // of the threshold
    private const float Bounce = 10;

    public required SceneObject centerLocation { get; init; }
    public float distanceThreshold { get; set; } = 1;
    public float forceMagnifier { get; set; } = 5;
    public Vector3 targetRotation { get; set; } // degrees
    public Vector3 targetRotationFlag { get; set; } // not 0: steered about this axis
    public bool useRandomForceSimulation { get; set; }

    public BendObject? childBenderScript { get; private set; }

    private Body rigidbody = null!;

    protected override void Created()
    {
        rigidbody = Object.Get<Body>()!;
        childBenderScript = Object.Find("KuanfenRenderer")?.Get<BendObject>();
        rigidbody.Entered += PushAway;
    }

    /// <summary>So it is as strong on fast computers as on slow ones.</summary>
    protected override void FixedStep()
    {
        if (!useRandomForceSimulation)
            return;
        var way = centerLocation.WorldAt - Object.WorldAt;
        float distance = way.Length();
        way.Y = 0;
        if (way != Vector3.Zero && (distance > distanceThreshold || distance < distanceThreshold * TooNear))
            rigidbody.Push(Vector3.Normalize(way) * (distance > distanceThreshold ? forceMagnifier : -forceMagnifier));
        var angles = Object.WorldAngles;
        rigidbody.Spin(
            new(
                Steer(targetRotationFlag.X, targetRotation.X, angles.X),
                Steer(targetRotationFlag.Y, targetRotation.Y, angles.Y),
                Steer(targetRotationFlag.Z, targetRotation.Z, angles.Z)
            )
        );
    }

    public void StopBendKuanfen() =>
        (childBenderScript.Alive() as KuanfenBendController)?.RemoveBendEffects(OnBendKuanfenStopped);

    public void OnBendKuanfenStopped()
    {
        Object.Angles = Object.Angles with { X = 0 };
        rigidbody.IsHeld = false;
    }

    /// <summary>The short way round.</summary>
    private static float Steer(float flag, float wanted, float now) =>
        flag == 0 ? 0 : MathF.IEEERemainder(wanted - now, 360);

    private void PushAway(Collider other)
    {
        var way = Object.WorldAt - other.Object.WorldAt;
        rigidbody.Push(new Vector3(way.X, way.Y, 0) * Bounce);
    }
}
