namespace Kitchen.Stages.Shape;

/// <summary>Swings to and fro: this way!</summary>
public sealed class DoughRollingGuideLine : Component
{
    public required float amplitude { get; init; }
    public required float frequency { get; init; } // radians a second
    public required Vector3 direction { get; init; }

    private float baseTime;
    private Vector3 origin;

    protected override void Created() => origin = Object.At;

    protected override void SwitchedOn() => baseTime = Time.Now;

    protected override void Update() =>
        Object.At = origin + direction * (amplitude * MathF.Sin((Time.Now - baseTime) * frequency));
}

/// <summary>Spins about its own z axis.</summary>
public sealed class DoughSpiningGuide : Component
{
    public required float spinSpd { get; init; } // degrees a second

    protected override void Update() => Object.Turn *= World.Turn(new(0, 0, spinSpd * Time.Delta));
}
