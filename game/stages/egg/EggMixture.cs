using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Egg;

/// <summary>What is in the bowl: a yolk in its white, then ribbons, at last golden foam.</summary>
public sealed class EggMixture : Component
{
    private const float Splat = 0.35f; // seconds until the fallen egg has come to rest

    // seconds of stirring
    private const float YolkBreaks = 1.8f;
    private const float FoamRises = 0.5f;
    private const float IsBeaten = 3;

    private const float Deep = 0.02f; // from where the foam rises
    private const float Small = 0.5f; // of its size, there

    // beaten egg is full of air
    private const float Rise = 0.012f;
    private const float Spread = 0.07f; // share of its width: the bowl is wider further up

    // the larger, the sooner it turns with the whisk, and comes to rest by itself
    private const float Pull = 9;
    private const float Drag = 1.6f;
    private static readonly Colour white = Colour.Hex(0xFFF2CF),
        yolk = Colour.Hex(0xFFB01F);

    public required SceneObject eggInit { get; init; }
    public required SceneObject eggIntermediate { get; init; }
    public required SceneObject eggResult { get; init; }
    public required Particles Splash { get; init; }

    private Material ribbons = null!;
    private Vector3 flat; // where it lies before it is stirred
    private float spin; // degrees a second

    protected override void Created()
    {
        var seen = eggIntermediate.Get<Renderer>()!;
        seen.SetLook("liquid");
        ribbons = seen.Material;
        ribbons.Colour = white;
        ribbons.Set(LookValue.StirredIn, yolk);
        eggInit.IsOn = eggIntermediate.IsOn = eggResult.IsOn = false;
        flat = Object.At;
    }

    /// <summary>The egg has fallen in.</summary>
    public void Land()
    {
        eggInit.IsOn = true;
        eggInit.Scale = new(0.45f, 1.1f, 0.45f);
        eggInit.ScaleTo(1, Splat, Ease.OutBack);
        Splash.Play();
    }

    /// <summary>`turned`: degrees that the whisk has gone round; `stirred`: seconds, all in all.</summary>
    public void Stir(float turned, float stirred)
    {
        float share = Math.Min(stirred / IsBeaten, 1);
        spin += (turned / Math.Max(Time.Delta, 0.001f) - spin) * (1 - MathF.Exp(-Pull * Time.Delta));
        Object.At = flat + Vector3.UnitY * Rise * share;
        Object.Scale = new(1 + Spread * share, 1, 1 + Spread * share);

        eggInit.Scale = Vector3.One * Math.Max(1 - MathF.Pow(stirred / YolkBreaks, 3), 0); // late: there is always as much egg
        eggInit.IsOn = stirred < YolkBreaks;
        eggIntermediate.IsOn = true;
        eggIntermediate.Scale = new(Ease.OutQuad.At(stirred / YolkBreaks), 1, Ease.OutQuad.At(stirred / YolkBreaks));
        ribbons.Set(LookValue.Stirred, Ease.InOutSine.At(share));
        if (stirred < FoamRises)
            return;

        if (!eggResult.IsOn)
            AudioManager.Play(Sfx.PobbiMarvels, AudioPlayMode.Multiple);
        float foam = Math.Min((stirred - FoamRises) / (IsBeaten - FoamRises), 1),
            wide = float.Lerp(Small, 1, foam);
        eggIntermediate.IsOn = foam < 1; // then all of it lies below
        eggResult.IsOn = true;
        eggResult.At = new(0, Deep * (foam - 1), 0);
        eggResult.Scale = new(wide, 1, wide);
    }

    protected override void Update()
    {
        spin *= MathF.Exp(-Drag * Time.Delta);
        Object.Turn = World.Turn(new(0, spin * Time.Delta, 0)) * Object.Turn;
    }
}
