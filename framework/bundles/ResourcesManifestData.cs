namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Which bundles there are and what they hold.</summary>
public sealed class ResourcesManifestData
{
    public int Version { get; set; }
    public OrderedDictionary<string, AssetBundle> AssetBundles { get; set; } = [];

    public sealed class AssetBundle
    {
        public string AssetBundleName { get; set; } = "";
        public List<string> Assets { get; set; } = []; // paths in lower case
        public List<string> Dependencies { get; set; } = []; // bundles to open before this one
        public bool IsPermanent { get; set; } // once open, it stays open
    }
}
