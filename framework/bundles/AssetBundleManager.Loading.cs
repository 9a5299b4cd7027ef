/*
 * Takes assets and scenes out of bundles and opens the bundles they lie in. An asset path or scene
 * name is turned into bundle names through the manifest; GetAssetBundleByName then opens the
 * listed dependencies and the bundle itself, each by way of LoadAssetBundle, which looks through
 * the three sets before it goes to the disc and stores what came of it. LoadAsset and LoadScene
 * finish a successful load with DisposeAssetBundleTemporary, which closes the temporary bundles or
 * moves them to the cache. The asynchronous loads skip that step.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>What is taken out of bundles. Null or false before the lists are read.</summary>
public sealed partial class AssetBundleManager
{
    // ---- assets

    /// <summary>Null for what no bundle has. Of several bundles the first that opens is asked, and no other.</summary>
    public T? LoadAsset<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
        where T : class
    {
        if (!IsReady)
            return null;
        try
        {
            // The table is keyed by lower-case paths and compares them exactly: without this,
            // "UI/Icon.png" would miss "ui/icon.png".
            string path = asset.ToLowerInvariant();
            if (ResourcesManifest!.AssetTable.GetValueOrDefault(path) is not { } holders)
                return null;
            // Taking comes before the clean-up, since that may close the bundle just read from.
            // The clean-up covers the whole temporary set, so dependencies opened on the way go
            // with it.
            var found = FirstOf(holders) is { } bundle ? Take<T>(bundle, path) : null;
            DisposeAssetBundleTemporary(unloadAssetBundle, unloadAllLoadedObjects);
            return found;
        }
        catch (Exception error)
        {
            Log.Info($"AssetBundleManager.LoadAsset is falid! {asset}\n{error.Message}");
            return null;
        }
    }

    /// <summary>The bundle stays open, whatever the flags say.</summary>
    public LoadRequest<T>? LoadAssetAsync<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
        where T : class
    {
        if (!IsReady)
            return null;
        try
        {
            string path = asset.ToLowerInvariant();
            // The bundle and its dependencies are opened here, before the method returns; the
            // request gets just the taking of the asset, as a delegate that still needs the bundle
            // open.
            return
                ResourcesManifest!.AssetTable.GetValueOrDefault(path) is { } holders && FirstOf(holders) is { } bundle
                ? new(() => Take<T>(bundle, path))
                : null;
        }
        catch (Exception error)
        {
            Log.Error($"AssetBundleManager.LoadAsset is falid!\n{error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Goes by the order of the holders. A bundle with a dependency that can't be opened counts as
    /// not opened: with holders a and b, and a's dependency gone, b is returned.
    /// </summary>
    private Bundle? FirstOf(List<string> holders)
    {
        foreach (string name in holders)
            if (GetAssetBundleByName(name) is { } bundle)
                return bundle;
        return null;
    }

    /// <summary>
    /// T picks the reader by exact type. Any type but the three named gets the bytes, and the cast
    /// gives null, not an exception, when T can't hold them.
    /// </summary>
    private static T? Take<T>(Bundle bundle, string path)
        where T : class =>
        typeof(T) == typeof(SoundClip) ? bundle.Clip(path) as T
        : typeof(T) == typeof(Image) ? bundle.Image(path) as T
        : typeof(T) == typeof(string) ? bundle.Text(path) as T
        : bundle.Bytes(path) as T;

    // ---- scenes: built in code, from what their bundle holds

    public bool LoadScene(string scene_name, LoadSceneMode mode, bool unloadAssetBundle, bool unloadAllLoadedObjects)
    {
        // The bundle is opened before Scenes is asked, because the scene is built from what the
        // bundle holds. On false no clean-up follows, so whatever was opened stays in its set.
        if (!OpenBundleOf(scene_name) || !Scenes.Exists(scene_name))
            return false;
        if (mode == LoadSceneMode.Single)
            Scenes.Load(scene_name);
        else
            Scenes.LoadOnTop(scene_name);
        DisposeAssetBundleTemporary(unloadAssetBundle, unloadAllLoadedObjects);
        return true;
    }

    /// <summary>Answers what to wait for. The bundle stays open, whatever the flags say.</summary>
    public Wait? LoadSceneAsync(
        string scene_name,
        LoadSceneMode mode,
        bool unloadAssetBundle,
        bool unloadAllLoadedObjects
    )
    {
        if (!IsReady)
            return null;
        Log.Info(FindAssetBundleNameByScene(scene_name) ?? "");
        return OpenBundleOf(scene_name) ? SceneResourcesManager.Begin(scene_name, mode) : null;
    }

    /// <summary>
    /// False without a log entry when no bundle has the scene or the manifest isn't ready; a bundle
    /// that is known but doesn't open is logged.
    /// </summary>
    private bool OpenBundleOf(string scene_name)
    {
        if (FindAssetBundleNameByScene(scene_name) is not { } bundle)
            return false;
        if (GetAssetBundleByName(bundle) != null)
            return true;
        Log.Warning($"AssetBundleManager.LoadScene() - Can't Load AssetBundle({bundle})");
        return false;
    }

    // ---- bundles

    /// <summary>After all bundles that it needs.</summary>
    public Bundle? GetAssetBundleByName(string name)
    {
        // The first dependency that fails ends the attempt before the bundle itself is touched;
        // those opened before it stay in their sets. LoadAssetBundle doesn't look at a
        // dependency's own list, so exactly the names in this entry are opened. An unknown name
        // has no list and goes straight on to LoadAssetBundle.
        foreach (string dependency in ResourcesManifest?.Find(name)?.Dependencies ?? [])
            if (LoadAssetBundle(dependency) == null)
            {
                WarnOfMissing(name, dependency);
                return null;
            }
        return LoadAssetBundle(name);
    }

    /// <summary>Without those that it needs.</summary>
    public Bundle? LoadAssetBundle(string assetbundlename)
    {
        // An entry counts even when its value is null: an earlier attempt failed then, and null
        // comes back without another look at the disc, until the entry leaves its set.
        if (IsOpen(assetbundlename, out var open))
            return open;
        if (ResourcesManifest?.Find(assetbundlename) is not { } entry)
            return null;

        // With the switch on, the language pack has the first turn; null from it, whatever the
        // reason, leads on to the ordinary file.
        var bundle = EnableGoogleBundle ? OpenLanguagePack(assetbundlename) : null;
        if (bundle == null)
        {
            string path = PathOf(entry);
            bundle = File.Exists(path) ? Bundle.Open(path) : null;
            if (bundle == null)
                Log.Info($"{path} is error");
        }
        // A failure is stored as well, as null, for the look-up above to find. In the temporary
        // set such a null is dropped by the next clean-up that closes bundles, while one that
        // keeps them moves it to the cache.
        AddAssetBundle(assetbundlename, bundle);
        return bundle;
    }

    /// <summary>Whoever asked adds it, with <see cref="AddAssetBundle"/>.</summary>
    public LoadRequest<Bundle>? LoadAssetBundleAsync(string assetbundlename) =>
        !IsOpen(assetbundlename, out _) && ResourcesManifest?.Find(assetbundlename) is { } entry
            ? new(() => Bundle.Open(PathOf(entry)))
            : null;

    /// <summary>
    /// Each dependency gets a routine of its own that puts it into its set. The bundle itself is
    /// merely requested: the caller waits for it and adds it.
    /// </summary>
    public LoadRequest<Bundle>? GetAssetBundleAsyncByName(string name)
    {
        foreach (string dependency in ResourcesManifest?.Find(name)?.Dependencies ?? [])
        {
            if (LoadAssetBundleAsync(dependency) is not { } request)
            {
                WarnOfMissing(name, dependency);
                return null;
            }
            Run(Add(dependency, request));
        }
        return LoadAssetBundleAsync(name);
    }

    private Routine Add(string name, LoadRequest<Bundle> request)
    {
        // The result is read after the wait, when the routine goes on; before that the bundle has
        // no entry in the sets.
        yield return request;
        AddAssetBundle(name, request.Result);
    }

    /// <summary>
    /// True means that the name has an entry, not that there is a bundle: the value may be null.
    /// The sets are searched in this order and the first entry wins.
    /// </summary>
    private bool IsOpen(string name, out Bundle? bundle) =>
        assetbundle_permanent_.TryGetValue(name, out bundle)
        || assetbundle_cache_.TryGetValue(name, out bundle)
        || assetbundle_temporary_.TryGetValue(name, out bundle);

    /// <summary>
    /// Null for a name that isn't a valid pack, which isn't logged, and for a pack that fails to
    /// load, which is. The caller treats both alike.
    /// </summary>
    private static Bundle? OpenLanguagePack(string name)
    {
        if (!GoogleBundleExtension.IsPathValid(name))
            return null;
        var bundle = GoogleBundleExtension.LoadAssetBundleFromPath(name);
        if (bundle == null)
        {
            Log.Info($"google_bundle_load error: {name}");
            ULog.Error("无法加载谷歌bundle文件，恢复成默认bundle加载方式");
        }
        return bundle;
    }

    /// <summary>
    /// Native bundles lie in the folder that comes with the game, all others in the download
    /// folder. The file name carries the version, unlike the name used as key in the sets.
    /// </summary>
    private static string PathOf(ResourcesManifestData.AssetBundle entry) =>
        entry.IsNative
            ? Common.GetInitialFileFullName(entry.AssetBundleNameWithVersion)
            : Common.GetFileFullName(entry.AssetBundleNameWithVersion);

    private static void WarnOfMissing(string name, string dependency) =>
        Log.Warning($"{name}'s Dependencie AssetBundle can't find. Name is {dependency}!");

    // ---- what there is

    public bool IsExist(string assetbundlename) =>
        IsReady
        && ResourcesManifest!.Find(assetbundlename) is { } bundle
        && (bundle.IsNative || File.Exists(PathOf(bundle)));

    /// <summary>Whether everything that it downloads is there.</summary>
    public bool IsExistPackage(string packageName) =>
        IsReady
        && ResourcesPackages!.Find(packageName) != null
        && ResourcesPackages
            .FindDownloadFullNames(packageName, ResourcesManifest)
            .TrueForAll(item => File.Exists(Common.GetFileFullName(item.Name)));

    /// <summary>
    /// An empty list gives true.
    /// </summary>
    public bool IsExistPackage(List<string> packageNames) => packageNames.TrueForAll(IsExistPackage);

    /// <summary>By its path in lower case.</summary>
    public bool IsAssetExist(string asset) => FindAllAssetBundleNameByAsset(asset)?.Exists(IsExist) == true;

    /// <summary>
    /// Asks the manifest alone; unlike IsAssetExist it doesn't check that the bundle's file is
    /// there.
    /// </summary>
    public bool IsSceneExist(string scene_name) => FindAssetBundleNameByScene(scene_name) != null;

    /// <summary>Opens the bundle for it.</summary>
    public List<string>? FindAllAssetNames(string assetbundlename) => LoadAssetBundle(assetbundlename)?.Names.ToList();

    /// <summary>
    /// A copy, so callers may change the list without touching the manifest's table. The path must
    /// already be in lower case.
    /// </summary>
    public List<string>? FindAllAssetBundleNameByAsset(string asset) =>
        IsReady ? ResourcesManifest!.GetAllAssetBundleName(asset)?.ToList() : null;

    public string? FindAssetBundleNameByScene(string scene_name) =>
        IsReady ? ResourcesManifest!.GetAssetBundleNameBySceneLevelName(scene_name) : null;

    public List<string>? FindAllAssetBundleFilesNameByPackage(string packName) =>
        IsReady ? ResourcesPackages!.FindAssetBundles(packName, ResourcesManifest!) : null;
}
