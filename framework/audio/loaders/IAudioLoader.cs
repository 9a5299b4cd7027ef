namespace Kelvo.Zanbo;

/// <summary>Turns an audio key into a clip; null if there is none.</summary>
public interface IAudioLoader
{
    /// <summary>Clips come by a callback, once, on the game's own thread.</summary>
    bool IsAsyncLoader { get; }
    SoundClip? Load(string key);
    SoundClip? Load(string key, string? lang);
    void Load(string key, Action<SoundClip?> onComplete);
    void Load(string key, string? lang, Action<SoundClip?> onComplete);
}

public interface IAudioUnload
{
    void Unload(string name);
    void Unload(IReadOnlyList<string> names);
    void UnloadAll();
}

/// <summary>Says which language is spoken.</summary>
public interface IAudioLocalizedKey
{
    string GetKey();
}
