namespace Kitchen.Stages.Wok;

/// <summary>What hangs over the pan, or lies in it, is also taken by a finger that comes down anywhere in it: small hands needn't aim.</summary>
internal sealed class TakenInPan : Component
{
    public Vector3 Middle { get; init; } = StoveSpots.AbovePan;
    public float Radius { get; init; } = 0.22f;

    private BallCollider touch = null!;

    protected override void Created() => touch = Object.Add(new BallCollider { IsZone = true });

    protected override void Update() =>
        (touch.Middle, touch.Radius) = (Object.ToLocal(Middle), Radius / Object.WorldScale.X);
}
