using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Zanbo;

/// <summary>Clips out of the audio bundles. `codeName` completes keys that name none.</summary>
public sealed class AssetBundleManagerAudioLoader(string? codeName = null) : SyncAudioLoader
{
    public string? CodeName => codeName;

    public override SoundClip? Load(string key, string? lang) =>
        IsValid(key) ? GetAudioClipByAmProtocol(key, lang) : null;

    /// <summary>Whether each language has its own. Nobody knows before the first sound was looked up.</summary>
    public bool IsLocalizedKey(string key) =>
        AMProtocolUtil.TryResolveProtocol(key, out string? code, out string? bundle, out _)
        && AudioManifestManagerV2
            .Ins.Mainfest?.GetManifestByCodeName((code ?? CodeName)?.ToLowerInvariant())
            ?.GetAssetBundleByName(bundle!.ToLowerInvariant())
            is { IsLocalized: true };

    private SoundClip? GetAudioClipByAmProtocol(string key, string? lang)
    {
        if (!AMProtocolUtil.TryResolveProtocol(key, out string? code, out string? bundle, out string? file))
        {
            Log.Error($"检测到不合法的key:{key}");
            return null;
        }
        // A missing path ends the look-up here without a message of its own; the log entry below
        // is for a path that has no clip.
        if (AudioManifestManagerV2.Ins.GetFilePath(code ?? CodeName, bundle!, file!, lang) is not { } path)
            return null;
        var clip = ResourcesManager.Load<SoundClip>(path);
        if (clip == null)
            Log.Error($"无法从ResourcesManager中加载正确的AudioClip,路径：{path}");
        return clip;
    }
}
