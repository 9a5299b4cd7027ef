namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Finds the bundles of an asset or a scene.</summary>
public sealed class ResourcesManifest
{
    private ResourcesManifestData data = new();

    public ResourcesManifestData Data
    {
        get => data;
        set => data = value;
    }
    public Dictionary<string, List<string>> AssetTable { get; private set; } = []; // bundles by asset path
    public Dictionary<string, string> SceneTable { get; private set; } = []; // the bundle by scene path
    public string Md5String { get; private set; } = "";

    public bool Load(string fileFullName)
    {
        Md5String = FileHelper.GetMd5(fileFullName);
        bool isRead = AssetBundleJsonReader.ReadFromFile(ref data, fileFullName);
        Build();
        return isRead;
    }

    public bool LoadFromBytes(byte[] bytes)
    {
        Md5String = KVFileUtil.GetMD5Hash(bytes);
        bool isRead = AssetBundleJsonReader.ReadFromBytes(ref data, bytes);
        Build();
        return isRead;
    }

    public bool LoadFromScriptableObject(AssetBundleScriptableObject? so)
    {
        Data = new();
        if (so == null)
            return false;
        (Data.Version, Md5String) = (so.Version, so.MD5);
        foreach (var bundle in so.AssetBundleContents)
            Data.AssetBundles[bundle.AssetBundleName] = bundle;
        foreach (var scene in so.SceneContaents)
            Data.Scenes[scene.SceneLevelName ?? ""] = scene;
        Build();
        return Data.AssetBundles.Count > 0;
    }

    public bool Save(string fileFullName) => AssetBundleJsonWriter.WriteToFile(Data, fileFullName);

    /// <summary>Call it when the data has changed.</summary>
    public void Build()
    {
        (AssetTable, SceneTable) = ([], []);
        foreach (var bundle in Data.AssetBundles.Values)
        {
            foreach (string asset in bundle?.Assets ?? [])
            {
                if (!AssetTable.TryGetValue(asset, out var holders))
                    AssetTable[asset] = holders = [];
                holders.Add(bundle!.AssetBundleName);
            }
            foreach (string scene in bundle?.Scenes ?? [])
                SceneTable.TryAdd(scene, bundle!.AssetBundleName);
        }
    }

    public ResourcesManifestData.AssetBundle? Find(string assetbundlename) =>
        Data.AssetBundles.GetValueOrDefault(assetbundlename);

    public ResourcesManifestData.Scene? FindScene(string scene_name) => Data.Scenes.GetValueOrDefault(scene_name);

    public string[]? GetAllAssetBundleName(string asset) => AssetTable.GetValueOrDefault(asset)?.ToArray();

    public string[] GetAllDependencies(string assetBundleName) => [.. Find(assetBundleName)?.Dependencies ?? []];

    public string? GetAssetBundleNameByScene(string scene_path) => SceneTable.GetValueOrDefault(scene_path);

    public string? GetAssetBundleNameBySceneLevelName(string scene_name) =>
        FindScene(scene_name)?.ScenePath is { } path ? GetAssetBundleNameByScene(path) : null;

    /// <summary>The bundle that has this file. Other files aren't described here.</summary>
    public ResourcesManifestData.AssetBundle? FindByFile(string fileName) =>
        fileName.LastIndexOf('_') is >= 0 and var end ? Find(fileName[..end]) : null;

    /// <summary>Whether a bundle's file is the one that is described here.</summary>
    public bool IsGenuine(string fileName, string path) =>
        FindByFile(fileName) is not { } bundle || FileHelper.GetMd5(path) == bundle.Md5;

    public bool IsPermanent(string assetbundlename) => Find(assetbundlename) is { IsPermanent: true };

    public long GetAssetBundleSize(string assetbunlename) => Find(assetbunlename)?.Size ?? 0;

    public long GetAssetBundleCompressSize(string assetbunlename) => Find(assetbunlename)?.CompressSize ?? 0;
}
