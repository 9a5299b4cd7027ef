/*
 * Keeps the game's channels, the rules between sounds, and the shared loader and pool, each in a
 * PerGame slot. Create and LoadAudio fall back on the loader and pool set at that moment, so those
 * have to be in place first. GetAudioSource puts an AudioMonitor beside each source it hands out,
 * and Release gives the object back to a pool or destroys it. For a started sound, Relate finds
 * the rules for its key, gathers the related sounds that exist and passes them to each rule's
 * handler.
 */
namespace Kelvo.Zanbo;

/// <summary>All channels of the game, and how keys become clips.</summary>
public static class AudioMaster
{
    private static readonly PerGame<List<AudioChannel>> _channels = new(Begin);
    private static readonly PerGame<List<AudioRelationship>> _relationships = new(() => []);
    private static readonly PerGame<AudioManifestManagerOld?> _manifestMgr = new();
    private static readonly PerGame<IAudioLocalizedKey?> localizedKey = new();
    private static readonly PerGame<GameObjectPool?> _pool = new();
    private static readonly PerGame<IAudioLoader?> defaultAudioLoader = new();

    public static IReadOnlyList<AudioChannel> Channels => _channels.Value;
    public static IReadOnlyList<AudioRelationship> Relationships => _relationships.Value;
    public static IAudioLocalizedKey? LocalizedKey
    {
        get => localizedKey.Value;
        set => localizedKey.Value = value;
    }
    public static IAudioLoader? DefaultAudioLoader
    {
        get => defaultAudioLoader.Value;
        set => defaultAudioLoader.Value = value;
    }

    /// <summary>For channels made from now on: their sounds' objects are used again. Without one each sound has its own.</summary>
    public static GameObjectPool? Pool
    {
        get => _pool.Value;
        set => _pool.Value = value;
    }

    public static AudioManifestManagerOld? ManifestManager
    {
        get => _manifestMgr.Value;
        // Takes a manager once: as soon as one is there, a further assignment throws, even one of
        // null.
        set =>
            _manifestMgr.Value =
                _manifestMgr.Value == null
                    ? value
                    : throw new InvalidOperationException("不允许重复设置ManifestManager");
    }

    // ---- channels

    public static AudioChannel? Get(string id) => _channels.Value.Find(channel => channel.ID == id);

    public static bool HasChannel(string id) => Get(id) != null;

    /// <summary>Without a loader of its own it takes the default one of this moment.</summary>
    public static AudioChannel Create(
        string id,
        IAudioLoader? audioLoader = null,
        AudioPlayMode defaultPlayMode = AudioPlayMode.IgnoreFromSameKey
    )
    {
        // Checked before the channel is built, so a duplicate ID leaves the list as it was. Get
        // and Destroy rely on one channel per ID.
        if (HasChannel(id))
            throw new ArgumentException("声道ID重复", nameof(id));
        var channel = new AudioChannel(id, audioLoader ?? DefaultAudioLoader, Pool)
        {
            DefaultPlayMode = defaultPlayMode,
        };
        _channels.Value.Add(channel);
        return channel;
    }

    public static void Destroy(string id)
    {
        if (Get(id) is { } channel)
            Destroy(channel);
    }

    public static void Destroy(AudioChannel channel)
    {
        // Purges only a channel that was still in the list, so destroying one twice does nothing
        // the second time. Lookups no longer find it while it is purged.
        if (_channels.Value.Remove(channel))
            channel.Purge();
    }

    // ---- sounds

    /// <summary>The oldest one with this key, on any channel.</summary>
    public static AudioData? GetAudioData(string key) =>
        _channels.Value.Select(channel => channel.GetAudio(key)).FirstOrDefault(data => data != null);

    /// <summary>Fetches a clip before it is needed. Answers at once, also while the clip is on its way.</summary>
    public static AudioPreWarmData LoadAudio(string key, IAudioLoader? loader = null)
    {
        loader ??=
            DefaultAudioLoader
            ?? throw new InvalidOperationException("There is no audio loader yet: wait for the start-up, or give one.");
        // With a slow loader the data starts as loading, and the source is taken only when the
        // callback comes, from the pool of that moment. A direct loader that finds nothing leaves
        // the data empty and not loading, which is how AudioSequence knows to skip it.
        var data = new AudioPreWarmData(key, loader.IsAsyncLoader);
        if (loader.IsAsyncLoader)
            loader.Load(key, clip => data.SetData(GetAudioSource(Pool), clip));
        else if (loader.Load(key) is { } clip)
            data.SetData(GetAudioSource(Pool), clip);
        else
            ComplainAbout(key);
        return data;
    }

