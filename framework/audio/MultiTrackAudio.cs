/*
 * Plays several tracks at once through one channel and moves the loudness between them. SetData
 * must come before the first frame, when Start loads the clips, waits for them and creates the
 * tracks; until then IsReady is false and calls such as SwitchTrack or Pause do nothing. After
 * that Update drives StepFade, which sets the volumes from playState, currentTrackIndex and the
 * time of the fade. Pause and Stop leave their real action in fadeComplete, and Complete runs it
 * when the fade is over.
 */
namespace Kelvo.Zanbo;

public sealed class MultiTrackAudioOptions
{
    public float targetVolume { get; set; } = 1; // of the track that is heard
    public int initTrackIndex { get; set; }
    public float fadeDuration { get; set; } = 1; // seconds; 0: at once
    public Ease fadeOption { get; set; } = Ease.Linear;
}

/// <summary>
/// Several tracks of one piece of music that play in step. One of them is heard; another one takes over by a cross-fade. While
/// one rises it never falls, and the other way round.
/// </summary>
public sealed class MultiTrackAudio : Component
{
    private AudioChannel channel = null!;
    private List<AudioPlayOptions> playOptionsList = [];
    private AudioPreWarmData[] prewarmDataList = [];
    private AudioData[] tracks = [];
    private MultiTrackAudioOptions options = new();
    private Action? fadeComplete;
    private float currentFadeTime;
    private bool isFading;
    private int currentTrackIndex;
    private PlayState playState;

    public enum PlayState
    {
        NotPlaying = 0,
        Playing = 1,
        Stopping = 2, // and stopped
    }

    public bool Disposed { get; private set; }

    public bool Mute
    {
        get => tracks is [var first, ..] && first.Mute;
        set => Each(track => track.Mute = value);
    }

    /// <summary>Of the track that is heard.</summary>
    public float Volume
    {
        get => Heard?.Volume ?? 0;
        set
        {
            // Kept in any state: a running fade reads it at its next step, and while the tracks
            // are stopping or stopped it waits for the next rise.
            options.targetVolume = value;
            if (!isFading && playState == PlayState.Playing)
                Heard?.Volume = value;
        }
    }

    private bool IsReady => !Disposed && tracks.Length > 0;
    /// <summary>
    /// Null for an index outside the tracks, a negative one too, so SwitchTrack needs no check of
    /// the range.
    /// </summary>
    private AudioData? Heard => tracks.ElementAtOrDefault(currentTrackIndex);

    public void SetData(
        AudioChannel channel,
        List<AudioPlayOptions> playOptionsList,
        MultiTrackAudioOptions? options = null
    )
    {
        // The entries are replaced in the caller's own list, which is kept and read again once
        // loading is over.
        for (int i = 0; i < playOptionsList.Count; i++)
            playOptionsList[i] = playOptionsList[i] with { FadeOptions = null }; // the fades are ours
        (this.channel, this.playOptionsList, this.options) = (channel, playOptionsList, options ?? new());
    }

    protected override void FirstFrame() => Run(Start());

    private Routine Start()
    {
        prewarmDataList = [.. playOptionsList.Select(item => AudioMaster.LoadAudio(item.Key, channel.AudioLoader))];
        while (Array.Exists(prewarmDataList, static data => data.IsLoading))
            yield return null;
        // Dispose may have come while the clips were loading; it found no tracks to clean up, so
        // none may be created now.
        if (Disposed)
            yield break;
        tracks = [.. playOptionsList.Zip(prewarmDataList, Roll)];
        playState = PlayState.Playing;
        SwitchTrack(options.initTrackIndex);
    }

    private AudioData Roll(AudioPlayOptions item, AudioPreWarmData data)
    {
        var track = channel.Play(data, item with { PlayMode = AudioPlayMode.Multiple });
        // From this silence the first SwitchTrack raises the heard track, while the Math.Min in
        // StepFade holds the others at 0.
        if (track.IsLoaded)
            (track.Volume, track.AutoDispose) = (0, false);
        return track;
    }

    protected override void Update() => StepFade(Time.Delta);

