namespace Kitchen.Stages.Shape;

/// <summary>Dough that changes its form while it is rolled.</summary>
public interface IDoughRollable
{
    /// <summary>From 0 to 1; at the very end it may be a little more.</summary>
    void Roll(float progress);

    /// <summary>Where a finger takes it.</summary>
    Collider doughCollider { get; }
}

/// <summary>Dough that turns over as it is rolled.</summary>
public interface IDoughRotation
{
    void Rotate(Vector3 eulerAngles);
    Quaternion doughRotation { get; }
}
