/*
 * Remembers the object's world position and rotation and writes the locked ones back in both
 * Update and AfterUpdate, so that a move made between the two is undone as well.
 */
namespace Kelvo.Zanbo;

/// <summary>Holds an object where it is in the world, whatever animations and other code do to it.</summary>
[ScriptExecutionOrder(10000)]
public sealed class AnimationLock : Component
{
    private Quaternion _rotation;
    private Vector3 _position;

    public bool LockPosition
    {
        get;
        set
        {
            // Only switching from off to on takes a new position; setting true again keeps the
            // held one.
            if (value && !field && Object is not null)
                _position = Object.WorldAt;
            field = value;
        }
    }

    public bool LockRotation
    {
        get;
        set
        {
            if (value && !field && Object is not null)
                _rotation = Object.WorldTurn;
            field = value;
        }
    }

    /// <summary>
    /// Replaces whatever the setters took earlier, so a lock set beforehand holds the first frame's
    /// place.
    /// </summary>
    protected override void FirstFrame() => (_position, _rotation) = (Object.WorldAt, Object.WorldTurn);

    protected override void Update() => Hold();

    protected override void AfterUpdate() => Hold();

    private void Hold()
    {
        if (LockRotation)
            Object.WorldTurn = _rotation;
        if (LockPosition)
            Object.WorldAt = _position;
    }
}
