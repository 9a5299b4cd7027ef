using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The flames below the pan grow as long as the fire burns; they lick and flicker, and are heard.</summary>
public sealed class Flames : Component
{
    // seconds; radians a second
    private const float GrowTime = 0.35f;
    private const float Flickers = 9;

    // the glow on the hob, as it flickers
    private const float Dim = 0.22f;
    private const float Bright = 0.34f;
    private static readonly Colour warm = Colour.Hex(0xFF7414);

    // the pan's own
    private const float HeatTime = 3; // seconds until it is hot
    private const float CoverTime = 0.5f; // seconds until nothing of it is seen below food
    private const float Hot = 0.28f;

    public required Renderer Glow { get; init; }
    public required Renderer Heat { get; init; } // on the pan's inside
    public bool IsCovered { get; set; } // by something that the heat would shine through

    private Particles fire = null!;
    private Renderer seen = null!;
    private SoundSource sound = null!;
    private float size,
        heat;

    protected override void FirstFrame()
    {
        fire = Object.Get<Particles>()!;
        seen = Object.Get<Renderer>()!;
        sound = Object.Get<SoundSource>()!;
        Object.Scale = Vector3.Zero;
    }

    protected override void Update()
    {
        size = Math.Clamp(size + (fire.IsEmitting ? Time.Delta : -Time.Delta) / GrowTime, 0, 1);
        sound.PlayWhile(fire.IsEmitting);
        float lick = MathF.Sin(Time.Now * Flickers) * 0.35f + MathF.Sin(Time.Now * Flickers * 2.3f) * 0.15f + 0.5f;
        Object.Scale = new(Ease.OutBack.At(size));
        seen.SetShape("flicker", 100 * lick);
        Glow.Material.Set(LookValue.Tint, warm.WithAlpha(float.Lerp(Dim, Bright, lick)));
        float change =
            IsCovered ? -Time.Delta / CoverTime
            : fire.IsEmitting ? Time.Delta / HeatTime
            : -Time.Delta / HeatTime;
        heat = Math.Clamp(heat + change, 0, 1);
        Heat.IsOn = heat > 0;
        Heat.Material.Set(LookValue.Tint, warm.WithAlpha(heat * Hot));
    }
}
