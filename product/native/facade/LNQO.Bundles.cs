/*
 * Puts loading, lookup and unloading of asset bundles behind one static Service, which receives
 * each method's own name and arguments. Loading is generic: Of<T> passes the wanted type on ahead
 * of the call, and As turns the result into the declared return type. The question without
 * arguments uses Ask, and the unloading methods return nothing. No record of what is loaded is
 * kept here.
 */
using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Product;

/// <summary>What lies in bundles.</summary>
public static partial class LNQO
{
    public static class AssetBundle
    {
        private static readonly Service service = new(
            Framework,
            "Kelvo.Zanbo.AssetBundleManager.AssetBundleManagerLinqo"
        );

        public static bool IsReady() => service.Ask<bool>(nameof(IsReady));

        /// <summary>
        /// T appears in no argument, so Of&lt;T&gt; is what carries the wanted type into the call;
        /// As&lt;T&gt; comes only after it. The result may be null and needs a test before use.
        /// </summary>
        public static T? LoadAsset<T>(string asset)
            where T : class => service.Of<T>().Call(nameof(LoadAsset), asset).As<T>();

        public static T? LoadAsset<T>(string asset, bool unloadAssetBundle)
            where T : class => service.Of<T>().Call(nameof(LoadAsset), asset, unloadAssetBundle).As<T>();

        /// <summary>
        /// The first flag is about the bundle, the second about the objects loaded from it. Both
        /// are bools, so a swap compiles.
        /// </summary>
        public static T? LoadAsset<T>(string asset, bool unloadAssetBundle, bool unloadAllLoadedObjects)
            where T : class =>
            service.Of<T>().Call(nameof(LoadAsset), asset, unloadAssetBundle, unloadAllLoadedObjects).As<T>();

        /// <summary>
        /// Gives back a request, not the asset, and the request itself may be null. The type in Of
        /// and the one inside LoadRequest must stay the same.
        /// </summary>
        public static LoadRequest<T>? LoadAssetAsync<T>(string asset)
            where T : class => service.Of<T>().Call(nameof(LoadAssetAsync), asset).As<LoadRequest<T>>();

        public static LoadRequest<T>? LoadAssetAsync<T>(string asset, bool unloadAssetBundle)
            where T : class =>
            service.Of<T>().Call(nameof(LoadAssetAsync), asset, unloadAssetBundle).As<LoadRequest<T>>();

        public static LoadRequest<T>? LoadAssetAsync<T>(
            string asset,
            bool unloadAssetBundle,
            bool unloadAllLoadedObjects
        )
            where T : class =>
            service
                .Of<T>()
                .Call(nameof(LoadAssetAsync), asset, unloadAssetBundle, unloadAllLoadedObjects)
                .As<LoadRequest<T>>();

        public static bool CheckBundleExists(string assetBundleName) =>
            service.Call(nameof(CheckBundleExists), assetBundleName).As<bool>();

        /// <summary>
        /// A string is a sequence of characters, not of strings, so a single name picks the other
        /// overload. The sequence is passed on as one argument and is not walked here.
        /// </summary>
        public static bool CheckPackageExists(IEnumerable<string> packageNames) =>
            service.Call(nameof(CheckPackageExists), packageNames).As<bool>();

        public static bool CheckPackageExists(string packageName) =>
            service.Call(nameof(CheckPackageExists), packageName).As<bool>();

        public static bool IsAssetExists(string asset) => service.Call(nameof(IsAssetExists), asset).As<bool>();

        public static List<string>? FindAllAssetNames(string assetBundleName) =>
            service.Call(nameof(FindAllAssetNames), assetBundleName).As<List<string>>();

        public static List<string>? FindAllAssetBundleNameByAsset(string asset) =>
            service.Call(nameof(FindAllAssetBundleNameByAsset), asset).As<List<string>>();

        public static void UnloadAllAssetBundle(bool unloadAllLoadedObjects) =>
            service.Call(nameof(UnloadAllAssetBundle), unloadAllLoadedObjects);

        public static void UnloadAssetBundleCache(bool unloadAllLoadedObjects) =>
            service.Call(nameof(UnloadAssetBundleCache), unloadAllLoadedObjects);

        /// <summary>
        /// A lone flag here is unloadAllLoadedObjects, whereas a lone flag in LoadAsset is
        /// unloadAssetBundle, so the same true asks for different things.
        /// </summary>
        public static void UnloadAssetBundle(string assetBundleName, bool unloadAllLoadedObjects) =>
            service.Call(nameof(UnloadAssetBundle), assetBundleName, unloadAllLoadedObjects);
    }
}
