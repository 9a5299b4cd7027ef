using Kitchen.Blocks.Fx;

namespace Kelvo.Product;

/// <summary>The sea splashes wherever a finger meets it.</summary>
public sealed class SplashingWater : Component, IPressed
{
    private const string Splash = "audio/sfx/CJ00_00";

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
        AudioManager.Play(Splash, AudioPlayMode.Multiple);
    }
}
