using System.IO.Compression;
using System.Text;
using Kelvo.Zanbo;
using Kelvo.Zanbo.AssetBundleManager;
using static Tests.Bundles.PackedGame;

namespace Tests.Bundles;

public class LoadingTests
{
    private static ResourcesManifestData.AssetBundle Bundle(string name, params string[] assets) =>
        new()
        {
            AssetBundleName = name,
            Assets = [.. assets],
            IsNative = true,
            VersionCode = 7,
        };

    /// <summary>Several bundles may have the same asset: the first that opens is asked, with all that it needs.</summary>
    [Fact]
    public void AnAssetComesFromTheFirstBundleThatOpens()
    {
        var gone = Bundle("gone", "assets/a.txt");
        var proud = Bundle("proud", "assets/a.txt");
        proud.Dependencies.Add("gone");
        var permanent = Bundle("permanent", "assets/b.txt");
        permanent.IsPermanent = true;
        using var game = new PackedGame().Write(gone, proud, Bundle("good", "assets/a.txt"), permanent);
        File.Delete(Path.Combine(game.Bundles, "gone_7"));
        using var play = new Playthrough(game.Options());
        Assert.Null(ResourcesManager.Load<string>("assets/a.txt"));
        Launch();

        Assert.Equal("good", ResourcesManager.Load<string>("Assets/A.txt"));
        Assert.Equal("permanent", ResourcesManager.Load<string>("assets/b.txt"));
        Assert.Null(ResourcesManager.Load<string>("assets/c.txt"));
        Assert.Equal((true, false), (Manager.IsAssetExist("assets/a.txt"), Manager.IsAssetExist("assets/c.txt")));

        File.Delete(Path.Combine(game.Bundles, "permanent_7"));
        Assert.Equal("permanent", ResourcesManager.Load<string>("assets/b.txt")); // still open
        Manager.UnloadAssetBundle("permanent", true);
        Assert.Null(ResourcesManager.Load<string>("assets/b.txt"));
        game.Write(permanent);
        Assert.Null(ResourcesManager.Load<string>("assets/b.txt")); // it wasn't there, and isn't tried at each sound
        Manager.UnloadAssetBundle("permanent", true);
        Assert.Equal("permanent", ResourcesManager.Load<string>("assets/b.txt"));
    }

    /// <summary>A scene is built in code; its bundle opens first, and whoever asked learns when it is there.</summary>
    [Fact]
    public void ASceneBringsItsBundle()
    {
        const string Name = "tests/bundled";
        string? found = "";
        Scenes.Add(Name, 99, _ => { });
        using var game = new PackedGame().Write(Bundle("scene", "assets/a"));
        var manifest = Common.LoadResourcesManifestByPath(Path.Combine(game.Bundles, "ResourcesManifest.cfg"));
        manifest.Find("scene")!.Scenes.Add("scenes/a");
        manifest.Data.Scenes[Name] = new() { SceneLevelName = Name, ScenePath = "scenes/a" };
        manifest.Save(Path.Combine(game.Bundles, "ResourcesManifest.cfg"));
        using var play = new Playthrough(game.Options());
        Launch();

        int calls = 0;
        Assert.False(SceneResourcesManager.LoadSceneAsync("欢迎界面", _ => calls++, LoadSceneMode.Single)); // in no bundle
        Assert.True(
            SceneResourcesManager.LoadSceneAsync(
                Name,
                name =>
                {
                    calls++;
                    found = Scenes.Active.Name;
                },
                LoadSceneMode.Single
            )
        );
        play.Wait(1);
        Assert.Equal((1, Name), (calls, found));
        Assert.Null(Scenes.Active.First<CoroutineExecutor>());
    }

