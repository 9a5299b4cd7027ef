using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Boiling;

/// <summary>Whoever touches the pot's water makes it splash.</summary>
internal sealed class WaterSplash : Component, IPressed
{
    public required Particles Drops { get; init; }

    void IPressed.Pressed(Touch touch)
    {
        Drops.Object.WorldAt = touch.Point;
        Drops.Play();
        AudioManager.Play(Sfx.IntoTheWater, AudioPlayMode.Multiple);
    }
}
