namespace Kitchen;

/// <summary>A shaker jumps up and down as long as something falls out of it.</summary>
public sealed class Shaking : Component
{
    private const float Height = 0.03f, Rate = 6; // a second

    public required Particles While { get; init; }

    private Vector3 rest;

    protected override void FirstFrame() => rest = Object.At;

    protected override void Update() =>
        Object.At = rest + Vector3.UnitY * (While.IsEmitting ? Height * MathF.Sin(Time.Now * Rate * MathF.Tau) : 0);
}
