/*
 * Passes calls on to the one AssetBundleManager and keeps no state of its own. The methods reach
 * it through Manager, which throws while there is none. The short forms of LoadAsset and
 * LoadAssetAsync fill in one argument and call the next longer form, so a change in the longest
 * one reaches them all.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The bundles for the call facade, which answers a default while there is no manager.</summary>
[LinqoModule("AssetBundle", "zanbo框架的AssetBundle解决方案")]
public static class AssetBundleManagerLinqo
{
    /// <summary>
    /// Ins is read anew at each call, so a manager that comes later or takes another's place is
    /// found. Code that calls these methods directly gets the exception itself.
    /// </summary>
    private static AssetBundleManager Manager =>
        AssetBundleManager.Ins ?? throw new InvalidOperationException("The bundles aren't there yet.");

    /// <summary>
    /// False means that there is a manager but it isn't ready; with no manager this throws like the
    /// rest.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "是否准备完毕，这个值为true之前加载任何资源都会报错")]
    public static bool IsReady() => Manager.IsReady;

    // ---- assets. Unless asked otherwise, a bundle closes and what was taken stays good.

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "加载一个资源")]
    public static T? LoadAsset<T>(string asset)
        where T : class => LoadAsset<T>(asset, true);

    /// <summary>
    /// Passes false for unloadAllLoadedObjects: the bundle may close, but the call doesn't ask for
    /// the loaded objects to go with it.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "加载一个资源")]
    public static T? LoadAsset<T>(string asset, bool unloadAssetBundle)
        where T : class => LoadAsset<T>(asset, unloadAssetBundle, false);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "加载一个资源")]
    public static T? LoadAsset<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
        where T : class => Manager.LoadAsset<T>(asset, unloadAssetBundle, unloadAllLoadedObjects);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "异步加载一个资源")]
    public static LoadRequest<T>? LoadAssetAsync<T>(string asset)
        where T : class => LoadAssetAsync<T>(asset, true);

    /// <summary>
    /// Passes true for unloadAllLoadedObjects, where LoadAsset passes false. A caller who depends
    /// on either should give all three arguments.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "异步加载一个资源")]
    public static LoadRequest<T>? LoadAssetAsync<T>(string asset, bool unloadAssetBundle)
        where T : class => LoadAssetAsync<T>(asset, unloadAssetBundle, true);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "异步加载一个资源")]
    public static LoadRequest<T>? LoadAssetAsync<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
        where T : class => Manager.LoadAssetAsync<T>(asset, unloadAssetBundle, unloadAllLoadedObjects);

    // ---- what there is

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "判断一个AssetBundle是否存在缓存")]
    public static bool CheckBundleExists(string assetBundleName) => Manager.IsExist(assetBundleName);

    /// <summary>
    /// The names are put into a list first, so a lazy sequence is run through before the manager is
    /// asked, and null throws.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "判断package中包含的所有资源是否全部存在")]
    public static bool CheckPackageExists(IEnumerable<string> packageNames) =>
        Manager.IsExistPackage(packageNames.ToList());

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "判断package中包含的所有资源是否存在")]
    public static bool CheckPackageExists(string packageName) => Manager.IsExistPackage(packageName);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "判断一个资源是否存在于AssetBundle中")]
    public static bool IsAssetExists(string asset) => Manager.IsAssetExist(asset);

    /// <summary>
    /// The answer can be null and not just an empty list, so check it before going through it.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "获得AssetBundle中的所有资源")]
    public static List<string>? FindAllAssetNames(string assetBundleName) => Manager.FindAllAssetNames(assetBundleName);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "获得包含某个资源的所有AssetBundle")]
    public static List<string>? FindAllAssetBundleNameByAsset(string asset) =>
        Manager.FindAllAssetBundleNameByAsset(asset);

    // ---- close

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "释放所有常驻的AssetBundle")]
    public static void UnloadAllAssetBundle(bool unloadAllLoadedObjects) =>
        Manager.UnloadAllAssetBundle(unloadAllLoadedObjects);

    /// <summary>
    /// As in the other two methods here, the flag has no default: the caller has to decide whether
    /// loaded objects go too.
    /// </summary>
    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "释放所有缓存的AssetBundle")]
    public static void UnloadAssetBundleCache(bool unloadAllLoadedObjects) =>
        Manager.UnloadAssetBundleCache(unloadAllLoadedObjects);

    [Linqo(typeof(AssetBundleManagerLinqo), LinqoPlatform.All, "释放一个缓存的AssetBundle")]
    public static void UnloadAssetBundle(string assetBundleName, bool unloadAllLoadedObjects) =>
        Manager.UnloadAssetBundle(assetBundleName, unloadAllLoadedObjects);
}
