namespace Kitchen.Blocks.Alive;

/// <summary>Goes slowly to and fro about its place, as clouds, foam and moored boats do.</summary>
public sealed class Drift : Component
{
    public Vector3 Way { get; init; } // how far to each side, within the parent
    public Vector3 Tilt { get; init; } // the same in degrees
    public float Seconds { get; init; } = 4; // there and back
    public float Start { get; init; } // 0 to 1: neighbours shouldn't keep step

    private Pose rest;

    protected override void FirstFrame() => rest = Object.Pose;

    protected override void Update()
    {
        var (sin, cos) = MathF.SinCos((Time.Now / Seconds + Start) * MathF.Tau);
        Object.At = rest.At + Way * sin;
        if (Tilt != Vector3.Zero)
            Object.Turn = rest.Turn * World.Turn(Tilt * cos);
    }
}
