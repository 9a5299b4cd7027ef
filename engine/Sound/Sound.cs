namespace Engine;

/// <summary>Plays sounds by key. How a key becomes a clip is the game's own affair: see <see cref="Find"/>.</summary>
public static class Sound
{
    private static readonly PerGame<Func<string, SoundClip?>?> find = new();
    private static readonly PerGame<Action?> deviceChanged = new();
    private static readonly PerGame<Voice?> spoken = new();

    /// <summary>The game's look-up. A key without a clip is silent.</summary>
    public static Func<string, SoundClip?>? Find
    {
        get => find.Value;
        set => find.Value = value;
    }

    public static void Play(string key) => Start(key);

    /// <summary>A line. Nobody talks over himself: it ends the one before.</summary>
    public static void Say(string key)
    {
        spoken.Value?.Stop();
        spoken.Value = Start(key);
    }

    /// <summary>Sounds round and round until disposed of: `using (Sound.Loop(...))`.</summary>
    public static IDisposable Loop(string key) => new Round(Start(key, loops: true));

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

    private static Voice? Start(string key, bool loops = false)
    {
        if (Find?.Invoke(key) is not { } clip)
            return null;
        var game = Game.Current;
        var voice = game.Mixer.Add(new(clip, game.Time) { Loops = loops });
        voice.Play();
        return voice;
    }

    private sealed class Round(Voice? voice) : IDisposable
    {
        public void Dispose() => voice?.Stop();
    }
}