    /// <summary>An index without a track lets all die away.</summary>
    public MultiTrackAudio SwitchTrack(int trackIndex)
    {
        if (!IsReady)
            return this;
        // Only the time starts anew, not the volumes. While stopping, a switch just changes who
        // will be heard later: the fall goes on from the present volumes, and the waiting action
        // comes at the end of the new fade.
        currentTrackIndex = trackIndex;
        BeginFade();
        return this;
    }

    /// <summary>Takes all tracks to the place of the one that is heard.</summary>
    public MultiTrackAudio SyncTracks()
    {
        if (!IsReady || Heard is not { IsLoaded: true } heard)
            return this;
        float place = heard.Source!.Position;
        Each(track =>
        {
            track.Play();
            track.Source.Alive()?.Position = place; // a sound starts at its beginning
        });
        return this;
    }

    public MultiTrackAudio Pause(bool immediate = false) =>
        End(() => Each(static track => track.Pause(immediate: true)), immediate, playState == PlayState.Playing);

    public MultiTrackAudio Stop(bool force = false) =>
        End(() => Each(static track => track.Stop(force: true)), force, isWanted: true);

    public MultiTrackAudio UnPause() => GoOn(static track => track.UnPause());

    public MultiTrackAudio Play(float delay = 0) => GoOn(track => track.Play(delay));

    public MultiTrackAudio Restart(float delay = 0)
    {
        if (!IsReady)
            return this;
        fadeComplete = null;
        if (playState == PlayState.Playing)
        {
            Each(track => track.ReStart(delay));
            return this;
        }
        Each(static track => track.Source.Alive()?.Position = 0);
        return Play(delay);
    }

    public void Dispose()
    {
        if (Disposed)
            return;
        (fadeComplete, Disposed) = (null, true);
        if (tracks.Length == 0)
            return;
        Each(static track => track.DisposeAudio());
        Object.Destroy();
    }

    // ---- inside

    /// <summary>All die away, then `then`. Not wanted now: it waits for the end of the next fade.</summary>
    private MultiTrackAudio End(Action then, bool immediate, bool isWanted)
    {
        if (!IsReady)
            return this;
        // Set even if not wanted now: a Pause during the fade of a Stop takes the place of the
        // stop, and the running fade ends in it.
        fadeComplete = then;
        if (!isWanted)
            return this;
        playState = PlayState.Stopping;
        if (immediate)
            Complete();
        else
            BeginFade();
        return this;
    }

    private MultiTrackAudio GoOn(Action<AudioData> action)
    {
        if (!IsReady || playState == PlayState.Playing)
            return this;
        // The state has to be set before BeginFade: a fade of 0 seconds runs through at once
        // there, and in any other state it would lower the heard track as well.
        Each(action);
        (playState, fadeComplete) = (PlayState.Playing, null);
        BeginFade();
        StepFade(Time.Delta);
        return this;
    }

    private void Each(Action<AudioData> action)
    {
        foreach (var track in tracks)
            action(track);
    }

    private void BeginFade()
    {
        (isFading, currentFadeTime) = (true, 0);
        if (options.fadeDuration <= 0)
            StepFade(0);
    }

    private void StepFade(float seconds)
    {
        if (!isFading || !IsReady)
            return;
        currentFadeTime += seconds;
        // Target 0.8, 2 seconds, linear: after 0.5 seconds p is 0.25 and a is 0.2, so the heard
        // track has at least 0.2 and the others at most 0.6. A track at 0.5 that is chosen in
        // mid-fade stays there until a passes it at 1.25 seconds.
        float p = options.fadeDuration > 0 ? Math.Min(currentFadeTime / options.fadeDuration, 1) : 1,
            target = options.targetVolume,
            a = options.fadeOption.At(p) * target;
        // Unless playState is Playing, no index is the heard one and all tracks fall.
        for (int i = 0; i < tracks.Length; i++)
            if (playState == PlayState.Playing && i == currentTrackIndex)
                tracks[i].Volume = Math.Min(Math.Max(tracks[i].Volume, a), target);
            else
                tracks[i].Volume = Math.Min(tracks[i].Volume, target - a);
        isFading = p < 1;
        if (!isFading)
            Complete();
    }

    private void Complete()
    {
        var action = fadeComplete;
        fadeComplete = null;
        action?.Invoke();
    }
}
