namespace Kitchen;

/// <summary>Goes slowly to and fro about its place, as clouds, foam and moored boats do.</summary>
public sealed class Drift : Component
{
    public Vector3 Way { get; init; }        // how far to each side, within the parent
    public Vector3 Tilt { get; init; }       // the same in degrees
    public float Seconds { get; init; } = 4; // there and back
    public float Start { get; init; }        // 0 to 1: neighbours shouldn't keep step

    private Pose rest;

    protected override void FirstFrame() => rest = Object.Pose;

    protected override void Update()
    {
        float turn = (Time.Now / Seconds + Start) * MathF.Tau;
        Object.Pose = rest with { At = rest.At + Way * MathF.Sin(turn), Turn = rest.Turn * World.Turn(Tilt * MathF.Cos(turn)) };
    }
}
