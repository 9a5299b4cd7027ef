namespace Kelvo.Product;

/// <summary>Silences the whole game while its window is away. No sound's own volume changes.</summary>
public static class KVAudio
{
    public static void SetMuteAll(bool mute) => Sound.IsMuted = mute;
}

public static class AudioHelper
{
    public static void PauseAll() => KVAudio.SetMuteAll(true);
    public static void UnPauseAll(bool manual) => KVAudio.SetMuteAll(false);
}
