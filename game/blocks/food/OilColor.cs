using Kitchen.Foundation;

namespace Kitchen.Blocks.Food;

/// <summary>The oil in a pan. It is seen as far as its stage lets it, and sizzles while there is some and the fire burns.</summary>
public sealed class OilColor : Component
{
    private const float BlendRate = 0.5f; // a second

    public required Particles particles { get; init; }
    public required Renderer rend { get; init; }

    private Material material = null!;
    private SoundSource aud = null!;
    private ClipPlayer shimmer = null!;
    private float time = 1; // share of the blend that is done
    private Colour nowValue,
        endValue;
    private bool isFireOn;

    protected override void Created()
    {
        aud = Object.Get<SoundSource>()!;
        shimmer = Object.Get<ClipPlayer>()!;
        material = rend.Material;
        material.Colour = new(0, 0, 0, 0);
        isFireOn = Scene.First<IFire>() is { IsFireOn: true };
        this.Hear(GNotify.Messages.STF_FIRE_STATE_CHANGE, OnFireStateChanged);
    }

    protected override void Update()
    {
        if (time >= 1)
            return;
        time += Time.Delta * BlendRate;
        material.Colour = Colour.Blend(nowValue, endValue, time);
    }

    /// <summary>Within two seconds.</summary>
    public void SetAlpha(float alpha)
    {
        Object.IsOn = true;
        (time, nowValue, endValue) = (0, material.Colour, Colour.White.WithAlpha(alpha));
        Sizzle(alpha);
    }

    public void SetAlphaInstantly(float alpha)
    {
        material.Colour = nowValue = endValue = Colour.White.WithAlpha(alpha);
        Sizzle(alpha);
    }

    /// <summary>As much of the colour as its alpha says. From then on nothing shines through.</summary>
    public void AddColor(Colour colour, float duration, string colorPropName = "_Color")
    {
        var mixed = Colour.Blend(material.Colour, colour, colour.A).WithAlpha(1);
        if (duration != 0)
            material.ColourTo(mixed, duration, value: colorPropName);
        else
            material.Set(colorPropName, mixed);
    }

    public void OnFireStateChanged(Notifier.Args args)
    {
        isFireOn = (bool)args.data!;
        if (!isFireOn)
            End(withBelow: false); // also what has gone pale under soup
        else if (material.Colour.A > 0)
            Begin();
        shimmer.IsOn = isFireOn;
    }

    private void Sizzle(float alpha)
    {
        if (alpha > 0 && isFireOn)
        {
            if (!particles.IsEmitting)
                particles.Play();
            if (!aud.IsPlaying)
                aud.Play();
        }
        else if (alpha <= 0 && !isFireOn)
            End(withBelow: true);
    }

    private void Begin()
    {
        particles.Play();
        aud.Play();
    }

    private void End(bool withBelow)
    {
        particles.Stop(withBelow);
        aud.Stop();
    }
}
