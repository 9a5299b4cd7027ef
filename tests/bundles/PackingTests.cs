/*
 * Checks that packed files survive the way to the disk, first through Compress alone and then
 * through AssetBundleDownloader against a local server. The second test gives each file name one
 * kind of content or fault, holds the requests back until three run together, and compares the
 * downloader's lists with what lies in the folder. It ends by aborting the same downloader again
 * and again at shifting moments.
 */
using Kelvo.Zanbo;
using Kelvo.Zanbo.AssetBundleManager;

namespace Tests.Bundles;

public class PackingTests
{
    private const string Hello = "hello hello hello hello";

    /// <summary>
    /// Must unpack to exactly Hello. Both tests rely on that, and the second also takes its length
    /// as the packed size.
    /// </summary>
    private const string ByXz = "XQAAgAD//////////wA0GUnujelWC9XFo///eKQAAA==";

    /// <summary>Ours and those of `xz --format=lzma`. A broken one leaves nothing behind.</summary>
    [Fact]
    public void PackedFilesComeBackWhole()
    {
        string folder = Directory.CreateTempSubdirectory().FullName,
            plain = Path.Combine(folder, "a"),
            packed = Compress.GetCompressFileName(plain);
        File.WriteAllText(plain, Hello);
        Assert.True(Compress.CompressFile(plain));
        byte[] ours = File.ReadAllBytes(packed);
        foreach (byte[] good in new[] { ours, Convert.FromBase64String(ByXz) })
        {
            // Without this the text written above would still be there, and the comparison would
            // pass even if nothing was unpacked.
            File.Delete(plain);
            File.WriteAllBytes(packed, good);
            Assert.True(Compress.DecompressFile(packed));
            Assert.Equal(Hello, File.ReadAllText(plain));
        }
        // One lacks its last eight bytes, one has only its first nine, and one has bytes 1 to 4
        // set to 255 with the rest intact.
        foreach (byte[] bad in new[] { ours[..^8], ours[..9], [ours[0], 255, 255, 255, 255, .. ours[5..]] })
        {
            File.WriteAllBytes(packed, bad);
            Assert.False(Compress.DecompressFile(packed));
            // The last good round left a plain file here, so a failed unpacking must also clear
            // away an older result.
            Assert.False(File.Exists(plain));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Three at a time, until all have ended. A packed file counts when it is unpacked and right, and never takes more room
    /// than its list says.
    /// </summary>
    [Fact]
    public void ManyFilesComeTogether()
    {
        using var server = new BundleServer();
        using var game = new PackedGame();
        using var play = new Playthrough(game.Options());
        var manifest = new ResourcesManifest();
        string[] names = ["a", "b", "c", "d", "missing", "packed", "false", "large"];
        foreach (string name in names)
        {
            // "false" is listed with the hash of its own 28 characters, but the server sends the
            // packed 23 of Hello. "large" has the right hash, but its list allows 22 bytes for 23.
            // "missing" is listed and not served.
            byte[] content = KVFileUtil.GetBytes(name is "packed" or "large" ? Hello : Hello + name);
            var bundle = manifest.Data.AssetBundles[name] = new()
            {
                AssetBundleName = name,
                IsCompress = name is "packed" or "false" or "large",
                Md5 = KVFileUtil.GetMD5Hash(content),
                Size = name == "large" ? content.Length - 1 : content.Length,
                CompressSize = Convert.FromBase64String(ByXz).Length,
            };
            if (bundle.IsCompress)
                server.Files[$"{name}_0.7z"] = Convert.FromBase64String(ByXz);
            else if (name != "missing")
                server.Files[$"{name}_0"] = content;
        }
        var (atOnce, most) = (0, 0);
        // Holds requests until three are open together. A downloader that ran fewer at once would
        // stay stuck here, and one that ran more would raise the highest count above three.
        var three = new TaskCompletionSource();
        server.Misbehaves = async (_, _) =>
        {
            int now = Interlocked.Increment(ref atOnce);
            // Requests arrive on several threads, and reading and raising the maximum must be one
            // step.
            lock (three)
                most = Math.Max(most, now);
            if (now == AssetBundleDownloader.CONCURRENCE_DOWNLOAD_NUMBER)
                three.TrySetResult();
            await three.Task;
            Interlocked.Decrement(ref atOnce);
            return false;
        };

        var downloader = new AssetBundleDownloader(
            server.Domain + BundleServer.Folder,
            AssetBundleDownloader.CONCURRENCE_DOWNLOAD_NUMBER
        );
        downloader.Start(game.Downloads, names, manifest, null);
        OutsideWorld.Await(() => downloader.IsDone);
        Assert.Equal(3, most);
        Assert.Equal(emErrorCode.DownloadFailed, downloader.ErrorCode);
        // The lists name files as the server does, with .7z, while the folder holds the unpacked
        // packed_0.
        Assert.Equal(["a_0", "b_0", "c_0", "d_0", "packed_0.7z"], downloader.CompleteDownloads.Order());
        Assert.Equal(["false_0.7z", "large_0.7z", "missing_0"], downloader.FailedDownloads.Order());
        Assert.Equal(
            ["a_0", "b_0", "c_0", "d_0", "packed_0"],
            Directory
                .GetFiles(game.Downloads)
                .Select(Path.GetFileName)
                .Where(name => !name!.EndsWith(".download"))
                .Order()
        );

        server.Misbehaves = (_, _) => Task.FromResult(false);
        for (int i = 0; i < 100; i++) // whatever it does just then
        {
            downloader.Start(game.Downloads, ["false"], manifest, null);
            // Whole division gives pauses of 0 to 4 milliseconds, twenty rounds each, so the abort
            // meets different stages of the download.
            Thread.Sleep(i / 20);
            downloader.Abort();
            Assert.Equal((true, emErrorCode.DownloadFailed), (downloader.IsDone, downloader.ErrorCode));
        }
    }
}
