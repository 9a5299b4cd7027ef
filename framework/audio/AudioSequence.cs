/*
 * Fetches the clips for a list of play options in the first frame, waits until none is loading,
 * then plays them in turn: each sound's Complete event calls PlayNext. playOptions and
 * preWarmDataList run in parallel by index, so SetData has to come before the first frame.
 * nextIndex is the one to play after the current sound, and StopSequence works by moving it.
 */
namespace Kelvo.Zanbo;

/// <summary>Plays sounds one after the other, once all of them are there.</summary>
public sealed class AudioSequence : Component
{
    private AudioChannel channel = null!;
    private List<AudioPlayOptions> playOptions = [];
    private List<AudioPreWarmData> preWarmDataList = [];
    private int nextIndex;

    public enum StopStrategy
    {
        Normal = 0, // the current sound dies away
        StopImmeditate = 1,
        PlayLastSound = 2, // it breaks off, and the last one follows
    }

    public AudioData? CurrentAudio { get; private set; }
    public bool AutoDispose { get; set; } // after the last one
    public bool Disposed { get; private set; }

    /// <summary>
    /// Null before the first sound, after the current one's disposal and once the sequence is
    /// disposed, so calls through Ask do nothing then.
    /// </summary>
    private AudioData? Living => Disposed || CurrentAudio is { Disposed: true } ? null : CurrentAudio;
    private bool IsLoading => preWarmDataList.Exists(static data => data.IsLoading);

    public void SetData(AudioChannel channel, List<AudioPlayOptions> playOptions)
    {
        if (!Disposed)
            (this.channel, this.playOptions) = (channel, playOptions);
    }

    protected override void FirstFrame() => Run(Start());

    private Routine Start()
    {
        preWarmDataList = playOptions.ConvertAll(item => AudioMaster.LoadAudio(item.Key, channel.AudioLoader));
        while (IsLoading)
            yield return null;
        PlayNext();
    }

    // ---- the current sound

    public AudioSequence PauseCurrent(bool immediate = false) => Ask(data => data.Pause(immediate));

    public AudioSequence UnPauseCurrent() => Ask(data => data.UnPause());

    public AudioSequence RestartCurrent(float delay = 0) => Ask(data => data.ReStart(delay));

    public AudioSequence PlayCurrent(float delay = 0) => Ask(data => data.Play(delay));

    /// <summary>The next one follows.</summary>
    public AudioSequence StopCurrent(bool force = false) => Ask(data => data.Stop(force));

    // ---- all of them

    /// <summary>Not while they are still being fetched.</summary>
    public AudioSequence RestartSequence()
    {
        // The list is empty until Start has run, and IsLoading is false then, so the count is
        // checked too.
        if (Disposed || IsLoading || preWarmDataList.Count == 0)
            return this;
        Living?.DisposeAudio();
        nextIndex = 0;
        PlayNext();
        return this;
    }

    public AudioSequence StopSequence(StopStrategy strategy = StopStrategy.Normal)
    {
        if (Disposed)
            return this;
        // With five sounds and the second playing, nextIndex is 2: PlayLastSound moves it to 4,
        // and the end of the current sound starts the last. The other strategies move it to 5, so
        // nothing follows. When the last one is already playing, PlayLastSound acts like Normal.
        bool lastPending = strategy == StopStrategy.PlayLastSound && nextIndex < playOptions.Count;
        nextIndex = playOptions.Count - (lastPending ? 1 : 0);
        return StopCurrent(force: lastPending || strategy == StopStrategy.StopImmeditate);
    }

    public void Dispose()
    {
        if (Disposed)
            return;
        // Comes before Disposed is set, since Living is null from then on.
        Living?.DisposeAudio();
        Disposed = true;
        foreach (var data in preWarmDataList)
            data.Unload();
        Object.Destroy();
    }

    private void PlayNext()
    {
        while (!Disposed && nextIndex < playOptions.Count)
        {
            var (options, data) = (playOptions[nextIndex], preWarmDataList[nextIndex]);
            nextIndex++;
            if (data.IsEmpty)
            {
                ULog.Error("无法加载及播放:", options.Key);
                continue;
            }
            // Multiple lets the sound start beside whatever the channel still plays; `with` makes
            // a copy, so the stored options stay as they are.
            CurrentAudio = channel.Play(data, options with { PlayMode = AudioPlayMode.Multiple });
            if (CurrentAudio.Disposed)
                continue; // too short to hear
            if (!CurrentAudio.IsEmpty)
                CurrentAudio.Complete += PlayNext;
            return;
        }
        if (AutoDispose)
            Dispose();
    }

    private AudioSequence Ask(Action<AudioData> action)
    {
        if (Living is { } data)
            action(data);
        return this;
    }
}
