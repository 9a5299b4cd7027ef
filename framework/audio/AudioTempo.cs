namespace Kelvo.Zanbo;

/// <summary>Tells the beats or bars of a sound as it plays.</summary>
public sealed class AudioTempo : Component
{
    // seconds
    private const float Lateness = 0.06f; // between what is played and what is heard
    private const float Before = 0.01f; // the beat that was sought is still told

    private float _triggerTime = 1; // from one to the next
    private float _lastTime; // of the last one told
    private int _meterType; // beats in a bar

    /// <summary>With its number; the first is 0.</summary>
    public event Action<int>? OnTempo;

    public enum TriggerMode
    {
        EveryBeat = 0,
        EveryBar = 1,
    }

    public AudioData? CurrentData { get; private set; }
    public bool Disposed { get; private set; }

    private AudioData? Loaded => !Disposed && CurrentData is { IsLoaded: true } data ? data : null;

    internal static void Check(float bpm, int meterType)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(bpm);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(meterType);
    }

    /// <summary>`bpm`: beats a minute.</summary>
    public void SetData(AudioData ad, float bpm, int meterType, TriggerMode triggerMode)
    {
        Check(bpm, meterType);
        if (Disposed)
            return;
        (CurrentData, _meterType) = (ad, meterType);
        _triggerTime = 60 / bpm * (triggerMode == TriggerMode.EveryBar ? meterType : 1);
        SyncTempo();
    }

    protected override void FirstFrame() => Listen();

    protected override void Update() => Listen();

    /// <summary>Counts on from a time of the sound; -1: from now.</summary>
    public AudioTempo SyncTempo(float time = -1)
    {
        if (Loaded is { } data)
            _lastTime = _triggerTime * (Count(time == -1 ? data.Source!.Position : time) - 1);
        return this;
    }

    /// <summary>On to a beat or bar.</summary>
    public AudioTempo GoTo(int num, TriggerMode mode)
    {
        if (Loaded is not { } data)
            return this;
        float target = _triggerTime * num * (mode == TriggerMode.EveryBar ? _meterType : 1);
        data.Source!.Position = target - Before;
        return SyncTempo(target);
    }

    public AudioTempo Pause(bool immediate = false)
    {
        Loaded?.Pause(immediate);
        return this;
    }

    public AudioTempo UnPause()
    {
        Loaded?.UnPause();
        return SyncTempo();
    }

    public AudioTempo Restart(float delay = 0)
    {
        Loaded?.ReStart(delay);
        return SyncTempo();
    }

    public AudioTempo Play(float delay = 0)
    {
        Loaded?.Play(delay);
        return SyncTempo();
    }

    public AudioTempo Stop(bool force = false)
    {
        Loaded?.Stop(force);
        return this;
    }

    public void Dispose()
    {
        if (Disposed)
            return;
        Disposed = true;
        CurrentData?.DisposeAudio();
        Object.Destroy();
    }

    private void Listen()
    {
        if (CurrentData is null or { Disposed: true } or { IsEmpty: true })
        {
            Dispose();
            return;
        }
        if (Loaded is not { IsPlaying: true } data)
            return;
        float t = data.Source!.Position - Lateness;
        if (t < _lastTime)
            SyncTempo(); // it has begun anew
        if (t - _lastTime < _triggerTime)
            return;
        _lastTime = _triggerTime * Count(t);
        OnTempo?.Invoke(Count(t));
    }

    private int Count(float time) => (int)(time / _triggerTime);
}
