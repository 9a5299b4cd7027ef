using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A bottle jumps up and down, and is heard, as long as something falls out of it.</summary>
public sealed class Shaking : Component
{
    // a second
    private const float Height = 0.03f;
    private const float Rate = 6;

    public required Particles While { get; init; }

    private SoundSource sound = null!;
    private Vector3 rest;

    protected override void FirstFrame() => (sound, rest) = (Object.Get<SoundSource>()!, Object.At);

    protected override void Update()
    {
        sound.PlayWhile(While.IsEmitting);
        Object.At = rest + Vector3.UnitY * (While.IsEmitting ? Height * MathF.Sin(Time.Now * Rate * MathF.Tau) : 0);
    }
}
