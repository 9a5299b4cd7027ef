namespace Kelvo.Zanbo;

/// <summary>A sound that a channel plays. Once it is over, or where it never began, all it is asked to do is ignored.</summary>
public sealed class AudioData
{
    private static readonly PerGame<AudioData> empty = new(() => new(null, null, null, 0));

    private AudioMonitor? _monitor;

    public AudioData(string? key, AudioChannel? channel, SoundSource? source, int priority)
    {
        (Key, Channel, Priority) = (key, channel, priority);
        if (source != null)
            Load(source);
    }

    /// <summary>What a refused play answers.</summary>
    public static AudioData Empty => empty.Value;

    /// <summary>It has played to its end, or was stopped.</summary>
    public event Action? Complete;

    public string? Key { get; private set; }
    public AudioChannel? Channel { get; private set; }
    public SoundSource? Source { get; private set; }
    public float Length { get; private set; }
    public int Priority { get; }
    public bool Disposed { get; private set; }
    public bool IsQualifiedForPooling { get; internal set; } = true; // its object may play another sound
    internal bool AudioJustReset { get; set; } // the sound device has changed

    /// <summary>Else a completed sound stays in its channel, to be started again.</summary>
    public bool AutoDispose { get; set; } = true;

    public bool IsEmpty => string.IsNullOrEmpty(Key);
    public bool IsLoaded => !Disposed && !IsEmpty && Source.Alive()?.Clip != null;
    public bool IsPlaying => IsLoaded && Source!.IsPlaying;

    public bool IsLoop
    {
        get => IsLoaded && Source!.Loop;
        set
        {
            if (IsLoaded)
                Source!.Loop = value;
        }
    }

    /// <summary>-1 without a sound.</summary>
    public float Volume
    {
        get => IsLoaded ? _monitor!.Volume : -1;
        set
        {
            if (IsLoaded)
                _monitor!.Volume = value;
        }
    }

    public bool Mute
    {
        get => IsLoaded && _monitor!.Mute;
        set
        {
            if (IsLoaded)
                _monitor!.Mute = value;
        }
    }

    public AudioData Play(float delay = 0) => Ask(monitor => monitor.Play(delay));

    public AudioData ReStart(float delay = 0) => Ask(monitor => monitor.ReStart(delay));

    public AudioData Pause(bool immediate = false) => Ask(monitor => monitor.Pause(immediate));

    public AudioData UnPause() => Ask(monitor => monitor.UnPause());

    /// <summary>Fades out first, unless `force`.</summary>
    public AudioData Stop(bool force = false, bool callComplete = true) =>
        Ask(monitor => monitor.Stop(force, callComplete));

    /// <summary>Goes on when the scene changes.</summary>
    public AudioData MarkAsCrossSceneAudio() =>
        Ask(monitor =>
        {
            monitor.MarkAsCrossSceneAudio();
            IsQualifiedForPooling = false;
        });

    public WaitForAudioLoaded WaitUntilLoad() => new(this);

    public WaitForAudioComplete WaitForComplete() => new(this);

    public void DisposeAudio() => Channel?.DisposeAudio(this);

    internal void Load(SoundSource source)
    {
        Source = source;
        _monitor = source.Object.Get<AudioMonitor>();
        if (source.Clip == null)
            return;
        source.Clip.Name = Key!;
        Length = source.Clip.Length;
    }

    internal void RaiseComplete() => Complete?.Invoke();

    internal void __DisposeData()
    {
        (Key, Channel, Source, Length, Complete, Disposed) = (null, null, null, 0, null, true);
    }

    private AudioData Ask(Action<AudioMonitor> action)
    {
        if (IsLoaded)
            action(_monitor!);
        return this;
    }
}
