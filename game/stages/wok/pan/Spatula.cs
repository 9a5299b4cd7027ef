namespace Kitchen.Stages.Wok;

/// <summary>The spatula as it is seen: it comes from above, dips in, leans into its way and leaves the picture again.</summary>
public sealed class Spatula : Component
{
    // seconds
    private const float ComeTime = 0.16f;
    private const float LeaveTime = 0.34f;

    private const float Low = 0.055f; // above the place it scrapes over
    private static readonly Vector3 outside = new(0, 0.9f, -0.2f);

    // degrees at most, seconds until it leans, the speed for it
    private const float Lean = 14;
    private const float Slowness = 0.09f;
    private const float Fast = 0.5f;

    public required SceneObject Tool { get; init; } // on while a finger leads it
    public PanBlade? Blade { get; init; } // in the pan it stays within the walls

    private Quaternion upright;
    private Vector3 last,
        speed;
    private float dipped; // 0 to 1

    protected override void FirstFrame() => upright = Object.Turn;

    protected override void AfterUpdate()
    {
        if (Tool.IsActive && dipped == 0)
            last = Tool.WorldAt;
        dipped = Math.Clamp(dipped + (Tool.IsActive ? Time.Delta / ComeTime : -Time.Delta / LeaveTime), 0, 1);
        Object.Scale = new(dipped == 0 ? 0 : 1);
        if (dipped == 0 || Time.Delta == 0)
            return;

        var at = Tool.IsActive ? Tool.WorldAt : last;
        speed = Vector3.Lerp(speed, (at - last) / Time.Delta, Math.Min(Time.Delta / Slowness, 1));
        last = at;
        var lean = Vector3.Clamp(speed / Fast, -Vector3.One, Vector3.One) * Lean;
        var turn = World.Turn(new(lean.Z, 0, -lean.X)) * upright;
        at += Low * Vector3.UnitY;
        Object.WorldTurn = turn;
        Object.WorldAt = (Blade?.Inside(at, turn) ?? at) + outside * (1 - Ease.OutQuad.At(dipped));
    }
}
