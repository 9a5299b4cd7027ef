namespace Engine;

/// <summary>What holds for all sounds. One that plays is a <see cref="SoundSource"/>.</summary>
public static class Sound
{
    private static readonly PerGame<Func<string, SoundClip?>?> find = new();
    private static readonly PerGame<Action?> deviceChanged = new();

    /// <summary>How a key becomes a clip is the game's own affair. One without a clip is silent.</summary>
    public static Func<string, SoundClip?>? Find
    {
        get => find.Value;
        set => find.Value = value;
    }

    /// <summary>A factor of its own: no source's volume changes.</summary>
    public static bool IsMuted
    {
        get => Game.Current.Mixer.IsMuted;
        set => Game.Current.Mixer.IsMuted = value;
    }

    /// <summary>Somebody is saying something just now.</summary>
    public static bool IsSpeaking => Game.Current.Mixer.IsSpeaking;

    /// <summary>So long somebody who waits for his turn has to wait, in seconds.</summary>
    public static float SpeechLeft => Game.Current.Mixer.SpeechLeft;

    /// <summary>Only for what sounds already.</summary>
    public static void Hush(bool isHushed) => Game.Current.Mixer.Hush(isHushed);

    /// <summary>Headphones came or went.</summary>
    public static event Action DeviceChanged
    {
        add => deviceChanged.Value += value;
        remove => deviceChanged.Value -= value;
    }

    internal static void TellOfDevice() => deviceChanged.Value.Tell();
}
