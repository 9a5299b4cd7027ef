namespace Kelvo.Zanbo;

/// <summary>Sits beside a sound's source: fades it, notices its end and tells.</summary>
public sealed class AudioMonitor : Component
{
    private const float NearlyOver = 0.05f; // seconds

    private SoundSource source = null!;
    private FadeMode mode;
    private float fadeTime, currentFadeTime, targetVolume, _lastTime;
    private Action? onFaded;
    private bool isPaused, dontCallComplete;

    private enum FadeMode { None, FadeIn, FadeOut }

    public AudioData? Data { get; set; }
    public AudioFadeOptions? FadeOptions { get; set; }

    public float Volume { get => source.Volume; set => source.Volume = Math.Clamp(value, 0, 1); }
    public bool Mute { get => source.IsMuted; set => source.IsMuted = value; }

    private float Left => source.Clip!.Length - source.Position;

    protected override void Created() => source = Object.Get<SoundSource>()!;

    public void Play(float delay = 0)
    {
        isPaused = false;
        source.Play(delay);
        FadeIn();
    }

    public void ReStart(float delay = 0) => Play(delay);

    public void Pause(bool immediate = false)
    {
        if (immediate) Rest();
        else FadeOut(Rest);

        void Rest()
        {
            isPaused = true;
            source.Pause();
        }
    }

    public void UnPause()
    {
        isPaused = false;
        source.Resume();
        FadeIn();
    }

    public void Stop(bool force = false, bool callComplete = true)
    {
        dontCallComplete = !callComplete;
        if (force) End();
        else FadeOut(End);

        void End()
        {
            isPaused = false;
            source.Stop();
        }
    }

    public void MarkAsCrossSceneAudio() => Object.KeepAcrossScenes();

    /// <summary>Nothing of the last sound is left for the next one.</summary>
    internal void Clear() => (Data, FadeOptions, mode, _lastTime, isPaused, dontCallComplete) = (null, null, FadeMode.None, 0, false, false);

    /// <summary>Also once right after the start.</summary>
    internal void UpdateImmediately() => Update();

    protected override void Update()
    {
        if (Data == null) return;
        bool endsByItself = !source.Loop && source.IsPlaying;
        if (endsByItself && FadeOptions is { FadeOutTime: > 0 } fade && mode != FadeMode.FadeOut && fade.FadeOutTime >= Left) FadeOut(null);
        StepFade();
        if (source.IsPlaying && source.Position > 0) _lastTime = source.Position;
        if (Data.AudioJustReset)
        {
            Data.AudioJustReset = false;
            if (source.IsPlaying && _lastTime > 0) GoOn();
            return;
        }
        if ((endsByItself && Left < NearlyOver) || (!source.IsPlaying && !isPaused)) OnAudioComplete();
    }

    protected override void Destroyed()
    {
        if (Data == null) return;
        Data.IsQualifiedForPooling = false;
        Data.DisposeAudio();
    }

    private void GoOn()
    {
        source.Play();
        source.Position = _lastTime;
    }

    private void OnAudioComplete()
    {
        if (Data is not { Disposed: false } data) return;
        try { if (!dontCallComplete) data.RaiseComplete(); }
        finally { if (data.AutoDispose) data.DisposeAudio(); } // also after a listener's error, or it would hear the end in each frame
    }

    private void FadeIn()
    {
        if (FadeOptions == null) return;
        if (FadeOptions.FadeInTime > 0) Begin(FadeMode.FadeIn, FadeOptions.FadeInTime, FadeOptions.FadeInVolume, null);
        else source.Volume = FadeOptions.FadeInVolume;
    }

    private void FadeOut(Action? then)
    {
        if (FadeOptions is { FadeOutTime: > 0 }) Begin(FadeMode.FadeOut, FadeOptions.FadeOutTime, source.Volume, then);
        else then?.Invoke();
    }

    private void Begin(FadeMode fade, float seconds, float volume, Action? then) =>
        (mode, fadeTime, currentFadeTime, targetVolume, onFaded) = (fade, seconds, 0, volume, then);

    private void StepFade()
    {
        if (mode == FadeMode.None) return;
        currentFadeTime += Time.Delta;
        float t = Math.Min(currentFadeTime / fadeTime, 1);
        source.Volume = targetVolume * (mode == FadeMode.FadeIn ? FadeOptions!.FadeInOption.At(t) : 1 - FadeOptions!.FadeOutOption.At(t));
        if (t < 1) return;
        mode = FadeMode.None;
        onFaded?.Invoke();
    }
}
