using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Fat;

/// <summary>The lump as it is seen: it skates about and sinks into itself, and what has melted spreads until it fills the pan.</summary>
internal sealed class MeltingButter : Component
{
    private const float FirstPuddle = 0.45f; // of the last one
    private const float Bottom = 0.018f; // of the puddle's model
    private const float Rim = 0.17f; // from the pan's middle: so far its ends may get
    private const float Skates = 330; // degrees for each unit of its way
    private const float Quickness = 12; // the larger, the sooner it is where the finger has come down

    public required SteakOil Fat { get; init; }
    public required SceneObject Lump { get; init; } // gets smaller by itself
    public required SceneObject Butter { get; init; } // in it
    public required SceneObject Molten { get; init; }

    private Vector3 full,
        at; // where it is seen
    private float size,
        lumpSize,
        yaw;

    protected override void Created()
    {
        full = Butter.Get<Renderer>()!.Mesh.Bounds.Size * Butter.Scale;
        (size, lumpSize) = (Butter.Scale.X, Lump.Scale.X);
    }

    protected override void AfterUpdate()
    {
        float melted = Fat.Melted,
            spread = float.Lerp(FirstPuddle, 1, MathF.Sqrt(melted));
        float steep = spread * spread; // the pan is flat in its middle
        (Molten.Scale, Molten.At) = (new(spread, steep, spread), new(0, Bottom * (1 - steep), 0));
        if (!Fat.StepCompleted)
            Lay(Lump.Scale.X / lumpSize);
    }

    /// <summary>It doesn't get as far as the finger that leads it, or it would stick in the pan's wall.</summary>
    private void Lay(float left)
    {
        var way = (Lump.At with { Y = 0 } - at) * (1 - MathF.Exp(-Quickness * Time.Delta));
        at += way;
        yaw += Skates * way.Length();
        float half = left * full.X / 2,
            far = at.Length(),
            seen = Math.Min(far, Rim - half);
        var place = far == 0 ? Vector3.Zero : at * (seen / far);
        float lies = PanShape.Height(seen + half / 2) + left * full.Y / 2;
        Butter.Pose = new(
            (place - Lump.At with { Y = 0 } + lies * Vector3.UnitY) / Lump.Scale.X,
            World.Turn(new(0, yaw, 0)),
            new(size)
        );
    }
}
