using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>The sea splashes wherever a finger meets it.</summary>
public sealed class SplashingWater : Component, IPressed, IBackground
{
    private const float DropSize = 1.7f;

    private Particles drops = null!;

    protected override void Created()
    {
        drops = SceneObject.Create("drops", Object).Add(Effects.Splash(Colour.Hex(0xE6FFFB)));
        drops.Object.Scale = new(DropSize);
    }

    void IPressed.Pressed(Touch touch)
    {
        drops.Object.WorldAt = touch.Point;
        drops.Play();
        AudioManager.Play(Sfx.Splash, AudioPlayMode.Multiple);
    }
}
