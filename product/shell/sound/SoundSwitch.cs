namespace Kelvo.Product;

/// <summary>The button with the note: grown-ups may want some quiet.</summary>
public sealed class SoundSwitch : Component
{
    private const float Size = 84;

    public static SceneObject Create()
    {
        var disc = Pieces.Disc("sound", Size);
        disc.Add<SoundSwitch>();
        return disc;
    }

    protected override void Created()
    {
        Object.Get<Button>()!.Clicked += () =>
        {
            KVAudio.IsOff = !KVAudio.IsOff;
            Show();
        };
        Show();
    }

    private void Show() =>
        Object.Get<Picture>()!.Image = Assets.Image(KVAudio.IsOff ? "icons/ui/sound_off" : "icons/ui/sound");
}
