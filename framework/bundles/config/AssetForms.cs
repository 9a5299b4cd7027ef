namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The manifest as an asset of the game, for builds that don't read it from its file.</summary>
public sealed class AssetBundleScriptableObject
{
    public ResourcesManifestData.AssetBundle[] AssetBundleContents { get; set; } = [];
    public ResourcesManifestData.Scene[] SceneContaents { get; set; } = [];
    public int Version { get; set; }
    public string MD5 { get; set; } = "";
}

/// <summary>The same for the list of packages.</summary>
public sealed class AssetPackagesScriptableObject
{
    public PackageData[] Contents { get; set; } = [];
    public string MD5 { get; set; } = "";

    public sealed class PackageData
    {
        public ResourcesPackagesData.AssetData[] AssetDataContents { get; set; } = [];
        public bool IsExternalPackage { get; set; }
        public string PackageName { get; set; } = "";
    }
}
