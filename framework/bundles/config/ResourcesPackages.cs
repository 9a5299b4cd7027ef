namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>One file to download: its name, the bytes to come, and whether the server holds it packed.</summary>
public sealed record AssetDownloadItem(string Name, long Size, bool IsCompress);

/// <summary>Finds the files of a package.</summary>
public sealed class ResourcesPackages
{
    private ResourcesPackagesData data = new();

    public ResourcesPackagesData Data => data;
    public string Md5String { get; private set; } = "";

    public bool Load(string fileFullPath)
    {
        Md5String = FileHelper.GetMd5(fileFullPath);
        return AssetBundleJsonReader.ReadFromFile(ref data, fileFullPath);
    }

    public bool LoadFromBytes(byte[] bytes)
    {
        Md5String = KVFileUtil.GetMD5Hash(bytes);
        return AssetBundleJsonReader.ReadFromBytes(ref data, bytes);
    }

    public bool LoadFromScriptableObject(AssetPackagesScriptableObject? so)
    {
        data = new();
        if (so == null)
            return false;
        Md5String = so.MD5;
        foreach (var content in so.Contents)
        {
            var package = new ResourcesPackagesData.Package
            {
                Name = content.PackageName,
                IsExternalPackage = content.IsExternalPackage,
            };
            foreach (var entry in content.AssetDataContents)
                package.AssetsAndBundles[entry.Name ?? ""] = entry;
            Data.Packages[content.PackageName] = package;
        }
        return true;
    }

    public bool Save(string fileFullPath) => AssetBundleJsonWriter.WriteToFile(Data, fileFullPath);

    public ResourcesPackagesData.Package? Find(string name) => Data.Packages.GetValueOrDefault(name);

    /// <summary>The bundles that a package needs; null if there are none.</summary>
    public List<string>? FindAssetBundles(string packName, ResourcesManifest resourcesManifest)
    {
        var bundles = new List<string>();
        foreach (var (name, entry) in Find(packName)?.AssetsAndBundles ?? [])
            if (entry is { IsScene: true })
            {
                if (resourcesManifest.GetAssetBundleNameByScene(name) is { Length: > 0 } holder)
                    bundles.Add(holder);
            }
            else if (entry is { IsAssetBundle: true })
                AddNew(name);
            else
                foreach (string holder in resourcesManifest.GetAllAssetBundleName(name) ?? [])
                    AddNew(holder);
        return bundles.Count > 0 ? bundles : null;

        void AddNew(string name)
        {
            if (!bundles.Contains(name))
                bundles.Add(name);
        }
    }

    /// <summary>What the game doesn't bring along.</summary>
    public List<AssetDownloadItem> FindDownloadFullNames(string packName, ResourcesManifest? resourcesManifest)
    {
        var items = new List<AssetDownloadItem>();
        if (resourcesManifest == null || Find(packName) is not { } package)
            return items;
        foreach (string name in FindAssetBundles(packName, resourcesManifest) ?? [])
            if (resourcesManifest.Find(name) is not { } bundle)
                Log.Error($"{name} ---该assetbundle 不存在,请注意package 是否配置正确");
            else if (!bundle.IsNative)
                items.Add(
                    new(
                        bundle.AssetBundleNameWithVersion,
                        bundle.IsCompress ? bundle.CompressSize : bundle.Size,
                        bundle.IsCompress
                    )
                );
        foreach (var entry in package.AssetsAndBundles.Values)
            if (entry is { AssetType: emPackAssetType.File, Name: { } name })
                items.Add(new(name, entry.Size, IsCompress: false));
        return items;
    }
}
