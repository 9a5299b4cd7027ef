namespace Kitchen.Foundation.Sound;

public static class Heard
{
    /// <summary>A looped sound that lasts as long as something goes on: called each frame.</summary>
    public static void PlayWhile(this SoundSource sound, bool goesOn)
    {
        if (sound.IsPlaying == goesOn)
            return;
        if (goesOn)
            sound.Play();
        else
            sound.Stop();
    }
}
