using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>
/// The shell's own two channels, and quiet for the whole game: while its window is away, and for as long as the player
/// wishes. No sound's own volume changes.
/// </summary>
public static class KVAudio
{
    public const string CHANNEL_PREFIX = "KVAudio.";
    private const string Off = "soundOff";

    private static readonly PerGame<AudioChannel[]?> channels = new();

    public static AudioChannel Sfx => channels.Value![0];
    public static AudioChannel Voice => channels.Value![1];

    public static void Init(IAudioLoader loader)
    {
        channels.Value ??=
        [
            AudioMaster.Create($"{CHANNEL_PREFIX}sfx", loader, Zanbo.AudioPlayMode.Multiple),
            AudioMaster.Create($"{CHANNEL_PREFIX}voice", loader, Zanbo.AudioPlayMode.IgnoreFromSameKey),
        ];
        Sound.IsMuted = IsOff; // as the player wished last time
    }

    /// <summary>The player's wish. It outlasts the game.</summary>
    public static bool IsOff
    {
        get => Saved.Has(Off);
        set
        {
            if (value)
                Saved.Set(Off, 1);
            else
                Saved.Remove(Off);
            Sound.IsMuted = value;
        }
    }

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "全局静音")]
    public static void SetMuteAll(bool mute) => SetMuteAll(mute, exceptKVAudio: true);

    /// <summary>All that sounds falls silent, and what begins on a channel meanwhile, too; only the shell's own two may still speak up.</summary>
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "全局静音")]
    public static void SetMuteAll(bool mute, bool exceptKVAudio)
    {
        PauseAll(mute);
        foreach (var channel in AudioMaster.Channels)
            if (!exceptKVAudio || !channel.ID.StartsWith(CHANNEL_PREFIX))
                channel.Mute = mute;
    }

    public static void PauseAll(bool isPause) => Sound.Hush(isPause);
}

public static class AudioHelper
{
    public static void PauseAll() => KVAudio.SetMuteAll(true, true);

    public static void UnPauseAll(bool manual) => KVAudio.SetMuteAll(false, true);
}
