namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>One call for an asset out of any bundle.</summary>
public static class ResourcesManager
{
    /// <summary>The bundle closes again, unless it is a permanent one; the asset stays good.</summary>
    public static T? Load<T>(string asset)
        where T : class =>
        AssetBundleManager.Ins?.LoadAsset<T>(asset, unloadAssetBundle: true, unloadAllLoadedObjects: false);
}
