namespace Kitchen.Stages.Wok;

/// <summary>The spatula as it is seen: it dips into the pan, leans into its way and is lifted out again.</summary>
public sealed class Spatula : Component
{
    // seconds; heights above the place it scrapes over
    private const float DipTime = 0.14f;
    private const float Lift = 0.22f;
    private const float Low = 0.055f;

    // degrees at most, seconds until it leans, the speed for it
    private const float Lean = 14;
    private const float Slowness = 0.09f;
    private const float Fast = 0.5f;

    public required SceneObject Tool { get; init; } // on while a finger leads it

    private Quaternion upright;
    private Vector3 last,
        speed;
    private float dipped; // 0 to 1

    protected override void FirstFrame() => upright = Object.Turn;

    protected override void AfterUpdate()
    {
        if (Tool.IsActive && dipped == 0)
            last = Tool.WorldAt;
        dipped = Math.Clamp(dipped + (Tool.IsActive ? Time.Delta : -Time.Delta) / DipTime, 0, 1);
        Object.Scale = new(Ease.OutQuad.At(dipped));
        if (dipped == 0 || Time.Delta == 0)
            return;

        var at = Tool.IsActive ? Tool.WorldAt : last;
        speed = Vector3.Lerp(speed, (at - last) / Time.Delta, Math.Min(Time.Delta / Slowness, 1));
        last = at;
        Object.WorldAt = at + (Low + Lift * (1 - dipped)) * Vector3.UnitY;
        var lean = Vector3.Clamp(speed / Fast, -Vector3.One, Vector3.One) * Lean;
        Object.WorldTurn = World.Turn(new(lean.Z, 0, -lean.X)) * upright;
    }
}
