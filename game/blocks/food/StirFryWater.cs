using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Food;

/// <summary>The liquid in a wok or a pot: it rises and widens, takes on colours, and boils while there is some and the fire burns.</summary>
public sealed class StirFryWater : Component
{
    private const float Hair = 0.001f; // above its empty level it counts as liquid
    private const float BubbleAlpha = 0.5f; // of the liquid's

    // within the parent
    public required float originLocalY { get; init; }
    public required Vector3 originScale { get; init; }
    public required float maxLocalY { get; init; }
    public required Vector3 maxScale { get; init; }
    public required Renderer renderer { get; init; }
    public required SceneObject boilParticles { get; init; }

    /// <summary>It may boil.</summary>
    public bool boilParticleVisibility { get; set; } = true;
    public bool isFireOn { get; private set; }

    /// <summary>What drops of it look like; null: there is none.</summary>
    public Colour? Drops => IsEmpty ? null : renderer.Material.Colour.WithAlpha(1);

    private bool IsEmpty => MathF.Abs(Object.At.Y - originLocalY) <= Hair;

    private SoundSource? aud;
    private ClipPlayer? waves;
    private Particles? boilParticleRenderer; // the bubbles take on the liquid's colour

    protected override void Created()
    {
        aud = Object.Get<SoundSource>();
        waves = Object.Get<ClipPlayer>();
        boilParticleRenderer = boilParticles.Get<Particles>();
        (Object.At, Object.Scale) = (Object.At with { Y = originLocalY }, originScale);
        boilParticles.IsOn = false;
        this.Hear(GNotify.Messages.STF_FIRE_STATE_CHANGE, OnFireStateChanged);
    }

    /// <summary>`percentage`: 0 to 1.</summary>
    public void Fill(float percentage)
    {
        (Object.At, Object.Scale) = Level(percentage);
        Boil();
    }

    public void Fill(float percentage, float time)
    {
        if (time <= 0)
        {
            Fill(percentage);
            return;
        }
        var (at, size) = Level(percentage);
        Object.MoveLocalTo(at, time);
        Object.ScaleTo(size, time).With(ended: Boil);
    }

    public void ChangeColor(Colour col)
    {
        renderer.Material.Colour = col;
        Tint(col.WithAlpha(col.A * BubbleAlpha));
    }

    /// <summary>What runs into an empty pan has its colour from the first drop.</summary>
    public void ChangeColor(Colour col, float time)
    {
        if (time <= 0 || IsEmpty)
        {
            ChangeColor(col);
            return;
        }
        renderer.Material.ColourTo(col, time);
        var (from, to) = (boilParticleRenderer.Alive()?.From ?? col, col.WithAlpha(col.A * BubbleAlpha));
        Tweens.Value(0, 1, time, part => Tint(Colour.Blend(from, to, part)), owner: this);
    }

    /// <summary>As much of the colour as its alpha says. It stays as clear as it was.</summary>
    public void AddColor(Colour col, float duration)
    {
        var now = renderer.Material.Colour;
        var mixed = Colour.Blend(now, col, col.A).WithAlpha(now.A);
        if (duration == 0)
            renderer.Material.Colour = mixed;
        else
            renderer.Material.ColourTo(mixed, duration);
    }

    public void SetParticleVisibility(bool visibility)
    {
        boilParticleVisibility = visibility;
        Boil();
    }

    private (Vector3 At, Vector3 Size) Level(float percentage)
    {
        float part = Math.Clamp(percentage, 0, 1);
        return (
            Object.At with
            {
                Y = float.Lerp(originLocalY, maxLocalY, part),
            },
            Vector3.Lerp(originScale, maxScale, part)
        );
    }

    private void OnFireStateChanged(Notifier.Args args)
    {
        isFireOn = (bool)args.data!;
        Boil();
    }

    private void Boil()
    {
        bool boils = isFireOn && boilParticleVisibility && !IsEmpty;
        boilParticles.IsOn = boils;
        waves.Alive()?.IsOn = boils;
        aud.Alive()?.PlayWhile(boils);
    }

    private void Tint(Colour colour)
    {
        if (boilParticleRenderer != null)
            (boilParticleRenderer.From, boilParticleRenderer.To) = (colour, colour);
    }
}
