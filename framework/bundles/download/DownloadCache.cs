namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Names and digests of downloaded bundles.</summary>
public sealed class DownloadCacheData
{
    public Dictionary<string, AssetBundle?> AssetBundles
    {
        get;
        set => field = value ?? [];
    } = [];

    public sealed class AssetBundle
    {
        public string? AssetBundleName { get; set; }
        public string? Hash { get; set; }
    }
}

/// <summary>The list of them for whoever wants to keep one; the downloads themselves need none.</summary>
public sealed class DownloadCache
{
    private DownloadCacheData data = new();

    public DownloadCacheData Data => data;

    public bool Load(string file_name) => AssetBundleJsonReader.ReadFromFile(ref data, file_name);

    public bool Save(string file_name) => AssetBundleJsonWriter.WriteToFile(Data, file_name);

    public bool HasData() => Data.AssetBundles.Count > 0;

    public bool IsExist(string assetbundle) => Data.AssetBundles.ContainsKey(assetbundle);

    public string? GetHash(string assetbundle) => Data.AssetBundles.GetValueOrDefault(assetbundle)?.Hash;
}
