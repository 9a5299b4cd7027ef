using System.Globalization;
using System.IO.Compression;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// One bundle: its name and the folder below `resources/` that goes into it. Who downloads `Package` gets this bundle, in a
/// build that leaves it out.
/// </summary>
public sealed record BundleSource(string Name, string Folder, string? Package = null);

/// <summary>
/// Part of each build: writes the bundles and the lists that describe them. A bundle's version comes from what it holds, so
/// the same sounds always give the same file, and a changed one is never taken for the old one.
/// </summary>
public sealed class BundlePacker(string resources, string target, string? server, IReadOnlyCollection<string> leftOut)
{
    private const string Draft = "draft";
    private const int VersionDigits = 7; // of the digest, so that they fit into a whole number

    private static readonly DateTimeOffset always = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly ResourcesManifestData manifest = new();
    private readonly ResourcesPackagesData packages = new();

    public void Pack(IEnumerable<BundleSource> sources)
    {
        foreach (var source in sources)
            Pack(source);
        manifest.Version = VersionOf(
            KVFileUtil.GetMD5Hash(string.Concat(manifest.AssetBundles.Values.Select(bundle => bundle!.Md5)))
        );
        Write(packages, Common.RESOURCES_PACKAGE_FILE_NAME);
        Write(manifest, Common.RESOURCES_MANIFEST_FILE_NAME);
        DeleteOld();
    }

    private void Pack(BundleSource source)
    {
        string draft = Path.Combine(target, Draft);
        KVFileUtil.CreateParentDirectory(draft);
        var bundle = new ResourcesManifestData.AssetBundle
        {
            AssetBundleName = source.Name,
            Assets = Zip(source.Folder, draft),
            IsNative = !leftOut.Contains(source.Package),
            IsPermanent = true,
            Size = FileHelper.GetFileSize(draft),
            Md5 = FileHelper.GetMd5(draft),
        };
        bundle.VersionCode = VersionOf(bundle.Md5);
        manifest.AssetBundles[source.Name] = bundle;
        if (bundle.IsNative)
        {
            KVFileUtil.Move(draft, Path.Combine(target, bundle.AssetBundleNameWithVersion));
            return;
        }

        string packed = Path.Combine(
            server ?? throw new ArgumentException("Where do the downloads go? Say --server FOLDER."),
            Compress.GetCompressFileName(bundle.AssetBundleNameWithVersion)
        );
        KVFileUtil.CreateParentDirectory(packed);
        if (!Compress.CompressFile(draft, packed))
            throw new IOException($"{packed} can't be written.");
        File.Delete(draft);
        (bundle.IsCompress, bundle.CompressSize) = (true, FileHelper.GetFileSize(packed));
        if (!packages.Packages.TryGetValue(source.Package!, out var package))
            packages.Packages[source.Package!] = package = new() { Name = source.Package };
        package!.AssetsAndBundles[source.Name] = new(source.Name, true, false, emPackAssetType.AssetBundle, 0);
    }

    /// <summary>Stored, not compressed: sounds are small already, and it opens at once. Answers the assets' paths.</summary>
    private List<string> Zip(string folder, string file)
    {
        string from = Path.Combine(resources, folder);
        var assets = new List<string>();
        using var zip = new ZipArchive(File.Create(file), ZipArchiveMode.Create);
        foreach (
            string path in Directory.GetFiles(from, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        )
        {
            string asset = $"assets/{folder}/{Path.GetRelativePath(from, path).Replace('\\', '/')}";
            var entry = zip.CreateEntry(asset, CompressionLevel.NoCompression);
            entry.LastWriteTime = always;
            using var content = entry.Open();
            content.Write(File.ReadAllBytes(path));
            assets.Add(asset.ToLowerInvariant());
        }
        return assets;
    }

    private void Write(object list, string name)
    {
        string draft = Path.Combine(target, Draft);
        if (!AssetBundleJsonWriter.WriteToFile(list, draft))
            throw new IOException($"{name} can't be written.");
        KVFileUtil.Move(draft, Path.Combine(target, name));
    }

    private void DeleteOld()
    {
        var wanted = manifest
            .AssetBundles.Values.Where(bundle => bundle!.IsNative)
            .Select(bundle => bundle!.AssetBundleNameWithVersion)
            .Append(Common.RESOURCES_MANIFEST_FILE_NAME)
            .Append(Common.RESOURCES_PACKAGE_FILE_NAME)
            .Select(name => Path.GetFullPath(Path.Combine(target, name)))
            .ToHashSet();
        foreach (string file in Directory.GetFiles(target, "*", SearchOption.AllDirectories))
            if (!wanted.Contains(Path.GetFullPath(file)))
                File.Delete(file);
    }

    private static int VersionOf(string digest) =>
        int.Parse(digest.AsSpan(0, VersionDigits), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
