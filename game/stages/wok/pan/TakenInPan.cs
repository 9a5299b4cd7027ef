namespace Kitchen.Stages.Wok;

/// <summary>What hangs over the pan is also taken by a finger that comes down anywhere in it: small hands needn't aim.</summary>
internal sealed class TakenInPan : Component
{
    private const float Radius = 0.22f;

    private BallCollider touch = null!;

    protected override void Created() => touch = Object.Add(new BallCollider { IsZone = true });

    protected override void Update() =>
        (touch.Middle, touch.Radius) = (Object.ToLocal(StoveSpots.AbovePan), Radius / Object.WorldScale.X);
}
