/*
 * Plays sounds by key, record or clip and keeps a list of those it has started. Requests by key go
 * through Fetch, which asks IsAbleToPlay, loads the clip at once or later, and hands it to Start;
 * those with a clip at hand go straight to Start. Start asks again, clears the current sound where
 * the mode allows just one, prepares a source and its monitor, and then lists the sound.
 * DisposeAudio takes a sound off the list and releases its source.
 */
namespace Kelvo.Zanbo;

/// <summary>Sounds that share a volume and a rule about who may play beside whom.</summary>
public sealed partial class AudioChannel(string id, IAudioLoader? loader, GameObjectPool? pool = null)
{
    private readonly GameObjectPool? _pool = pool; // for the objects that sound
    /// <summary>
    /// In the order they started, oldest first, which HasRoomFor relies on. A sound whose clip is
    /// still loading isn't here yet.
    /// </summary>
    private readonly List<AudioData> _auds = [];

    public string ID => id;
    public IAudioLoader? AudioLoader => loader;
    public IReadOnlyList<AudioData> AudioDataList => _auds;

    /// <summary>The one that others compete with, in all modes but the two for many.</summary>
    public AudioData? CurrentAudio { get; private set; }
    public AudioPlayMode DefaultPlayMode { get; set; }
    public bool IsPaused { get; private set; }

    /// <summary>Replaces the volume of each of its sounds.</summary>
    public float Volume
    {
        get;
        set
        {
            // Clamped before it is compared, so 1.5 on a channel at 1 changes nothing. An equal
            // value returns early and leaves a sound's own volume alone: in a channel at 0.5, a
            // sound set to 0.2 keeps it when 0.5 comes again.
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            foreach (var data in _auds)
                data.Volume = value;
        }
    } = 1;

