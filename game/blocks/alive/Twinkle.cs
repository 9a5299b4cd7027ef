using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Alive;

/// <summary>Where there is nothing else to touch, a tap makes it twinkle. It answers for all below it that has no answer of its own.</summary>
public sealed class Twinkle : Component, IPressed, IBackground
{
    public required Particles Sparkles { get; init; }
    public float Reach { get; init; } = float.PositiveInfinity; // from the eye: far away nobody would see them

    void IPressed.Pressed(Touch touch)
    {
        if (Pointer.BeganAnew)
            return; // it works and has gone on to the next step
        var eye = Scenes.Active.Camera.Object.WorldAt;
        var way = touch.Point - eye;
        Sparkles.Object.WorldAt = eye + way * Math.Min(1, Reach / way.Length());
        Sparkles.Play();
        Sounds.Tap();
    }
}
