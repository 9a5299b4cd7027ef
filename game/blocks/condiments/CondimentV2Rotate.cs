/*
 * Turns the bottle to rotateAngles when a carry first brings it over its target, and back to its
 * starting rotation while the base's default movements take it home or off.
 */
namespace Kitchen.Blocks.Condiments;

/// <summary>A bottle that leans over while it is above its target.</summary>
public sealed class CondimentV2Rotate : CondimentV2Base
{
    public const float TiltTime = 0.3f;

    public Vector3 rotateAngles { get; set; } // while it pours, in degrees
    public bool useLocalRotation { get; init; }

    private Vector3 originRotation;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        // Read in the same space, local or world, that Lean turns in, so leaning back ends where
        // the bottle began.
        originRotation = useLocalRotation ? Object.Angles : Object.WorldAngles;
        OnInZone += (_, _) => Lean(rotateAngles);
        PutBackFunction = (bottle, origin) =>
        {
            Lean(originRotation);
            DefaultPutBackFunction(bottle, origin);
        };
        FlyOffFunction = (bottle, point) =>
        {
            Lean(originRotation);
            return DefaultFlyOffFunction(bottle, point);
        };
    }

    private void Lean(Vector3 angles)
    {
        if (useLocalRotation)
            Object.TurnTo(World.Turn(angles), TiltTime);
        else
            Object.TurnWorldTo(World.Turn(angles), TiltTime);
    }
}
