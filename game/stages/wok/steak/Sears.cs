using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Wok;

/// <summary>Flat food on hot fat. It slips a little before the spatula, and spits then; when it lands, it hisses and steams.</summary>
internal sealed class Sears : Component
{
    private const float Reach = 0.2f; // of the spatula, from the food's middle
    private const float Slip = 0.07f; // at most
    private const float Slowness = 0.09f; // seconds until it has slipped
    private const float Stroke = 0.16f; // the spatula's way from one spit to the next

    private static readonly Colour juice = Colour.Hex(0xF2A23C);

    private DragPan finger = null!;
    private Particles drops = null!,
        steam = null!;
    private Vector3 slip,
        last;
    private float way;

    protected override void Created()
    {
        var spits = Effects.Splash(juice);
        (spits.Speed, spits.Size, spits.Source) = ((0.5f, 0.95f), (0.01f, 0.022f), new(0.13f, 0, 0.08f));
        drops = Effects.Over(Object, default, spits);
        var puffs = Effects.Puff();
        (puffs.Burst, puffs.Size, puffs.Source) = (7, (0.05f, 0.1f), new(0.13f, 0, 0.08f));
        (puffs.From, puffs.To) = (Colour.White.WithAlpha(0.7f), Colour.White.WithAlpha(0));
        steam = Effects.Over(Object, default, puffs);
    }

    protected override void FirstFrame() => finger = Scene.First<DragPan>()!;

    public void Land()
    {
        Scene.HearFall();
        drops.Play();
        steam.Play();
    }

    protected override void Update()
    {
        var (tool, middle) = (finger.colliderObj, Object.Parent!.WorldAt);
        var away = (middle - tool.WorldAt) with { Y = 0 };
        float near = tool.IsOn ? Math.Clamp(1 - away.Length() / Reach, 0, 1) : 0;
        var aim = near > 0 && away != Vector3.Zero ? Vector3.Normalize(away) * (Slip * near) : Vector3.Zero;
        slip = Vector3.Lerp(slip, aim, Math.Min(Time.Delta / Slowness, 1));
        Object.WorldAt = middle + slip;

        way = near > 0 ? way + Vector3.Distance(tool.WorldAt, last) : 0;
        last = tool.WorldAt;
        if (way < Stroke)
            return;
        way = 0;
        drops.Play();
    }
}
