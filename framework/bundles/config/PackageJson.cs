namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The smaller games within a collection, as "Package.json" has them.</summary>
public sealed class PackageJsonData
{
    public List<SubPkgData> SubPkgDatas
    {
        get;
        set => field = value ?? [];
    } = [];

    public sealed class SubPkgData
    {
        public string? iconPath { get; set; }
        public string? name { get; set; }
        public string? timestamp { get; set; }
        public string? subpkgPath { get; set; } // a folder among the downloaded bundles
    }
}

public sealed class PackageJson
{
    private PackageJsonData data = new();

    public PackageJsonData Data => data;

    /// <summary>Afterwards all paths are full ones; the icon's lies in its game's folder.</summary>
    public bool Load()
    {
        if (!AssetBundleJsonReader.ReadFromFile(ref data, Common.GetInitialFileFullName(Common.PACKAGEJSON_NAME)))
            return false;
        foreach (var package in Data.SubPkgDatas)
        {
            string folder = Common.Inside(Common.PATH, package.subpkgPath ?? "");
            (package.subpkgPath, package.iconPath) = (folder, Common.Inside(folder, package.iconPath ?? ""));
        }
        return true;
    }

    public bool Save(string file_name) => AssetBundleJsonWriter.WriteToFile(Data, file_name);
}
