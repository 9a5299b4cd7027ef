using Kelvo.Zanbo;
using Kitchen;

namespace Tarnix;

/// <summary>`Normal`: a line that is being spoken isn't cut short; `Multiple`: beside all others; `Restart`: instead.</summary>
public enum AudioPlayMode { Normal, Multiple, Restart }

/// <summary>Plays "audio/sfx/..." and "audio/voice/$/..." for the whole game. Keys without a sound are silent.</summary>
public sealed class AudioManager : KSingleton<AudioManager>
{
    private SoundSource defaultAud = null!;

    private static AudioManager au => Instance.Alive() ?? SceneObject.Create("[Audio Manager]").Add<AudioManager>();

    public static void Play(string key, bool loop = false, float delay = -1) => Play(key, AudioPlayMode.Normal, loop, delay);
    public static void Play(string key, AudioPlayMode mode, bool loop = false, float delay = -1) => au.PlayAudio(key, mode, loop, delay);
    public static void Stop(string key, bool stopAllWithSameKey = true) => au.StopAudio(key, stopAllWithSameKey);
    public static void StopAll() => au.StopAllAudio();

    public static SoundClip? GetAudioClip(string key)
    {
        string name = key[(key.LastIndexOf('/') + 1)..];
        string? bundle = key.StartsWith("audio/voice") ? "voice" : key.StartsWith("audio/sfx") ? "sfx" : null;
        return bundle == null ? null : AudioMaster.DefaultAudioLoader?.Load($"am://kitchen/{bundle}/{name}");
    }

    protected override void Created()
    {
        base.Created();
        Object.KeepAcrossScenes();
        defaultAud = Object.Add<SoundSource>();
    }

    private void PlayAudio(string key, AudioPlayMode mode, bool loop, float delay)
    {
        if (GetAudioClip(key) is not { } clip) return;
        var source = defaultAud;
        if (mode == AudioPlayMode.Multiple)
        {
            var sound = SceneObject.Create(key, Object);
            source = sound.Add<SoundSource>();
            sound.Add(new AudioControl { autoDestroy = true });
        }
        else if (source.IsPlaying && source.Position > 0 && mode == AudioPlayMode.Normal) return;
        source.Clip = clip;
        source.Loop = loop;
        source.Play(Math.Max(delay, 0));
    }

    private void StopAudio(string key, bool stopAllWithSameKey)
    {
        if (defaultAud is { Clip: { } clip, IsPlaying: true } && key.Contains(clip.Name)) defaultAud.Stop();
        for (int i = Object.Children.Count - 1; i >= 0; i--)
        {
            if (Object.Children[i].Name != key) continue;
            Object.Children[i].DestroyNow();
            if (!stopAllWithSameKey) return;
        }
    }

    private void StopAllAudio()
    {
        defaultAud.Stop();
        while (Object.Children is [.., var last]) last.DestroyNow();
    }
}

/// <summary>Watches one sound to its end.</summary>
public sealed class AudioControl : Component
{
    public bool autoDestroy { get; set; }
    public event EventHandler? OnComplete;

    private SoundSource aud = null!;

    protected override void FirstFrame() => aud = Object.Get<SoundSource>()!;

    protected override void Update()
    {
        if (aud.IsPlaying || aud.Position > 0) return;
        if (autoDestroy) Object.Destroy();
        else
        {
            OnComplete?.Invoke(this, EventArgs.Empty);
            Destroy();
        }
    }

    /// <summary>Heard to its end, whatever scene comes next.</summary>
    public void MarkAsCrossSceneAudio() => Object.KeepAcrossScenes();
}
