namespace Kelvo.Zanbo;

/// <summary>
/// One piece of music after the other, with a cross-fade. The last but one waits, in case it is wanted again. The game's own
/// music comes from its sound wrapper.
/// </summary>
[ScriptExecutionOrder(-100)]
[Obsolete("不支持合包功能，未来不会再改进此类，请谨慎使用")]
public sealed class BGMPlayer : LazyMonoSingleton<BGMPlayer>
{
    private const float ALMOST_ZERO = 1e-4f; // seconds of a fade, and a volume that nobody hears

    private static readonly PerGame<bool> firstTimePlayBGM = new(() => true);

    private readonly AudioData?[] bgms = new AudioData?[2]; // the current piece, the one before
    private AudioChannel? ch;
    private float fadeTime = ALMOST_ZERO,
        currentFadeTime; // what is left of it
    private bool isStopping;
    private float stoppingVolume; // from there it dies away

    public IAudioLoader? AudioLoader { get; set; }
    public AudioChannel? Channel => ch;
    public bool IsPlaying => bgms[0] is { IsPlaying: true };
    public string? CurrentBGMKey => bgms[0]?.Key;

    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            ApplyVolumes();
        }
    } = 1;

    public void Play(string key, float fadeInTime = 1)
    {
        if (firstTimePlayBGM.Value && fadeInTime == 1)
            fadeInTime = 0; // the first music is there at once
        firstTimePlayBGM.Value = false;
        ch ??= AudioMaster.Create("general.bgmplayer", AudioLoader, AudioPlayMode.Multiple);
        DropWhatIsGone();
        if (CurrentBGMKey == key)
        {
            if (!IsPlaying)
            {
                bgms[0]!.Play();
                fadeInTime = 0;
            }
        }
        else if (bgms[1]?.Key == key)
        {
            Array.Reverse(bgms);
            if (!IsPlaying)
                bgms[0]!.ReStart();
        }
        else
            Push(ch.Play(key, loop: true));
        Fade(fadeInTime, stops: false);
    }

    /// <summary>The current piece goes on.</summary>
    public void Play(float fadeInTime)
    {
        if (!IsPlaying)
            bgms[0]?.Play();
        Fade(fadeInTime, stops: false);
    }

    public void Stop(float fadeOutTime = 1)
    {
        stoppingVolume = bgms[0]?.Volume ?? stoppingVolume;
        Fade(fadeOutTime, stops: true);
    }

    protected override void OnAwake()
    {
        ch = AudioMaster.Create("zanbo.bgmplayer", defaultPlayMode: AudioPlayMode.Multiple);
        Object.KeepAcrossScenes();
    }

    protected override void OnDestroying()
    {
        if (ch != null)
            AudioMaster.Destroy(ch);
    }

    protected override void Update()
    {
        if (currentFadeTime <= 0)
            return;
        currentFadeTime = Math.Max(currentFadeTime - Time.Delta, 0);
        ApplyVolumes();
    }

    private void DropWhatIsGone()
    {
        for (int i = 0; i < bgms.Length; i++)
            if (bgms[i] is { IsLoaded: false } gone)
            {
                gone.DisposeAudio();
                bgms[i] = null;
            }
    }

    private void Push(AudioData data)
    {
        if (data.IsLoaded)
        {
            data.MarkAsCrossSceneAudio();
            data.AutoDispose = false;
        }
        bgms[1]?.DisposeAudio();
        (bgms[0], bgms[1]) = (data, bgms[0]);
    }

    private void Fade(float seconds, bool stops)
    {
        isStopping = stops;
        (fadeTime, currentFadeTime) = (Math.Max(seconds, ALMOST_ZERO), Math.Max(seconds, 0));
        ApplyVolumes(); // at once: not even for a frame a rising piece is loud
    }

    private void ApplyVolumes()
    {
        float f = (fadeTime - currentFadeTime) / fadeTime;
        if (isStopping)
        {
            DieAway(bgms[0], stoppingVolume * (1 - f));
            DieAway(bgms[1], stoppingVolume * (1 - f));
            return;
        }
        if (bgms[0] is { IsPlaying: true } current)
            current.Volume = Volume * f;
        DieAway(bgms[1], Volume * (1 - f));
    }

    private void DieAway(AudioData? data, float volume)
    {
        if (data is not { IsPlaying: true })
            return;
        data.Volume = volume;
        if (data.Volume < ALMOST_ZERO && Volume > 0)
            data.Stop();
    }
}
