namespace Kelvo.Zanbo.Internal;

/// <summary>Who speaks traditional Chinese understands the simplified lines.</summary>
public abstract class TikoAudioLoaderBase : SyncAudioLoader
{
    public abstract SoundClip? LoadAudio(string key, string? lang);
    public abstract bool CheckIsLocalizedAudio(string key);

    public override SoundClip? Load(string key, string? lang) => LoadClipByKey(key, lang);

    public SoundClip? LoadClipByKey(string? key, string? lang)
    {
        if (string.IsNullOrEmpty(key))
            return null;
        return LoadAudio(key, lang) ?? (lang == "zht" && CheckIsLocalizedAudio(key) ? LoadAudio(key, "zh") : null);
    }
}

/// <summary>The game's own loader. In editions for other countries a line that is missing is heard in English.</summary>
public sealed class TikoAssetBundleAudioLoader(string? codeName = null) : TikoAudioLoaderBase
{
    public AssetBundleManagerAudioLoader InnerLoader { get; } = new(codeName);

    public override SoundClip? Load(string key, string? lang) =>
        LoadClipByKey(key, lang)
        ?? (CheckIsLocalizedAudio(key) && BasicEntryInternalExt.IsChannelInternational() ? LoadAudio(key, "en") : null);

    public override SoundClip? LoadAudio(string key, string? lang) => InnerLoader.Load(key, lang);

    public override bool CheckIsLocalizedAudio(string key) =>
        key != null
        && key.StartsWith(AMProtocolUtil.Protocol, StringComparison.Ordinal)
        && InnerLoader.IsLocalizedKey(key);
}

/// <summary>Clips by their path below `resources/`; "$" stands for the language.</summary>
public sealed class ResourceAudioLoader : TikoAudioLoaderBase
{
    public override SoundClip? LoadAudio(string key, string? lang) => Assets.Clip(key.Replace("$", lang));

    public override bool CheckIsLocalizedAudio(string key) => key.Contains('$');
}

public sealed class TikoAudioLocalizedKey : IAudioLocalizedKey
{
    public string GetKey() => BasicEntryInternalExt.GetLanguage();
}
