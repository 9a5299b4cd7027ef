/*
 * Builds a throwaway game on disk for the bundle tests. Write fills the packaged and the player's
 * folders with small zip bundles and their manifest, Options points a game at both, and Launch
 * starts the bundle manager, which is then reached through Manager. Bundles must be written before
 * whatever reads them starts. Dispose removes the whole temporary folder, so no test sees
 * another's files.
 */
using System.Text;
using Kelvo.Zanbo.AssetBundleManager;
using Manager = Kelvo.Zanbo.AssetBundleManager.AssetBundleManager;

namespace Tests.Bundles;

/// <summary>A game of its own with a packaged and a player's folder on the disk.</summary>
internal sealed class PackedGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public string Packaged => Path.Combine(folder, "packaged");
    public string Own => Path.Combine(folder, "own");
    public string Bundles => Path.Combine(Packaged, "app/AssetBundle/Android");
    public string Downloads => Path.Combine(Own, "AssetBundle/Android");

    public static Manager Manager => Kelvo.Zanbo.AssetBundleManager.AssetBundleManager.Ins!;

    public GameOptions Options(params (string Name, string Value)[] settings) =>
        new()
        {
            Seed = 1,
            Packaged = Packaged,
            Folder = Own,
            Settings = settings.ToDictionary(setting => setting.Name, setting => setting.Value),
        };

    /// <summary>Small bundles of texts: each asset "a" in bundle "b" says "b".</summary>
    public PackedGame Write(params ResourcesManifestData.AssetBundle[] bundles)
    {
        var manifest = new ResourcesManifest();
        foreach (var bundle in bundles)
        {
            manifest.Data.AssetBundles[bundle.AssetBundleName] = bundle;
            // The manifest lists both kinds, but only native bundles lie in the package. The
            // others go to the player's folder, as if downloaded before.
            string path = Path.Combine(bundle.IsNative ? Bundles : Downloads, bundle.AssetBundleNameWithVersion);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // Create mode refuses an existing file, so a bundle with the same name and version can
            // be written only once per game.
            using var zip = System.IO.Compression.ZipFile.Open(path, System.IO.Compression.ZipArchiveMode.Create);
            foreach (string asset in bundle.Assets)
            {
                using var content = zip.CreateEntry(asset).Open();
                content.Write(Encoding.UTF8.GetBytes(bundle.AssetBundleName));
            }
        }
        Assert.True(manifest.Save(Path.Combine(Bundles, "ResourcesManifest.cfg")));
        // An empty list of packages, so every bundle is known from the manifest alone.
        File.WriteAllText(Path.Combine(Bundles, "ResourcesPackage.cfg"), """{"Packages":{}}""");
        return this;
    }

    public static void Launch() => new AssetBundleManagerInitializer().Initialize();

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
