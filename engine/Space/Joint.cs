using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Holds its body to another one, or to the world, at an anchor within its object.</summary>
public abstract class Joint : Component
{
    private RigidBody? first,
        second;
    private bool isStale;

    public Body? To
    {
        get;
        set
        {
            field = value;
            isStale = true;
        }
    }
    public Vector3 Anchor
    {
        get;
        set
        {
            field = value;
            isStale = true;
        }
    }

    protected override void Created()
    {
        if (Object.Get<Body>() == null)
            Object.Add<Body>();
    }

    protected override void SwitchedOn() => Game.Current.Bodies.Add(this);

    protected override void SwitchedOff() => Game.Current.Bodies.Remove(this);

    private protected void Change() => isStale = true;

    /// <summary>Both bodies stand as they shall be to each other.</summary>
    private protected abstract void Join(Jitter2.World world, RigidBody one, RigidBody other, Vector3 anchor);
    private protected abstract void Part(Jitter2.World world);

    internal void Fasten(Jitter2.World world)
    {
        var one = Object.Get<Body>()?.Solid?.Inner;
        var other = To == null ? world.NullBody : To.Solid?.Inner;
        if (!isStale && one == first && other == second)
            return;
        Loosen(world);
        if (one == null || other == null)
            return;
        (first, second, isStale) = (one, other, false);
        Join(world, one, other, Object.ToWorld(Anchor) * Forms.Scale);
    }

    internal void Loosen(Jitter2.World? world)
    {
        if (first is { IsValid: true } && second is { IsValid: true })
            Part(world!); // else it went with its body
        first = second = null;
    }
}

public sealed class BallJoint : Joint
{
    private BallSocket? socket;

    private protected override void Join(Jitter2.World world, RigidBody one, RigidBody other, Vector3 anchor)
    {
        socket = world.CreateConstraint<BallSocket>(one, other);
        socket.Initialize(new(anchor.X, anchor.Y, anchor.Z));
    }

    private protected override void Part(Jitter2.World world) => world.Remove(socket!);
}

/// <summary>Turns about one axis within its object, between two angles from where it was at first.</summary>
public sealed class Hinge : Joint
{
    private BallSocket? socket;
    private HingeAngle? angle;

    public Vector3 Axis
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = Vector3.UnitX;

    /// <summary>In degrees.</summary>
    public (float Low, float High)? Limits
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    private protected override void Join(Jitter2.World world, RigidBody one, RigidBody other, Vector3 anchor)
    {
        socket = world.CreateConstraint<BallSocket>(one, other);
        socket.Initialize(new(anchor.X, anchor.Y, anchor.Z));
        angle = world.CreateConstraint<HingeAngle>(other, one); // the second one is that which turns
        var axis = Vector3.Transform(Axis, Object.WorldTurn);
        angle.Initialize(
            new(axis.X, axis.Y, axis.Z),
            Limits is var (low, high) ? AngularLimit.FromDegree(low, high) : AngularLimit.Full
        );
    }

    private protected override void Part(Jitter2.World world)
    {
        world.Remove(socket!);
        world.Remove(angle!);
    }
}
