namespace Kitchen.Stages.Bake;

/// <summary>The oven's light: it comes on, pulses as if the heat breathed, and goes out.</summary>
public sealed class OvenRunningFx : Component
{
    private const float Full = 0.5f; // alpha of light that is all there
    private const float FadeTime = 1; // seconds

    public float flashValue { get; init; } // so much weaker it becomes
    public float flashIntensity { get; init; } // radians a second

    private Particles particle = null!;
    private Renderer rend = null!;
    private bool flash;
    private Colour col;
    private Tween? fade;

    protected override void Created()
    {
        particle = Object.Get<Particles>()!;
        rend = Object.Get<Renderer>()!;
        col = rend.Material.GetColour(LookValue.Tint);
    }

    public void Show()
    {
        Fade(Full).With(ended: () => flash = true);
        particle.Play();
    }

    public void Hide()
    {
        flash = false;
        Fade(0);
        particle.Stop();
    }

    protected override void Update()
    {
        if (!flash)
            return;
        float breath = (MathF.Sin(Time.Real * flashIntensity) + 1) / 2;
        rend.Material.Set(LookValue.Tint, col.WithAlpha(Full - flashValue * breath));
    }

    private Tween Fade(float alpha)
    {
        fade?.Stop();
        return fade = rend.Material.FadeTo(alpha, FadeTime, value: LookValue.Tint);
    }
}
