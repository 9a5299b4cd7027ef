using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>A bottle is heard, and a shaker jumps up and down, as long as something falls out of it.</summary>
public sealed class Shaking : Component
{
    // a second
    private const float Height = 0.03f;
    private const float Rate = 6;

    public required Particles While { get; init; }
    public bool Jumps { get; init; } = true;

    private SoundSource? sound;
    private Vector3 rest;

    protected override void FirstFrame() => (sound, rest) = (Object.Get<SoundSource>(), Object.At);

    protected override void Update()
    {
        sound.Alive()?.PlayWhile(While.IsEmitting);
        Object.At =
            rest + Vector3.UnitY * (Jumps && While.IsEmitting ? Height * MathF.Sin(Time.Now * Rate * MathF.Tau) : 0);
    }
}
