namespace Engine;

/// <summary>Falls, rolls and collides. The colliders of its object and those below move as one.</summary>
public sealed class Body : Component
{
    private Vector3 speed,
        spinning;

    public float Mass
    {
        get;
        set
        {
            field = value;
            Solid?.Weigh();
        }
    } = 1;
    public bool Falls
    {
        get;
        set
        {
            field = value;
            Solid?.Weigh();
        }
    } = true;

    /// <summary>Out of the fall: it stays where it is put and pushes others.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            field = value;
            Solid?.Hold();
        }
    }

    public Vector3 Speed
    {
        get => Solid?.Speed ?? speed;
        set
        {
            speed = value;
            if (Solid != null)
                Solid.Speed = value;
        }
    }

    /// <summary>In radians a second.</summary>
    public Vector3 Spinning
    {
        get => Solid?.Spinning ?? spinning;
        set
        {
            spinning = value;
            if (Solid != null)
                Solid.Spinning = value;
        }
    }

    public bool IsResting => Solid is { IsMoving: false };

    /// <summary>With another object's collider: a zone on either side, or a contact.</summary>
    public event Action<Collider>? Entered;

    /// <summary>For one fixed step, in the world.</summary>
    public void Push(Vector3 force) => Force += force;

    public void Spin(Vector3 torque) => Torque += torque;

    public void PushAt(Vector3 force, Vector3 point)
    {
        var middle = Solid?.Middle ?? Object.GetBelow<Collider>()?.Bounds.Middle ?? Object.WorldAt;
        Push(force);
        Spin(Vector3.Cross(point - middle, force));
    }

    internal Solid? Solid { get; set; }
    internal Vector3 Force { get; set; }
    internal Vector3 Torque { get; set; }
    internal bool IsHeard => Entered != null;

    internal void Enter(Collider other) => Entered.Tell(other);

    internal void Take(Solid solid)
    {
        Solid = solid;
        solid.Hold();
        (solid.Speed, solid.Spinning) = (speed, spinning);
    }

    protected override void SwitchedOn() => Game.Current.Bodies.Add(this);

    protected override void SwitchedOff() => Game.Current.Bodies.Remove(this);
}
