using Kitchen.Foundation;

namespace Kitchen.Restaurant.Guests;

/// <summary>Lets a guest's steps be heard on its way out. On its way in there is a sound for all of them.</summary>
public sealed class FootStepsSound : Component
{
    public required string[] footsteps { get; init; } // keys, as of sounds

    /// <summary>Tiptoe.</summary>
    public bool fake { get; set; }

    private SoundSource aud = null!;

    protected override void Created()
    {
        aud = Object.Add<SoundSource>();
        this.Hear(GNotify.GameInfo.Gam_Close_Aud, OpenAudio);
    }

    /// <summary>The walk calls it for each foot.</summary>
    public void PlayFootStep(int foot)
    {
        if (fake || aud.IsPlaying)
            return;
        aud.Clip = AudioManager.GetAudioClip(footsteps[foot]);
        aud.Play();
    }

    private void OpenAudio(bool on)
    {
        aud.IsOn = on;
        if (!on)
            AudioManager.StopAll();
    }
}
