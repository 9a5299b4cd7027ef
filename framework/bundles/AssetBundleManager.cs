namespace Kelvo.Zanbo.AssetBundleManager;

public enum emErrorCode
{
    None = 0,
    LoadResourcesManiFestFailed = 102,
}

/// <summary>
/// Opens bundles when something in them is needed. Permanent ones stay open, others close after the load or wait in the
/// cache. Nothing can be loaded before it is ready.
/// </summary>
public sealed class AssetBundleManager : MonoSingleton<AssetBundleManager>
{
    // a bundle that can't be opened stands there as null: it isn't tried again at every load
    private readonly Dictionary<string, Bundle?> assetbundle_permanent_ = [],
        assetbundle_cache_ = [],
        assetbundle_temporary_ = [];

    public bool IsReady { get; private set; }
    public emErrorCode ErrorCode { get; private set; }
    public bool IsFailed => ErrorCode != emErrorCode.None;
    public bool WaitForLaunch => IsReady || IsFailed;
    public ResourcesManifest ResourcesManifest { get; private set; } = new();

    protected override void OnAwake() => Object.KeepAcrossScenes();

    protected override void OnDestroying() => ShutDown();

    public void LaunchSync()
    {
        (IsReady, ErrorCode) = (false, emErrorCode.None);
        try
        {
            ResourcesManifest = new() { Data = PackagedBundles.Describe() };
            ResourcesManifest.Build();
        }
        catch (Exception error)
        {
            ErrorCode = emErrorCode.LoadResourcesManiFestFailed;
            Log.Error($"[AssetBundleError] - {ErrorCode}\n加载主配置文件失败");
            Log.Exception(error);
        }
        IsReady = !IsFailed;
        Log.Info($"数据量：{ResourcesManifest.Data.AssetBundles.Count}");
    }

    public void ShutDown()
    {
        UnloadAssetBundleCache(true);
        UnloadAssetBundlePermanent(true);
    }

    /// <summary>Null for what no bundle has. Of several bundles the first that opens is asked, and no other.</summary>
    public T? LoadAsset<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
        where T : class
    {
        if (!IsReady)
            return null;
        asset = asset.ToLowerInvariant();
        if (ResourcesManifest.GetAllAssetBundleName(asset) is not { } holders)
            return null;
        try
        {
            T? found = null;
            foreach (string name in holders)
            {
                if (GetAssetBundleByName(name) is not { } bundle)
                    continue;
                found = Take<T>(bundle, asset[(name.Length + 1)..]);
                break;
            }
            DisposeAssetBundleTemporary(unloadAssetBundle, unloadAllLoadedObjects);
            return found;
        }
        catch (Exception error)
        {
            Log.Info($"AssetBundleManager.LoadAsset is falid! {asset}\n{error.Message}");
            return null;
        }
    }

    public bool IsAssetExist(string asset) => IsReady && ResourcesManifest.GetAllAssetBundleName(asset) != null;

    /// <summary>After all bundles that it needs.</summary>
    public Bundle? GetAssetBundleByName(string name)
    {
        foreach (string dependency in ResourcesManifest.GetAllDependencies(name))
        {
            if (LoadAssetBundle(dependency) != null)
                continue;
            Log.Warning($"{name}'s Dependencie AssetBundle can't find. Name is {dependency}!");
            return null;
        }
        return LoadAssetBundle(name);
    }

    public Bundle? LoadAssetBundle(string assetbundlename)
    {
        foreach (
            var set in (ReadOnlySpan<Dictionary<string, Bundle?>>)
                [assetbundle_permanent_, assetbundle_cache_, assetbundle_temporary_]
        )
            if (set.TryGetValue(assetbundlename, out var open))
                return open;
        if (ResourcesManifest.Find(assetbundlename) is not { } entry)
            return null;

        var bundle = PackagedBundles.Open(assetbundlename);
        if (bundle == null)
            Log.Info($"{assetbundlename} is error");
        (entry.IsPermanent ? assetbundle_permanent_ : assetbundle_temporary_)[assetbundlename] = bundle;
        return bundle;
    }

    public void UnloadAssetBundlePermanent(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_permanent_, unloadAllLoadedObjects);

    public void UnloadAssetBundleCache(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_cache_, unloadAllLoadedObjects);

    public void UnloadAssetBundleTemporary(bool unloadAllLoadedObjects) =>
        Unload(assetbundle_temporary_, unloadAllLoadedObjects);

    public void SaveAssetBundleToCache()
    {
        foreach (var (name, bundle) in assetbundle_temporary_)
            assetbundle_cache_[name] = bundle;
        assetbundle_temporary_.Clear();
    }

    public void DisposeAssetBundleTemporary(bool unloadAssetBundle, bool unloadAllLoadedObjects)
    {
        if (unloadAssetBundle)
            UnloadAssetBundleTemporary(unloadAllLoadedObjects);
        else
            SaveAssetBundleToCache();
    }

    private static void Unload(Dictionary<string, Bundle?> set, bool withTaken)
    {
        foreach (var bundle in set.Values)
            bundle?.Close(withTaken);
        set.Clear();
    }

    private static T? Take<T>(Bundle bundle, string path)
        where T : class =>
        typeof(T) == typeof(SoundClip) ? bundle.Clip(path) as T
        : typeof(T) == typeof(Image) ? bundle.Image(path) as T
        : typeof(T) == typeof(string) ? bundle.Text(path) as T
        : bundle.Bytes(path) as T;
}

/// <summary>The last step of the start-up.</summary>
public sealed class AssetBundleManagerInitializer : IAppAsyncInitializer
{
    public bool Done => AssetBundleManager.Ins is { WaitForLaunch: true };

    public void Initialize()
    {
        if (AssetBundleManager.Ins == null)
            SceneObject.Create("[AssetBundleManager]").Add<AssetBundleManager>().LaunchSync();
    }
}
