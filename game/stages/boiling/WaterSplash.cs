namespace Kitchen.Stages.Boiling;

/// <summary>Whoever touches the pot's water makes it splash.</summary>
internal sealed class WaterSplash : Component, IPressed
{
    private const string Sound = "audio/sfx/CJ26_04";

    public required Particles Drops { get; init; }

    void IPressed.Pressed(Touch touch)
    {
        Drops.Object.WorldAt = touch.Point;
        Drops.Play();
        AudioManager.Play(Sound, AudioPlayMode.Multiple);
    }
}
