/*
 * Holds the manifest's data and a reverse table from asset path to bundle names. Look-ups by
 * bundle name read the data directly, while those by asset read the table, which shows changes
 * once Build has run.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Finds the bundles of an asset.</summary>
public sealed class ResourcesManifest
{
    public ResourcesManifestData Data { get; set; } = new();
    public Dictionary<string, List<string>> AssetTable { get; } = [];

    /// <summary>Call it when the data has changed.</summary>
    public void Build()
    {
        // Without this a second Build would list every holder twice.
        AssetTable.Clear();
        foreach (var bundle in Data.AssetBundles.Values)
        foreach (string asset in bundle.Assets)
        {
            // If bundles a and b both list "x.png", a creates the list and b joins it: [a, b], the
            // order in which LoadAsset tries them.
            if (!AssetTable.TryGetValue(asset, out var holders))
                AssetTable[asset] = holders = [];
            holders.Add(bundle.AssetBundleName);
        }
    }

    public ResourcesManifestData.AssetBundle? Find(string assetbundlename) =>
        Data.AssetBundles.GetValueOrDefault(assetbundlename);

    public IReadOnlyList<string>? GetAllAssetBundleName(string asset) => AssetTable.GetValueOrDefault(asset);

    public IReadOnlyList<string> GetAllDependencies(string assetBundleName) =>
        Find(assetBundleName)?.Dependencies ?? [];

    public bool IsPermanent(string assetbundlename) => Find(assetbundlename) is { IsPermanent: true };
}
