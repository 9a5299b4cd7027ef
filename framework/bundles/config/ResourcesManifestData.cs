namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Which bundles there are and what they hold, as "ResourcesManifest.cfg" has it.</summary>
public sealed class ResourcesManifestData
{
    public int Version { get; set; }
    public Dictionary<string, AssetBundle?> AssetBundles
    {
        get;
        set => field = value ?? [];
    } = [];
    public Dictionary<string, Scene?> Scenes
    {
        get;
        set => field = value ?? [];
    } = []; // by level name

    public sealed class AssetBundle
    {
        public string AssetBundleName
        {
            get;
            set => field = value ?? "";
        } = "";
        public List<string> Assets
        {
            get;
            set => field = value ?? [];
        } = []; // paths in lower case
        public List<string> Scenes
        {
            get;
            set => field = value ?? [];
        } = [];
        public List<string> Dependencies
        {
            get;
            set => field = value ?? [];
        } = []; // bundles to open before this one
        public bool IsExternalBundle { get; set; }
        public string? HashCode { get; set; }
        public int VersionCode { get; set; }
        public long Size { get; set; } // bytes
        public long CompressSize { get; set; } // bytes to download
        public bool IsCompress { get; set; } // on the server
        public bool IsNative { get; set; } // comes with the game; otherwise it is downloaded
        public bool IsPermanent { get; set; } // once open, it stays open
        public string? Md5 { get; set; }
        public string? Crc32Value { get; set; }

        /// <summary>The name of its file.</summary>
        public string AssetBundleNameWithVersion => $"{AssetBundleName}_{VersionCode}";
    }

    public sealed class Scene
    {
        public string? SceneLevelName { get; set; }
        public string? ScenePath { get; set; }
        public bool IsExternalScene { get; set; }
    }
}
