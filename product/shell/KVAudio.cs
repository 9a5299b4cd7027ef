namespace Kelvo.Product;

/// <summary>
/// The shell's own two channels, and quiet for the whole game: while its window is away, and for as long as the player
/// wishes. No sound's own volume changes.
/// </summary>
public static class KVAudio
{
    public const string CHANNEL_PREFIX = "KVAudio.";
    private const string Off = "soundOff";

    private static readonly PerGame<(AudioChannel Sfx, AudioChannel Voice)?> channels = new();
    private static readonly PerGame<bool> isAway = new();

    public static AudioChannel Sfx => channels.Value!.Value.Sfx;
    public static AudioChannel Voice => channels.Value!.Value.Voice;

    public static void Init(IAudioLoader loader) => channels.Value ??=
    (
        AudioMaster.Create($"{CHANNEL_PREFIX}sfx", loader, Zanbo.AudioPlayMode.Multiple),
        AudioMaster.Create($"{CHANNEL_PREFIX}voice", loader, Zanbo.AudioPlayMode.IgnoreFromSameKey)
    );

    /// <summary>The player's wish. It outlasts the game.</summary>
    public static bool IsOff
    {
        get => Saved.Has(Off);
        set
        {
            if (value) Saved.Set(Off, 1);
            else Saved.Remove(Off);
            SetMuteAll(isAway.Value);
        }
    }

    public static void SetMuteAll(bool mute)
    {
        isAway.Value = mute;
        Sound.IsMuted = mute || IsOff;
    }
}

public static class AudioHelper
{
    public static void PauseAll() => KVAudio.SetMuteAll(true);
    public static void UnPauseAll(bool manual) => KVAudio.SetMuteAll(false);
}