    /// <summary>However broken the lists are, the start goes on, and the game knows.</summary>
    [Theory]
    [InlineData("""{"AssetBundles":{}}""", "{}", true)]
    [InlineData("""{"AssetBundles":null}""", "no list", true)]
    [InlineData("""{"AssetBundles":{"a":null}}""", null, true)]
    [InlineData("no list", "{}", false)]
    [InlineData("", "{}", false)]
    [InlineData(null, "{}", false)]
    public void ABrokenListIsNoticed(string? manifest, string? packages, bool isReady)
    {
        using var game = new PackedGame().Write();
        Replace("ResourcesManifest.cfg", manifest);
        Replace("ResourcesPackage.cfg", packages);
        using var play = new Playthrough(game.Options());
        var start = new AssetBundleManagerInitializer();
        start.Initialize();
        Assert.True(start.Done);
        Assert.Equal(isReady, Manager.IsReady);
        Assert.Equal(isReady ? emErrorCode.None : emErrorCode.LoadResourcesManiFestFailed, Manager.ErrorCode);
        Assert.False(Manager.IsExistPackage("unknown"));
        Assert.False(Manager.LoadScene("unknown", LoadSceneMode.Single, true, true));

        game.Write(Bundle("a", "assets/a"));
        Assert.True(Manager.Relaunch());
        Assert.True(Manager.IsReady);

        void Replace(string name, string? text)
        {
            File.Delete(Path.Combine(game.Bundles, name));
            if (text != null)
                File.WriteAllText(Path.Combine(game.Bundles, name), text);
        }
    }

    [Fact]
    public void ListsMayBeGzippedAndMarked()
    {
        using var game = new PackedGame().Write(Bundle("a", "assets/a"), Bundle("b", "assets/a"));
        using var play = new Playthrough(game.Options());
        string plain = File.ReadAllText(Path.Combine(game.Bundles, "ResourcesManifest.cfg"));
        using var zipped = new MemoryStream();
        using (var gzip = new GZipStream(zipped, CompressionLevel.Fastest, leaveOpen: true))
            gzip.Write([.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(plain)]);
        var manifest = new ResourcesManifest();
        Assert.True(manifest.LoadFromBytes(zipped.ToArray()));
        Assert.Equal(["a", "b"], manifest.GetAllAssetBundleName("assets/a")!);
        Assert.Equal(KVJson.Serialize(manifest.Data), plain);
    }

    /// <summary>A list, perhaps from a server, can't reach the player's other files.</summary>
    [Theory]
    [InlineData("../../secret")]
    [InlineData("/etc/hostname")]
    public void NamesStayInTheirFolder(string name)
    {
        using var game = new PackedGame().Write(Bundle("a"));
        using var play = new Playthrough(game.Options());
        Assert.Throws<ArgumentException>(() => Common.GetFileFullName(name));
        Assert.Throws<ArgumentException>(() => Common.GetInitialFileFullName(name));

        var downloader = new AssetBundleDownloader("https://example.org", 3);
        downloader.Start(game.Downloads, [new AssetDownloadItem(name, 1, false)], null);
        Assert.Equal((true, emErrorCode.DownloadFailed), (downloader.IsDone, downloader.ErrorCode));
    }

    /// <summary>A package is what its entries name: a bundle, all holders of an asset, a scene's bundle, a file.</summary>
    [Fact]
    public void APackageKnowsItsFiles()
    {
        using var play = new Playthrough();
        var manifest = new ResourcesManifest();
        var packed = Bundle("packed");
        (packed.IsNative, packed.IsCompress, packed.CompressSize, packed.Size) = (false, true, 3, 9);
        var scene = Bundle("scene");
        (scene.IsNative, scene.Size) = (false, 5);
        scene.Scenes.Add("scenes/harbour");
        foreach (var bundle in new[] { packed, scene, Bundle("one", "assets/a"), Bundle("two", "assets/a") })
            manifest.Data.AssetBundles[bundle.AssetBundleName] = bundle;
        manifest.Build();
        var packages = new ResourcesPackages();
        var package = packages.Data.Packages["all"] = new();
        package.AssetsAndBundles["packed"] = new("packed", true, false, emPackAssetType.File, 0);
        package.AssetsAndBundles["assets/a"] = new("assets/a", false, false, emPackAssetType.NormalAsset, 0);
        package.AssetsAndBundles["scenes/harbour"] = new("scenes/harbour", true, true, emPackAssetType.AssetBundle, 0);
        package.AssetsAndBundles["readme"] = new("readme", false, false, emPackAssetType.File, 4);

        Assert.Equal(["packed", "one", "two", "scene"], packages.FindAssetBundles("all", manifest));
        Assert.Equal(
            [new("packed_7", 3, true), new("scene_7", 5, false), new("readme", 4, false)],
            packages.FindDownloadFullNames("all", manifest)
        );
    }

    [Fact]
    public void NamesAreEscapedTwiceButForTheirSlashes()
    {
        Assert.Equal("a%2520b/%25E4%25BD%25A0", Common.EscapeURL("a b/你"));
        Assert.Equal("a b/你", Common.UnEscapeURL("a%2520b/%25E4%25BD%25A0"));
    }
}
