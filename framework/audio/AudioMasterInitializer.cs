/*
 * Sets up AudioMaster when the app starts, choosing by two config switches between resources,
 * bundles and the older bundle loader, and offers a helper that makes bundle channels. Resources
 * mode outranks DisableAudioMasterV2, so the older manifest manager is made only when the first is
 * off and the second on.
 */
namespace Kelvo.Zanbo.Internal;

/// <summary>Decides where sounds come from and in which language.</summary>
[ZanboExecutionOrder(-10)]
public sealed class AudioMasterInitializer : IAppInitializer
{
    public void Initialize()
    {
        var app = ZanboCfg.App;
        bool isOld = !app.AudioMasterResourcesModeEnabled() && app.DisableAudioMasterV2();
        if (isOld)
            AudioMaster.ManifestManager = new();
        AudioMaster.DefaultAudioLoader = app.AudioMasterResourcesModeEnabled()
            ? new ResourceAudioLoader()
            : AudioChannelHelper.BundleLoader(null);
        AudioMaster.LocalizedKey = new TikoAudioLocalizedKey();
    }
}

public static class AudioChannelHelper
{
    /// <summary>A channel for a product's bundles, named "codeName.id".</summary>
    public static AudioChannel CreateAssetBundleChannel(
        string id,
        AudioPlayMode mode = AudioPlayMode.IgnoreFromSameKey,
        string? codeName = null,
        IAudioLoader? audioLoader = null
    )
    {
        if (string.IsNullOrEmpty(codeName))
            codeName = ZanboConfExtKelvoEntry.CodeName();
        // Code name "hall" and id "music" give "hall.music"; a name already taken makes Create
        // throw.
        return AudioMaster.Create($"{codeName}.{id}", audioLoader ?? BundleLoader(codeName), mode);
    }

    internal static IAudioLoader BundleLoader(string? codeName) =>
        ZanboCfg.App.DisableAudioMasterV2()
            ? new TikoAssetBundleAudioLoaderOld(codeName)
            : new TikoAssetBundleAudioLoader(codeName);
}
