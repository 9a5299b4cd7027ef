using Kelvo.Product;
using Kelvo.Zanbo;
using Kelvo.Zanbo.AssetBundleManager;
using Tests.Product;
using static Kelvo.Zanbo.AssetBundleManager.PackageDownloader;
using static Tests.Bundles.PackedGame;

namespace Tests.Bundles;

public class DownloadServiceTests
{
    private static ResourcesManifestData.AssetBundle Bundle(string name, bool isNative = true) =>
        new()
        {
            AssetBundleName = name,
            IsNative = isNative,
            VersionCode = 7,
        };

    /// <summary>The server can undo a signature; the log never has it.</summary>
    [Fact]
    public void ASignatureCanBeUndone()
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string>
                {
                    ["resource_host"] = "example.org",
                    ["resource_secret_key"] = "pssst",
                },
            }
        );
        string address = KelvoSigner.Encrypt("/a b", out _, out string expires, out string signature, 60);
        Assert.StartsWith("https://example.org/api.php/v3/get_file_url?", address);
        Assert.True(KelvoSigner.Decrypt(address));
        int plain = $"kvres-01|{expires}|/a%20b|{Convert.ToBase64String("pssst"u8)}".Length;
        Assert.Equal(plain + 3 * (2 * int.Parse(signature[^3..]) + 1), signature.Length);
    }

    /// <summary>However a download ends, it says so once, and the next one may begin.</summary>
    [Theory]
    [InlineData("no server", emErrorCode.InvalidCommonURL, emState.Failed)]
    [InlineData("no domain", emErrorCode.InvalidCommonURL, emState.Failed)]
    [InlineData("silent server", emErrorCode.InvalidCommonURL, emState.Failed)]
    [InlineData("stopped", emErrorCode.Abort, emState.Abort)]
    [InlineData("unknown package", emErrorCode.NotFindAssetBundle, emState.Failed)]
    [InlineData("no network", emErrorCode.NotReachable, emState.Failed)]
    [InlineData("broken list", emErrorCode.DownloadAssetBundleFailed, emState.Failed)]
    [InlineData("all there", emErrorCode.None, emState.Completed)]
    public void ADownloadEndsOnce(string what, emErrorCode code, emState state)
    {
        using var server = new BundleServer();
        using var silent = new LocalServer(context => Task.Delay(-1, context.RequestAborted));
        using var game = new PackedGame().Write(Bundle("far", isNative: what == "all there"));
        File.WriteAllText(
            Path.Combine(game.Bundles, "ResourcesPackage.cfg"),
            """{"Packages":{"far":{"AssetsAndBundles":{"far":{"Name":"far","IsAssetBundle":true}}}}}""".Replace(
                "\"Name\":\"far\"",
                what == "broken list" ? "\"Name\":\"../../../far\"" : "\"Name\":\"far\""
            )
        );
        if (what == "all there")
            FileHelper.WriteTextToFile(Path.Combine(game.Downloads, "far_7"), "");
        else
            File.Delete(Path.Combine(game.Downloads, "far_7"));
        using var play = new Playthrough(
            game.Options(
                ("network", what == "no network" ? "0" : "2"),
                (
                    "resource_host",
                    what is "silent server" or "stopped" ? silent.Address
                    : what == "no server" ? ""
                    : server.Domain
                ),
                ("resource_access_key", "kitchen")
            )
        );
        var downloader = SceneObject.Create("downloads").Add<PackageDownloader>();
        string package = what == "unknown package" ? "near" : "far";
        List<string> domains = what == "no domain" ? [] : [server.Domain];
        Assert.False(downloader.StartDownload(domains, [package], null, null)); // nobody knows the bundles yet
        Launch();

        var ends = new List<string>();
        downloader.OnSuccessDone += _ => ends.Add("good");
        downloader.OnFailDone += _ => ends.Add("bad");
        var states = new List<emState>();
        Assert.True(
            downloader.StartDownload(
                domains,
                [package],
                one =>
                {
                    if (states.LastOrDefault() != one.CurrentState)
                        states.Add(one.CurrentState);
                },
                _ => ends.Add("end")
            )
        );
        Assert.False(downloader.StartDownload(domains, [package], null, null)); // one at a time
        if (what == "stopped")
            downloader.AbortDownload();
        play.Await(() => downloader.IsDone, frameTime: what == "silent server" ? 0.1f : 0);
        play.Step(3);
        Assert.Equal((code, state), (downloader.ErrorCode, states[^1]));
        Assert.Equal(["end", code == emErrorCode.None ? "good" : "bad"], ends);
        Assert.True(downloader.StartDownload(domains, [package], null, null));
        play.Game.Exceptions.Clear(); // a broken list leaves one
    }

    /// <summary>The address that this computer has kept is dead, and so is the list beside it: the next game finds the new one.</summary>
    [Fact]
    public void AfterAFailureTheListIsFetchedAnew()
    {
        const string Dead = "http://127.0.0.1:9/";
        using var server = new BundleServer();
        using var game = new PackedGame().Write(Bundle("far", isNative: false));
        File.Delete(Path.Combine(game.Downloads, "far_7"));
        server.Files["far_7"] = [1];
        File.WriteAllText(
            Path.Combine(game.Bundles, "ResourcesPackage.cfg"),
            """{"Packages":{"far":{"AssetsAndBundles":{"far":{"Name":"far","IsAssetBundle":true}}}}}"""
        );
        File.WriteAllText(Path.Combine(game.Own, "domain.json"), $$"""{"data":[{"domian":["{{Dead}}"]}]}""");
        for (int start = 0; start < 2; start++)
        {
            using var play = new Playthrough(
                game.Options(
                    ("network", "2"),
                    ("resource_host", server.Domain),
                    ("resource_domain", Dead),
                    ("resource_access_key", "kitchen")
                )
            );
            Launch();
            SceneObject.Create("domains").Add<DomainManager>();
            var downloader = SceneObject.Create("downloads").Add<PackageDownloader>();
            DomainManager.DownloadFromUrlCombine(downloader, "far");
            play.Await(() => downloader.IsDone);
            Assert.Equal(start, server.Asked.Count);
        }
    }

    /// <summary>A server abroad is given up, and the list says where to go; without a list the download fails, but ends.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheListKnowsABetterServer(bool hasList)
    {
        using var server = new BundleServer();
        using var game = new PackedGame().Write(Bundle("far"));
        using var play = new Playthrough(
            game.Options(("network", "2"), ("resource_host", hasList ? server.Domain : ""))
        );
        Launch();
        SceneObject.Create("domains").Add<DomainManager>();
        var downloader = SceneObject.Create("downloads").Add<PackageDownloader>();
        KelvoSigner.NowStandbyDomainUrl = "https://example.org/";
        for (int visit = 0; visit < 2; visit++)
        {
            bool hasEnded = false;
            downloader.OnFailDone += _ => hasEnded = true; // there is no such package
            DomainManager.DownloadFromUrlCombine(downloader, "near");
            play.Await(() => hasEnded);
            string domain = hasList ? server.Domain : "";
            Assert.Equal((true, domain, domain), (hasEnded, Common.CommonBaseUrlName, KelvoSigner.NowStandbyDomainUrl));
        }
    }

    /// <summary>Voices in the player's folder take the place of those that came with the game, if they are for this version.</summary>
    [Theory]
    [InlineData("en_7", false)]
    [InlineData("en_6", true)]
    public void VoicesCanBeBrought(string name, bool staysNative)
    {
        const string Voice = "audio_master/kitchen/$voice/en";
        using var game = new PackedGame().Write(Bundle(Voice));
        string folder = Path.Combine(game.Own, "sound/en");
        FileHelper.WriteTextToFile(Path.Combine(folder, name), "new");
        FileHelper.WriteTextToFile(
            Path.Combine(folder, "config.json"),
            $$"""[{"name":"gone","dest":"x"},{"name":"../../a","dest":"x"},7,{"name":"{{name}}","dest":"kitchen/$voice"}]"""
        );
        using var play = RoadTests.Launch(game.Options(("language", "en")));
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        Assert.Equal("new", File.ReadAllText(Path.Combine(game.Downloads, "audio_master/kitchen/$voice", name)));
        Assert.Equal(staysNative, Manager.ResourcesManifest!.Find(Voice)!.IsNative);
        Assert.Equal(2, play.Game.Exceptions.Count); // the two bad entries
        play.Game.Exceptions.Clear();
    }

    /// <summary>Where a phone's store puts the voices.</summary>
    [Theory]
    [InlineData("audio_master/kitchen/$voice/en", "gbundle#lang_en/audio_master/kitchen/$voice/am_bundle")]
    [InlineData("audio_master/kitchen/$voice/zht", "gbundle#lang_zh/audio_master/kitchen/$voice/am_bundle_zht")]
    [InlineData("audio_master/kitchen/$voice/id", "gbundle#lang_in/audio_master/kitchen/$voice/am_bundle")]
    [InlineData("audio_master/kitchen/sfx", null)]
    [InlineData("audio_master/$kitchen/voice/en", null)]
    [InlineData("pictures/$voice/en", null)]
    public void EachLanguageHasItsPack(string bundle, string? file)
    {
        using var play = new Playthrough();
        Assert.Equal(file == null ? null : $"{Files.Packaged.Root}/{file}", GoogleBundleExtension.ConvertPath(bundle));
    }

    /// <summary>If its own pack isn't there, that for all languages is taken, and else what came with the game.</summary>
    [Theory]
    [InlineData("gbundle#lang_en", "pack")]
    [InlineData("gbundle", "pack")]
    [InlineData("nowhere", "audio_master/kitchen/$voice/en")]
    public void ALanguagePackGoesFirst(string folder, string heard)
    {
        var (voice, pack) = (Bundle("audio_master/kitchen/$voice/en"), Bundle("pack"));
        voice.Assets.Add("assets/a");
        pack.Assets.Add("assets/a");
        using var game = new PackedGame().Write(voice, pack);
        string place = Path.Combine(game.Packaged, folder, "audio_master/kitchen/$voice/am_bundle");
        FileHelper.RenameFile(Path.Combine(game.Bundles, "pack_7"), place, overwrite: false);
        using var play = new Playthrough(game.Options());
        Launch();
        AssetBundleManager.EnableGoogleBundle = true;
        Assert.Equal(heard, ResourcesManager.Load<string>("assets/a"));
    }
}
