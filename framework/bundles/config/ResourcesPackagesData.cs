namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>What is downloaded together, as "ResourcesPackage.cfg" has it.</summary>
public sealed class ResourcesPackagesData
{
    public Dictionary<string, Package?> Packages
    {
        get;
        set => field = value ?? [];
    } = [];

    public sealed class Package
    {
        public string? Name { get; set; }
        public Dictionary<string, AssetData?> AssetsAndBundles
        {
            get;
            set => field = value ?? [];
        } = [];
        public bool IsExternalPackage { get; set; }
    }

    public sealed class AssetData
    {
        public AssetData() { }

        public AssetData(string name, bool isAssetBundle, bool isScene, emPackAssetType assetType, long size) =>
            (Name, IsAssetBundle, IsScene, AssetType, Size) = (
                name,
                isAssetBundle,
                isScene,
                isAssetBundle ? emPackAssetType.AssetBundle : assetType,
                size
            );

        public string? Name { get; set; } // of a bundle, a file; the path of a scene or an asset
        public bool IsAssetBundle { get; set; }
        public bool IsScene { get; set; }
        public emPackAssetType AssetType { get; set; }
        public long Size { get; set; } // bytes, of a plain file
    }
}

public enum emPackAssetType
{
    AssetBundle = 0,
    File = 1, // downloaded unchanged
    NormalAsset = 2,
}
