/*
 * Moves open bundles between the permanent, cached and temporary sets and closes them.
 * AddAssetBundle puts a new one into the permanent or the temporary set, and
 * DisposeAssetBundleTemporary, called after a load, closes the temporary ones or hands them to the
 * cache. Put and Unload keep the rule that a bundle which is replaced or cleared out gets closed.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The open bundles.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// A name the manifest doesn't know, or no manifest at all, means the temporary set.
    /// </summary>
    public void AddAssetBundle(string assetbundlename, Bundle? bundle) =>
        Put(
            ResourcesManifest?.IsPermanent(assetbundlename) == true ? assetbundle_permanent_ : assetbundle_temporary_,
            assetbundlename,
            bundle
        );

    public void UnloadAllAssetBundle(bool unloadAllLoadedObjects)
    {
        UnloadAssetBundleCache(unloadAllLoadedObjects);
        UnloadAssetBundlePermanent(unloadAllLoadedObjects);
    }

    public void UnloadAssetBundleCache(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_cache_, unloadAllLoadedObjects);

    public void UnloadAssetBundlePermanent(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_permanent_, unloadAllLoadedObjects);

    public void UnloadAssetBundleTemporary(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_temporary_, unloadAllLoadedObjects);

    /// <summary>One of them, or the memory that it couldn't be opened.</summary>
    public void UnloadAssetBundle(string assetbundlename, bool unloadAllLoadedObjects)
    {
        // The search stops at the first set with the name, so one entry goes at most. If it was a
        // remembered failure there is nothing to close, but the next load tries the disc again.
        if (
            assetbundle_permanent_.Remove(assetbundlename, out var bundle)
            || assetbundle_cache_.Remove(assetbundlename, out bundle)
            || assetbundle_temporary_.Remove(assetbundlename, out bundle)
        )
            bundle?.Close(unloadAllLoadedObjects);
    }

    public void SaveAssetBundleToCache()
    {
        foreach (var (name, bundle) in assetbundle_temporary_)
            Put(assetbundle_cache_, name, bundle);
        // Clear closes nothing, which is right here: the bundles live on in the cache.
        assetbundle_temporary_.Clear();
    }

    public void DisposeAssetBundleTemporary(bool unloadAssetBundle, bool unloadAllLoadedObjects)
    {
        if (unloadAssetBundle)
            UnloadAssetBundleTemporary(unloadAllLoadedObjects);
        else
            SaveAssetBundleToCache();
    }

    public Routine _WaitUnloadAssetBundleCacheFor(Wait operation)
    {
        yield return operation;
        UnloadAssetBundleCache(false);
    }

    private static void Put(Dictionary<string, Bundle?> set, string name, Bundle? bundle)
    {
        // A different bundle under the same name is closed before its entry is overwritten.
        // Without the comparison, adding the same bundle twice would close the one being stored.
        if (set.TryGetValue(name, out var old) && old != bundle)
            old?.Close(withTaken: false);
        set[name] = bundle;
    }

    private static void Unload(Dictionary<string, Bundle?> set, bool withTaken)
    {
        foreach (var bundle in set.Values)
            bundle?.Close(withTaken);
        // The entries must go after closing, or IsOpen would go on handing out closed bundles.
        set.Clear();
    }
}
