/*
 * Plays one of three spoken tips through a single SoundSource, which OnAwake adds and the other
 * instance methods rely on. PlaySound loads the clips on demand from the folder of the language
 * that LanguageHelper names, picks one by DownSoundType and starts it.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Says which language the tips are spoken in.</summary>
public interface LanguageHelper
{
    string GetLanguage();
}

public enum DownSoundType
{
    NULL = 0,
    无网络 = 1, // no network
    正在下载 = 2, // a download runs
    空间不足 = 3, // the disk is full
}

/// <summary>Tells a child who can't read why something isn't there yet.</summary>
public sealed class DownloadSoundManager : LazyMonoSingleton<DownloadSoundManager>
{
    private const string Folder = "DownloadTipSound/";

    private static readonly PerGame<LanguageHelper?> languageHelper = new();

    private SoundSource _soundSource = null!;
    private SoundClip? _noWifizh,
        _downingzh,
        _unenoughzh;
    private DownSoundType _currentType;

    public static LanguageHelper? LanguageHelper
    {
        get => languageHelper.Value;
        set => languageHelper.Value = value;
    }

    /// <summary>One that is being said isn't begun anew.</summary>
    public void PlaySound(DownSoundType downSoundType)
    {
        string folder = $"{Folder}{LanguageHelper?.GetLanguage()}/";
        // Clips are kept once loaded, so a later change of language reaches only those still null;
        // one that couldn't be loaded is tried again at the next call.
        _noWifizh ??= Load(folder + "nowifi");
        _downingzh ??= Load(folder + "downing");
        _unenoughzh ??= Load(folder + "unenough");
        _soundSource.Clip = downSoundType switch
        {
            DownSoundType.无网络 => _noWifizh,
            DownSoundType.正在下载 => _downingzh,
            DownSoundType.空间不足 => _unenoughzh,
            _ => _soundSource.Clip,
        };
        // _currentType keeps its value when a tip ends, so IsPlaying is asked too: the same tip
        // can be repeated once it is over.
        if (downSoundType == _currentType && IsPlaying())
            return;
        _currentType = downSoundType;
        _soundSource.Play();
    }

    public bool IsPlaying() => _soundSource.IsPlaying;

    public void StopPlay() => _soundSource.Stop();

    protected override void OnAwake() => _soundSource = Object.Add<SoundSource>();

    private static SoundClip? Load(string path)
    {
        var clip = Assets.Clip(path);
        clip?.Kind = SoundKind.Speech;
        return clip;
    }
}