    public bool Mute
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var data in _auds)
                data.Mute = value;
        }
    }

    public AudioData? GetAudio(string key) => _auds.Find(data => data.Key == key);

    // ---- play: answers AudioData.Empty for what is refused or missing

    public AudioData Play(string key, bool loop = false) => Play(key, DefaultPlayMode, loop);

    public AudioData Play(string key, AudioPlayMode mode, bool loop = false) =>
        Play(
            new AudioPlayOptions
            {
                Key = key,
                PlayMode = mode,
                Loop = loop,
            }
        );

    /// <summary>
    /// Plays in Priority mode whatever DefaultPlayMode is; a lower number wins.
    /// </summary>
    public AudioData Play(string key, int priority, bool loop = false) =>
        Play(
            new AudioPlayOptions
            {
                Key = key,
                PlayMode = AudioPlayMode.Priority,
                Priority = priority,
                Loop = loop,
            }
        );

    /// <summary>`onComplete` gets the sound when its clip has come.</summary>
    public void Play(string key, Action<AudioData> onComplete, bool loop = false) =>
        Play(key, DefaultPlayMode, onComplete, loop);

    public void Play(string key, AudioPlayMode mode, Action<AudioData> onComplete, bool loop = false) =>
        Play(
            new AudioPlayOptions
            {
                Key = key,
                PlayMode = mode,
                Loop = loop,
            },
            onComplete
        );

    public AudioData Play(AudioPlayOptions options) => Fetch(options, null);

    /// <summary>
    /// With a refusal or a loader that isn't async, onComplete runs before this returns. With an
    /// async one it runs when the loader answers, and the sound it gets is already disposed if the
    /// clip was missing or Start refused it.
    /// </summary>
    public void Play(AudioPlayOptions options, Action<AudioData> onComplete) => Fetch(options, onComplete);

    public AudioData Play(AudioPreWarmData? preWarmData, bool loop = false) => Play(preWarmData, DefaultPlayMode, loop);

    public AudioData Play(AudioPreWarmData? preWarmData, AudioPlayMode mode, bool loop = false) =>
        Play(
            preWarmData,
            new AudioPlayOptions
            {
                Key = preWarmData?.Key!,
                PlayMode = mode,
                Loop = loop,
            }
        );

    public AudioData Play(AudioPreWarmData? preWarmData, int priority, bool loop = false) =>
        Play(
            preWarmData,
            new AudioPlayOptions
            {
                Key = preWarmData?.Key!,
                PlayMode = AudioPlayMode.Priority,
                Priority = priority,
                Loop = loop,
            }
        );

    /// <summary>The record needs the same key.</summary>
    public AudioData Play(AudioPreWarmData? preWarmData, AudioPlayOptions options) =>
        preWarmData?.Clip is { } clip
            ? Start(clip, options, preWarmData.CreateAudioData(this, options.Priority))
            : AudioData.Empty;

    /// <summary>The clip's name is the key.</summary>
    public AudioData Play(SoundClip clip, AudioPlayOptions options) => Start(clip, options with { Key = clip.Name });

    // ---- all sounds

    public void Pause(bool immediate = false)
    {
        foreach (var data in _auds)
            data.Pause(immediate);
        IsPaused = true;
    }

    public void UnPause()
    {
        foreach (var data in _auds)
            data.UnPause();
        IsPaused = false;
    }

    public void StopAll(bool force = false, bool callComplete = true)
    {
        foreach (var data in _auds)
            data.Stop(force, callComplete);
    }

    public void Purge()
    {
        // DisposeAudio removes from _auds, which would break a foreach, so the last one is taken
        // until none is left.
        while (_auds.Count > 0)
            DisposeAudio(_auds[^1]);
    }

    public void DisposeAudio(AudioData data)
    {
        _auds.Remove(data);
        if (CurrentAudio == data)
            CurrentAudio = null;
        // Must come before __DisposeData, which forgets Source. A sound marked to outlast its
        // scene is released without the pool.
        if (data.Source.Alive() is { } source)
            AudioMaster.Release(source, data.IsQualifiedForPooling ? _pool : null);
        data.__DisposeData();
    }

    public void UnloadResources(string name) => (AudioLoader as IAudioUnload)?.Unload(name);

    public void UnloadResources(IReadOnlyList<string> names) => (AudioLoader as IAudioUnload)?.Unload(names);

    public void UnloadAllResources() => (AudioLoader as IAudioUnload)?.UnloadAll();

    // ---- inside

    private static bool IsForMany(AudioPlayMode mode) =>
        mode is AudioPlayMode.Multiple or AudioPlayMode.MultipleIgnoreSameKey;

    private AudioData Fetch(AudioPlayOptions options, Action<AudioData>? onComplete)
    {
        if (!IsAbleToPlay(options))
            return Answer(AudioData.Empty);
        if (AudioLoader == null)
            throw new InvalidOperationException(
                $"The channel {ID} has no loader: make it after the start-up, or give it one."
            );
        if (!AudioLoader.IsAsyncLoader)
        {
            if (AudioLoader.Load(options.Key) is { } clip)
                return Answer(Start(clip, options));
            AudioMaster.ComplainAbout(options.Key);
            return Answer(AudioData.Empty);
        }
        // The caller gets this sound without a source and may dispose it while the clip loads; the
        // callback then doesn't start it, though onComplete still gets it.
        var data = new AudioData(options.Key, this, null, options.Priority);
        AudioLoader.Load(
            options.Key,
            clip =>
            {
                if (clip == null)
                    AudioMaster.ComplainAbout(options.Key);
                if (clip == null)
                    DisposeAudio(data);
                else if (!data.Disposed)
                    Start(clip, options, data);
                Answer(data);
            }
        );
        return data;

        AudioData Answer(AudioData result)
        {
            onComplete?.Invoke(result);
            return result;
        }
    }

    private AudioData Start(SoundClip clip, AudioPlayOptions options, AudioData? data = null)
    {
        // Asked a second time because the channel may have changed while the clip loaded.
        if (!IsAbleToPlay(options))
        {
            if (data != null)
                DisposeAudio(data);
            return AudioData.Empty;
        }
        // Also clears a current sound whose source is gone, which IsAbleToPlay counts as none.
        if (!IsForMany(options.PlayMode) && CurrentAudio != null)
            DisposeAudio(CurrentAudio);

        var source = data?.Source.Alive() ?? AudioMaster.GetAudioSource(_pool);
        (source.Clip, source.Loop, source.Volume, source.IsMuted) = (clip, options.Loop, Volume, Mute);
        if (options.SpatialSettings.SpatialBlend > 0)
            options.SpatialSettings.ApplyTo(source);
        data ??= new(options.Key, this, null, options.Priority);
        // Needs the clip set on the source: Load takes the length from it and gives it the key as
        // its name.
        data.Load(source);

        var monitor = source.Object.Get<AudioMonitor>()!;
        (monitor.Data, monitor.FadeOptions) = (data, options.FadeOptions);
        monitor.ReStart(options.Delay);
        monitor.UpdateImmediately();
        // A disposed sound has lost its Key, which the subtitles need, and adding it below would
        // leave a dead entry in _auds.
        if (data.Disposed)
            return data; // too short to hear

        if (ZanboCfg.App.DisplayAudioSubtitles())
            Subtitles.Instance.ShowAudioSubtitles(data.Key![(data.Key!.LastIndexOf('/') + 1)..].ToLowerInvariant());
        if (!IsForMany(options.PlayMode))
            CurrentAudio = data;
        _auds.Add(data);
        AudioMaster.Relate(data);
        return data;
    }

    private bool IsAbleToPlay(AudioPlayOptions options)
    {
        var current = CurrentAudio?.Source.Alive() == null ? null : CurrentAudio;
        // In Priority mode an equal number is refused: against a current 5, a 4 plays and a 5
        // doesn't. IgnoreFromSameKey lets another key replace the current sound. The two modes for
        // many look at _auds and not at CurrentAudio.
        return options.PlayMode switch
        {
            AudioPlayMode.IgnoreFromAny => current == null,
            AudioPlayMode.IgnoreFromSameKey => current?.Key != options.Key,
            AudioPlayMode.Interrupt => true,
            AudioPlayMode.Priority => current == null || options.Priority < current.Priority,
            AudioPlayMode.Multiple => HasRoomFor(options),
            AudioPlayMode.MultipleIgnoreSameKey => GetAudio(options.Key) == null,
            _ => false,
        };
    }

    /// <summary>
    /// Not a mere question: at the limit it may dispose the oldest sound of the key. Fetch and
    /// Start both ask, yet only one goes: with a limit of 3 and three playing, the first call
    /// leaves two and the second finds room.
    /// </summary>
    private bool HasRoomFor(AudioPlayOptions options)
    {
        // Zero or less means no limit.
        if (options.MaxNumAllowed <= 0 || _auds.Count(data => data.Key == options.Key) < options.MaxNumAllowed)
            return true;
        if (options.MaxNumPlayStrategy == AudioMaxNumPlayStrategy.PreventNewest)
            return false;
        DisposeAudio(GetAudio(options.Key)!);
        return true;
    }
}
