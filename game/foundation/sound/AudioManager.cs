using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Sound;

namespace Tarnix;

/// <summary>`Normal`: a line that is being spoken isn't cut short; `Multiple`: beside all others; `Restart`: instead.</summary>
public enum AudioPlayMode
{
    Normal,
    Multiple,
    Restart,
}

/// <summary>
/// Plays "audio/sfx/..." and "audio/voice/$/..." for the whole game. Keys without a sound are silent; of a sound with
/// several takes they are heard in turn.
/// </summary>
public sealed class AudioManager : KSingleton<AudioManager>
{
    private static readonly PerGame<AudioChannel?> sfx = new(),
        voice = new();
    private static readonly PerGame<Dictionary<string, int>> played = new(() => []); // how often each effect was

    public const string Missing = "There is no sound for"; // in the log

    private SoundSource defaultAud = null!;

    private static AudioManager au
    {
        get
        {
            if (Instance.Alive() is { } manager)
                return manager;
            manager = SceneObject.Create("[Audio Manager]").Add<AudioManager>();
            Init();
            return manager;
        }
    }

    /// <summary>Nobody else may take the names of the game's own channels.</summary>
    public static void Init()
    {
        sfx.Value ??= AudioMaster.Create("sfx", defaultPlayMode: Kelvo.Zanbo.AudioPlayMode.Multiple);
        voice.Value ??= AudioMaster.Create("voice", defaultPlayMode: Kelvo.Zanbo.AudioPlayMode.IgnoreFromSameKey);
    }

    public static void Play(string key, bool loop = false, float delay = -1) =>
        Play(key, AudioPlayMode.Normal, loop, delay);

    public static void Play(string key, AudioPlayMode mode, bool loop = false, float delay = -1) =>
        au.PlayAudio(key, mode, loop, delay);

    public static void Stop(string key, bool stopAllWithSameKey = true) => au.StopAudio(key, stopAllWithSameKey);

    public static void StopAll() => au.StopAllAudio();

    public static SoundClip? GetAudioClip(string key)
    {
        var clip = Find(key);
        if (clip == null)
            Log.Warning($"{Missing} {key}");
        return clip;
    }

    private static SoundClip? Find(string key)
    {
        string name = key[(key.LastIndexOf('/') + 1)..];
        if (key.StartsWith("audio/voice"))
            return Load("voice", name);
        if (!key.StartsWith("audio/sfx"))
            return null;
        var clip = Load("sfx", NextTake(name));
        clip?.Name = name;
        return clip;
    }

    private static SoundClip? Load(string bundle, string name) =>
        AudioMaster.DefaultAudioLoader?.Load($"am://kitchen/{bundle}/{name}");

    /// <summary>"CJ08_01", then "CJ08_01~2" and so on, as many as there are.</summary>
    private static string NextTake(string name)
    {
        var files = AudioManifestManagerV2
            .Ins.Mainfest?.GetManifestByCodeName("kitchen")
            ?.GetAssetBundleByName("sfx")
            ?.Files;
        int count = played.Value.GetValueOrDefault(name),
            takes = 1;
        while (files?.ContainsKey($"{name}~{takes + 1}".ToLowerInvariant()) == true)
            takes++;
        played.Value[name] = count + 1;
        return count % takes == 0 ? name : $"{name}~{count % takes + 1}";
    }

    protected override void Created()
    {
        if (Instance != null)
            return; // a second one rests
        base.Created();
        Object.KeepAcrossScenes();
        defaultAud = Object.Get<SoundSource>() ?? Object.Add<SoundSource>();
    }

    private void PlayAudio(string key, AudioPlayMode mode, bool loop, float delay)
    {
        if (GetAudioClip(key) is not { } clip)
            return;
        var source = defaultAud;
        if (mode == AudioPlayMode.Multiple)
        {
            var sound = SceneObject.Create(key, Object);
            source = sound.Add<SoundSource>();
            sound.Add(new AudioControl { autoDestroy = true });
        }
        else if (source.IsPlaying && source.Position > 0 && mode == AudioPlayMode.Normal)
            return;
        source.Clip = clip;
        source.Loop = loop;
        source.Play(Math.Max(delay, 0));
        Sounds.ShowLine(key);
    }

    private void StopAudio(string key, bool stopAllWithSameKey)
    {
        if (defaultAud.Alive() is { Clip: { } clip, IsPlaying: true } && key.Contains(clip.Name))
            StopLine();
        for (int i = Object.Children.Count - 1; i >= 0; i--)
        {
            if (Object.Children[i].Name != key)
                continue;
            Object.Children[i].DestroyNow();
            if (!stopAllWithSameKey)
                return;
        }
    }

    private void StopLine()
    {
        defaultAud.Stop();
        defaultAud.Clip = null;
    }

    private void StopAllAudio()
    {
        if (defaultAud.IsPlaying)
            StopLine();
        while (Object.Children is [.., var last])
            last.DestroyNow();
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
        if (aud.IsPlaying || aud.Position > 0)
            return;
        if (autoDestroy)
            Object.Destroy();
        else
        {
            OnComplete?.Invoke(this, EventArgs.Empty);
            Destroy();
        }
    }

    /// <summary>Heard to its end, whatever scene comes next.</summary>
    public void MarkAsCrossSceneAudio() => Object.KeepAcrossScenes();
}
