/*
 * Drives one SoundSource frame by frame: Play, Pause and Stop act on the source or prepare a fade,
 * and Update steps the fade, remembers the position and finds out that the sound is over. Stop
 * itself tells nobody; Update sees a source that neither plays nor is paused and calls
 * OnAudioComplete, so isPaused has to be true while a silent source is still wanted. Without Data,
 * Update does nothing. One FadeData serves all fades, and a new fade replaces the running one
 * together with its callback.
 */
namespace Kelvo.Zanbo;

/// <summary>Sits beside a sound's source: fades it, notices its end and tells.</summary>
public sealed class AudioMonitor : Component
{
    private const float NearlyOver = 0.05f; // seconds

    private SoundSource _aud = null!;
    private FadeData? _fadeData; // made for the first fade, then used again
    private bool isPaused,
        _dontCallComplete;
    private float _lastTime;

    private enum FadeMode
    {
        None,
        FadeIn,
        FadeOut,
    }

    private sealed class FadeData
    {
        public FadeMode currentMode;
        public float fadeTime,
            currentFadeTime;
        public float targetVolume; // the loud end
        public Ease currentFadeOption;
        public Action? onComplete;
    }

    public AudioData? Data { get; set; }
    public AudioFadeOptions? FadeOptions { get; set; }

    public float Volume
    {
        get => _aud.Volume;
        set => _aud.Volume = Math.Clamp(value, 0, 1);
    }
    public bool Mute
    {
        get => _aud.IsMuted;
        set => _aud.IsMuted = value;
    }

    private float Left => _aud.Clip!.Length - _aud.Position;

    protected override void Created() => _aud = Object.Get<SoundSource>()!;

    /// <summary>A paused sound goes on where it was.</summary>
    public AudioMonitor Play(float delay = 0)
    {
        if (isPaused && delay <= 0)
            _aud.Resume();
        else
            _aud.Play(delay);
        isPaused = false;
        InitFadeIn();
        return this;
    }

    /// <summary>From its beginning.</summary>
    public AudioMonitor ReStart(float delay = 0)
    {
        isPaused = false;
        return Play(delay);
    }

    public AudioMonitor Pause(bool immediate = false)
    {
        if (immediate)
            Rest();
        else
            InitFadeOut(Rest);
        return this;

        void Rest()
        {
            isPaused = true;
            _aud.Pause();
        }
    }

    public AudioMonitor UnPause()
    {
        isPaused = false;
        _aud.Resume();
        InitFadeIn();
        return this;
    }

    public AudioMonitor Stop(bool force = false, bool callComplete = true)
    {
        // Read later, in OnAudioComplete, as the end is noticed only by Update.
        _dontCallComplete = !callComplete;
        if (force)
            End();
        else
            InitFadeOut(End);
        return this;

        void End()
        {
            // A paused sound that is stopped would otherwise still count as paused, and its end
            // would go unnoticed.
            isPaused = false;
            _aud.Stop();
        }
    }

    public AudioMonitor MarkAsCrossSceneAudio()
    {
        Object.KeepAcrossScenes();
        return this;
    }

    /// <summary>Nothing of the last sound is left for the next one.</summary>
    internal void Clear()
    {
        (Data, FadeOptions, _lastTime, isPaused, _dontCallComplete) = (null, null, 0, false, false);
        _fadeData?.currentMode = FadeMode.None;
    }

    /// <summary>Also once right after the start.</summary>
    public AudioMonitor UpdateImmediately()
    {
        // Takes the first fade step now, so a fade-in isn't heard at the old volume until the next
        // frame.
        Update();
        return this;
    }

    protected override void Update()
    {
        if (Data == null)
            return;
        bool endsByItself = !_aud.Loop && _aud.IsPlaying;
        // The sound's own fade-out starts once the time left fits into it: with 2 seconds of fade,
        // a 10 second clip begins to fade at 8. A fade-out already running for Pause or Stop is
        // left alone, or its callback would be lost.
        if (
            endsByItself
            && FadeOptions is { FadeOutTime: > 0 } fade
            && _fadeData is not { currentMode: FadeMode.FadeOut }
            && fade.FadeOutTime >= Left
        )
            InitFadeOut(null);
        StepFade();
        // Position 0 is not kept, so a source set back to its start can't wipe out the place GoOn
        // returns to.
        if (_aud.IsPlaying && _aud.Position > 0)
            _lastTime = _aud.Position;
        if (Data.AudioJustReset)
        {
            Data.AudioJustReset = false;
            if (_aud.IsPlaying || isPaused)
                GoOn();
            return;
        }
        // A clip that doesn't loop counts as over within its last 0.05 seconds; the second half
        // catches stopped sources, looping ones too.
        if ((endsByItself && Left < NearlyOver) || (!_aud.IsPlaying && !isPaused))
            OnAudioComplete();
    }

    protected override void Destroyed()
    {
        if (Data == null)
            return;
        Data.IsQualifiedForPooling = false;
        Data.DisposeAudio();
    }

    private void GoOn()
    {
        isPaused = false;
        _aud.Play();
        _aud.Position = _lastTime;
    }

    private void OnAudioComplete()
    {
        if (Data is not { Disposed: false } data)
            return;
        try
        {
            if (!_dontCallComplete)
                data.RaiseComplete();
        }
        finally // also after a listener's error, or it would hear the end in each frame
        {
            // A listener may have disposed the sound or given this monitor another one, so only
            // the same Data is let go.
            if (Data == data && data.AutoDispose)
            {
                data.DisposeAudio();
                Data = null;
            }
        }
    }

    private void InitFadeIn()
    {
        _fadeData?.currentMode = FadeMode.None; // who is called back while dying away doesn't fall silent after all
        if (FadeOptions == null)
            return;
        if (FadeOptions.FadeInTime > 0)
            Begin(FadeMode.FadeIn, FadeOptions.FadeInTime, FadeOptions.FadeInOption, FadeOptions.FadeInVolume);
        else
            _aud.Volume = FadeOptions.FadeInVolume;
    }

    private void InitFadeOut(Action? then)
    {
        // Fades from the present volume, so a fade-out that cuts into a fade-in doesn't jump up
        // first. Without a fade-out time `then` runs at once.
        if (FadeOptions is { FadeOutTime: > 0 })
            Begin(FadeMode.FadeOut, FadeOptions.FadeOutTime, FadeOptions.FadeOutOption, Volume, then);
        else
            then?.Invoke();
    }

    private void Begin(FadeMode mode, float seconds, Ease shape, float volume, Action? then = null)
    {
        var fade = _fadeData ??= new();
        (fade.currentMode, fade.fadeTime, fade.currentFadeTime) = (mode, seconds, 0);
        (fade.targetVolume, fade.currentFadeOption, fade.onComplete) = (volume, shape, then);
    }

    private void StepFade()
    {
        if (_fadeData is not { currentMode: not FadeMode.None } fade)
            return;
        fade.currentFadeTime += Time.Delta;
        float t = Math.Min(fade.currentFadeTime / fade.fadeTime, 1),
            done = fade.currentFadeOption.At(t);
        // A linear fade-out of 2 seconds from 0.8 has t = 0.25 after half a second, so the volume
        // is 0.8 * 0.75 = 0.6. The Volume setter clamps an ease that overshoots.
        Volume = fade.targetVolume * (fade.currentMode == FadeMode.FadeIn ? done : 1 - done);
        if (t < 1)
            return;
        // Reset before the callback, so a fade begun in there isn't ended here.
        fade.currentMode = FadeMode.None;
        fade.onComplete?.Invoke();
    }
}
