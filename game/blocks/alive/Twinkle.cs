using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Alive;

/// <summary>Where there is nothing else to touch, a tap makes it twinkle. It answers for all below it that has no answer of its own.</summary>
public sealed class Twinkle : Component, IPressed, IBackground
{
    public required Particles Sparkles { get; init; }

    void IPressed.Pressed(Touch touch)
    {
        if (Pointer.BeganAnew)
            return; // it works and has gone on to the next step
        Sparkles.Object.WorldAt = touch.Point;
        Sparkles.Play();
        Sounds.Tap();
    }
}
