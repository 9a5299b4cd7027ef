namespace Kelvo.Product;

/// <summary>For whoever tries the loudspeakers: each tap says hello and splashes. In the game a tap on the mascot answers.</summary>
public sealed class AudioManagerTest : Component
{
    protected override void Update()
    {
        if (!Pointer.WentDown)
            return;
        AudioManager.Play(AUDIO.VL._00001);
        AudioManager.Play(AUDIO.SFX._CJ00_00);
    }
}
