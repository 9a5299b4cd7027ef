namespace Engine;

/// <summary>Plays sounds by key. How a key becomes a clip is the game's own affair: see <see cref="Find"/>.</summary>
public static class Sound
{
    private static readonly PerGame<Func<string, SoundClip?>?> find = new();

    /// <summary>The game's look-up. A key without a clip is silent.</summary>
    public static Func<string, SoundClip?>? Find { get => find.Value; set => find.Value = value; }

    public static void Play(string key) => throw new NotImplementedException();
    public static void Say(string key) => throw new NotImplementedException();

    /// <summary>Sounds round and round until disposed of: `using (Sound.Loop(...))`.</summary>
    public static IDisposable Loop(string key) => throw new NotImplementedException();

    /// <summary>A factor of its own: no source's volume changes.</summary>
    public static bool IsMuted { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public static event Action DeviceChanged { add { } remove { } }
}
