using System.Collections.Concurrent;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// The bundles that come with the game: folders or stored zips below `resources/`. What they hold is read from them at
/// every start, so a new sound needs no list.
/// </summary>
public static class PackagedBundles
{
    private static readonly ConcurrentDictionary<string, string> paths = new();

    public static void Add(string assetbundlename, string path) => paths[assetbundlename] = path;

    public static Bundle? Open(string assetbundlename) =>
        paths.TryGetValue(assetbundlename, out string? path) ? Bundle.Open(Files.Packaged.PathOf(path)) : null;

    /// <summary>An asset's path is its bundle's name and its own within the bundle.</summary>
    public static ResourcesManifestData Describe()
    {
        var data = new ResourcesManifestData();
        foreach (string name in paths.Keys.Order(StringComparer.Ordinal))
        {
            if (Open(name) is not { } bundle)
                continue;
            data.AssetBundles[name] = new()
            {
                AssetBundleName = name,
                Assets = [.. bundle.Names.Select(asset => $"{name}/{asset}")],
                IsPermanent = true,
            };
            bundle.Close(withTaken: false);
        }
        return data;
    }
}
