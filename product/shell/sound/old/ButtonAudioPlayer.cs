using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>A button's click, heard to its end although the button may change the scene. The game's buttons call `Sounds.Tap`.</summary>
public sealed class ButtonAudioPlayer : AudioPlayerSimple
{
    public string sfxKey { get; init; } = "";

    protected override void FirstFrame() => Object.Get<Button>()?.Clicked += Play;

    public void Play()
    {
        if (sfxKey != "")
            Sounds.PlayAcrossScenes(AUDIO.SFX.BASE + sfxKey);
    }
}
