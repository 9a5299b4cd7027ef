namespace Engine;

/// <summary>Falls, rolls and collides. The colliders of its object and those below move as one.</summary>
public sealed class Body : Component
{
    public float Mass { get; set; } = 1;
    public bool Falls { get; set; } = true;

    /// <summary>Out of the fall: it stays where it is put and pushes others.</summary>
    public bool IsHeld { get; set; }
    public Vector3 Speed { get; set; }
    public Vector3 Spinning { get; set; } // radians a second
    public bool IsResting => throw new NotImplementedException();

    /// <summary>With another object's collider: a zone on either side, or a contact.</summary>
    public event Action<Collider>? Entered;

    /// <summary>For one fixed step, in the world.</summary>
    public void Push(Vector3 force) => throw new NotImplementedException();
    public void Spin(Vector3 torque) => throw new NotImplementedException();
    public void PushAt(Vector3 force, Vector3 point) => Entered?.Invoke(null!);
}

/// <summary>Holds its body to another one, or to the world, at an anchor within its object.</summary>
public sealed class BallJoint : Component
{
    public Body? To { get; set; }
    public Vector3 Anchor { get; set; }
}

public sealed class Hinge : Component
{
    public Body? To { get; set; }
    public Vector3 Anchor { get; set; }
    public Vector3 Axis { get; set; } = Vector3.UnitX;
    public (float Low, float High)? Limits { get; set; } // degrees
}
