/*
 * Plays a game whose Chinese voices were left out of the package and lie on a server. Packing
 * splits the bundles, the first launch loses its connection halfway and succeeds after the scene
 * is loaded again, and the second launch must find the voices on disk. Both launches share the
 * same options and folders, which is what carries the download from one to the other.
 */
using Kelvo.Product;
using Kelvo.Zanbo.AssetBundleManager;
using Kitchen.Foundation.Sound;
using Tests.Product;

namespace Tests.Bundles;

public class VoiceRoadTests
{
    private const string Bundle = "audio_master/kitchen/$voice/zh";

    /// <summary>
    /// A build without Chinese voices: the child hears English at first. While it plays, the voices come from the server, even
    /// if the line is cut once; the next greeting is Chinese. Afterwards nothing is asked any more.
    /// </summary>
    [Fact]
    public void MissingVoicesComeWhileTheChildPlays()
    {
        using var server = new BundleServer();
        using var game = new PackedGame();
        string offered = Path.Combine(game.Packaged, "..", "server");
        Assert.Equal(0, Packing.Run([game.Bundles, "--download", "voice_zh", "--server", offered]));
        // The server knows files by their path below the offered folder, so relative paths become
        // its keys.
        foreach (string file in Directory.GetFiles(offered, "*", SearchOption.AllDirectories))
            server.Files[Path.GetRelativePath(offered, file)] = File.ReadAllBytes(file);
        File.WriteAllText(
            Path.Combine(game.Packaged, "zanbo.cfg"),
            "[app]\nroot_download_name = kitchen\nresource_secret_key = pssst"
        );
        int cuts = 0;
        server.Misbehaves = async (context, file) =>
        {
            // Only the first request is cut. It gets half the file and a broken connection; from
            // the second on, false leaves the answer to the server.
            if (cuts++ > 0)
                return false;
            await BundleServer.Send(context, file, stopsAt: file.Length / 2);
            context.Abort();
            return true;
        };
        var options = game.Options(
            ("language", "zh"),
            ("network", "2"),
            ("resource_host", server.Domain),
            ("resource_domain", server.Domain),
            ("resource_access_key", "kitchen")
        );

        var log = new List<string>();
        using (
            var play = RoadTests.Launch(
                options,
                desktop =>
                {
                    // Hooked up during the launch, so that messages from the start of the game are
                    // caught too.
                    Log.Written += entry => log.Add(entry.Text);
                    return desktop;
                }
            )
        )
        {
            play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
            play.Step();
            Assert.True(DownloadSoundManager.Ins.IsPlaying()); // it says why
            // The length of the clip tells the languages apart: the same key must later give a
            // clip of another length.
            float english = Tarnix.AudioManager.GetAudioClip(Sounds.WholeKey(Lines.HelloIAmPobbi))!.Length;
            play.Await(() => Downloader.IsDone);
            Assert.Equal(emErrorCode.DownloadAssetBundleFailed, Downloader.ErrorCode);

            // The failed download isn't taken up by waiting; loading the scene anew starts the
            // next attempt.
            Scenes.Load("欢迎界面"); // the child comes back
            play.Step(2);
            // The property looks the downloader up at each check, so this sees the one that
            // belongs to the new attempt.
            play.Await(() => Downloader is { IsDone: true, ErrorCode: emErrorCode.None });
            Assert.NotEqual(english, Tarnix.AudioManager.GetAudioClip(Sounds.WholeKey(Lines.HelloIAmPobbi))!.Length);
            Assert.Contains(log, entry => entry.Contains("root_download_name"));
            // The log may name the settings, but must hold neither the secret key nor a signature
            // made with it.
            Assert.DoesNotContain(log, entry => entry.Contains("pssst") || entry.Contains("Signature"));
        }
        // Exactly one file may remain, so the half from the cut connection must not lie beside the
        // whole one.
        string voices = Assert.Single(Directory.GetFiles(game.Downloads, "*", SearchOption.AllDirectories));
        var manifest = Common.LoadResourcesManifestByPath(Path.Combine(game.Bundles, "ResourcesManifest.cfg"));
        Assert.Equal(manifest.Find(Bundle)!.Md5, FileHelper.GetMd5(voices));

        // Forgets the requests of the first launch, so that the list at the end speaks for the
        // second alone.
        server.Asked.Clear();
        using (var play = RoadTests.Launch(options))
        {
            play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
            play.Wait(1);
            // With the voices on disk the part that downloads isn't even created.
            Assert.Null(DomainManager.Ins);
        }
        Assert.Empty(server.Asked);
    }

    /// <summary>
    /// Usable only while DomainManager exists; in the second launch it would throw.
    /// </summary>
    private static PackageDownloader Downloader => DomainManager.Ins!.Object.Get<PackageDownloader>()!;
}