    /// <summary>On an object of its own, in the scene of now.</summary>
    public static SoundSource GetAudioSource(GameObjectPool? pool = null)
    {
        var thing = pool?.Get() ?? SceneObject.Create("");
        var source = thing.Get<SoundSource>();
        if (source == null)
        {
            thing.Name = "Audio";
            source = thing.Add<SoundSource>();
        }
        // The source has to be there before the monitor is added, because AudioMonitor looks it up
        // in Created and keeps that reference.
        if (thing.Get<AudioMonitor>() == null)
            thing.Add<AudioMonitor>();
        return source;
    }

    /// <summary>Silent from now on; with a pool it waits there for its next sound.</summary>
    internal static void Release(SoundSource source, GameObjectPool? pool)
    {
        source.Stop();
        if (pool == null)
        {
            source.Object.Destroy();
            return;
        }
        source.Clip = null;
        // Clear drops Data, so the monitor's Update does nothing while the object waits. It comes
        // before pool.Set, so whoever takes the object next finds nothing of the last sound.
        source.Object.Get<AudioMonitor>()!.Clear();
        pool.Set(source.Object);
    }

    public static void UnloadResources(string name) => UnloadResources([name]);

    public static void UnloadResources(IReadOnlyList<string> names) => EachUnloader(loader => loader.Unload(names));

    public static void UnloadAllResources() => EachUnloader(loader => loader.UnloadAll());

    internal static void ComplainAbout(string key) => Log.Error($"无法无法从路径:{key}加载音频");

    /// <summary>
    /// Runs when the channel list is made. The object it creates is kept across scenes and puts a
    /// helper into each one, which purges a pool bound to that scene.
    /// </summary>
    private static List<AudioChannel> Begin()
    {
        SceneObject.Create("[AudioMaster]").Add<MonoAudioMasterScript>();
        Sound.DeviceChanged += OnAudioConfigChanged;
        return [];
    }

    /// <summary>All sounds go on where they were.</summary>
    private static void OnAudioConfigChanged()
    {
        // Only marks the sounds; each monitor restarts its own at the last known position in its
        // next Update.
        foreach (var data in _channels.Value.SelectMany(channel => channel.AudioDataList))
            data.AudioJustReset = true;
    }

    private static void EachUnloader(Action<IAudioUnload> action)
    {
        // Reaches only loaders that belong to a channel and can unload, each once even when
        // channels share it. A default loader that no channel uses is not asked.
        foreach (var loader in _channels.Value.Select(channel => channel.AudioLoader).OfType<IAudioUnload>().Distinct())
            action(loader);
    }

    // ---- what sounds do to each other

    public static void AddRelationship(AudioRelationship r) => _relationships.Value.Add(r);

    public static void RemoveRelationship(string key) => _relationships.Value.RemoveAll(r => r.Key == key);

    public static List<AudioRelationship> GetRelationships(string key) =>
        _relationships.Value.FindAll(r => r.Key == key);

    /// <summary>Those that fire when the key starts on this channel.</summary>
    public static List<AudioRelationship> GetRelationships(AudioChannel channel, string key) =>
        _relationships.Value.FindAll(r =>
            r.Key == key
            && (r.CrossChannel || r.SourceChannels.IsNullOrEmpty() || r.SourceChannels!.Contains(channel.ID))
        );

    internal static void Relate(AudioData started)
    {
        if (_relationships.Value.Count == 0)
            return;
        // The rules come as a new list from FindAll, so a handler may add or remove relationships
        // without disturbing this loop.
        foreach (var r in GetRelationships(started.Channel!, started.Key!))
        {
            if (r.Handler == null)
                continue;
            List<AudioData> related = [.. RelatedTo(started, r).OfType<AudioData>()];
            if (related.Count > 0)
                r.Handler.Handle(r, started, related);
        }
    }

    /// <summary>
    /// Gives null for a key that a channel doesn't have or a target ID without a channel; Relate
    /// drops those. Cross-channel rules ignore TargetChannels and give at most one sound per key,
    /// from the first channel that has it. Otherwise each key is sought on each target: keys a, b
    /// on channels x, y give a on x, a on y, b on x, b on y.
    /// </summary>
    private static IEnumerable<AudioData?> RelatedTo(AudioData started, AudioRelationship r)
    {
        if (r.CrossChannel)
            return r.RelatedKeys.Select(GetAudioData);
        IEnumerable<AudioChannel?> channels = r.TargetChannels.IsNullOrEmpty()
            ? [started.Channel]
            : r.TargetChannels!.Select(Get);
        return r.RelatedKeys.SelectMany(key => channels.Select(channel => channel?.GetAudio(key)));
    }
}
