using Kelvo.Zanbo;
using Kelvo.Zanbo.AssetBundleManager;
using Microsoft.AspNetCore.Http;
using static Kelvo.Zanbo.HttpAsyDownload.emErrorCode;

namespace Tests.Bundles;

public class DownloadTests
{
    private const string Name = "voices/pobbi_1";
    private const int Half = 5000; // bytes

    private static readonly byte[] file = [.. Enumerable.Range(0, 2 * Half).Select(i => (byte)(i * 7 / 3))];

    /// <summary>A player's folder, a download in it, and the server.</summary>
    private sealed class Bench : IDisposable
    {
        private readonly Playthrough play = new();
        private readonly string folder = Directory.CreateTempSubdirectory().FullName;

        public Bench() => Server.Files[Name] = file;

        public BundleServer Server { get; } = new();
        public HandClock Clock { get; } = new();
        public string Target => Path.Combine(folder, Name);
        public string Partial => Target + DownloadContent.TEMP_EXTENSION_NAME;

        /// <summary>How it ended, and the bytes that it told of.</summary>
        public (HttpAsyDownload.emErrorCode Code, long Told) Download(Action<HttpAsyDownload>? meanwhile = null)
        {
            var manifest = new ResourcesManifest();
            manifest.Data.AssetBundles["voices/pobbi"] = new() { Md5 = KVFileUtil.GetMD5Hash(file) };
            var download = new HttpAsyDownload(Server.Domain + BundleServer.Folder, isSingleUrl: false)
            {
                Manifest = manifest,
                Clock = Clock,
            };
            int ends = 0;
            long told = 0;
            using var end = new ManualResetEventSlim();
            download.Start(
                folder,
                Name,
                (_, count) =>
                {
                    told += count;
                    if (count == 0)
                        End();
                },
                _ => End(),
                offset => told = offset
            );
            meanwhile?.Invoke(download);
            Assert.True(end.Wait(TimeSpan.FromMinutes(1)));
            Assert.Equal((1, true), (ends, download.IsDone));
            Assert.Equal(download.ErrorCode == None, File.Exists(Target));
            return (download.ErrorCode, told);

            void End()
            {
                ends++;
                end.Set();
            }
        }

        /// <summary>Half the file is there from an earlier day.</summary>
        public void LeaveHalf()
        {
            var hasCome = new TaskCompletionSource();
            Server.Misbehaves = async (context, content) =>
            {
                await BundleServer.Send(context, content, stopsAt: Half);
                await hasCome.Task;
                context.Abort();
                return true;
            };
            var (code, _) = Download(download =>
            {
                OutsideWorld.Await(() => download.CompletedLength == Half);
                hasCome.SetResult();
            });
            Assert.Equal(DownloadError, code);
            Server.Misbehaves = null;
            Server.Asked.Clear();
        }

        public void Dispose()
        {
            Server.Dispose();
            play.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Its time comes when a test says so.</summary>
    private sealed class HandClock : TimeProvider
    {
        private Action? ring;

        public void Ring() => ring!();

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan due, TimeSpan period)
        {
            ring = () => callback(state);
            return new Bell();
        }

        private sealed class Bell : ITimer
        {
            public bool Change(TimeSpan dueTime, TimeSpan period) => true;

            public void Dispose() { }

            public ValueTask DisposeAsync() => default;
        }
    }

    /// <summary>
    /// Whatever a server does, a file never has its name with wrong bytes in it, and the next honest server brings it.
    /// </summary>
    [Theory]
    [InlineData("honest", None, false)]
    [InlineData("honest", None, true)]
    [InlineData("missing", NoResponse, false)]
    [InlineData("missing", NoResponse, true)]
    [InlineData("hangs up", DownloadError, false)]
    [InlineData("cuts off", DownloadError, false)]
    [InlineData("wrong bytes", Md5, false)]
    [InlineData("wrong bytes", Md5, true)]
    [InlineData("never says how much", None, false)]
    [InlineData("knows no ranges", None, true)]
    [InlineData("refuses the range", None, true)]
    [InlineData("sends another range", None, true)]
    [InlineData("never sends the rest", Abort, true)]
    [InlineData("has a new file", None, true)]
    [InlineData("sends elsewhere", DownloadError, false)]
    public void AServerMayDoWhatItLikes(string deed, HttpAsyDownload.emErrorCode outcome, bool hasHalf)
    {
        using var bench = new Bench();
        if (hasHalf)
            bench.LeaveHalf();
        bench.Server.Misbehaves = (context, content) => Misbehave(deed, context, content);
        var (code, told) = bench.Download();
        Assert.Equal(outcome, code);
        if (code == None)
            Assert.Equal(file.Length, told);

        bench.Server.Misbehaves = null;
        File.Delete(bench.Target);
        Assert.Equal((None, file.Length), bench.Download());
        Assert.Equal(file, File.ReadAllBytes(bench.Target));
    }

    private static async Task<bool> Misbehave(string deed, HttpContext context, byte[] content)
    {
        var (request, response) = (context.Request.GetTypedHeaders(), context.Response);
        bool wantsRest = request.Range != null;
        switch (deed)
        {
            case "missing":
                response.StatusCode = 404;
                return true;
            case "hangs up":
                context.Abort();
                return true;
            case "cuts off":
                response.ContentLength = content.Length;
                await response.Body.WriteAsync(content.AsMemory(0, 99));
                context.Abort();
                return true;
            case "wrong bytes":
                await BundleServer.Send(context, [.. content.Reverse()]);
                return true;
            case "never says how much":
                await response.Body.WriteAsync(content);
                return true;
            case "knows no ranges" when wantsRest:
            case "has a new file":
                await response.Body.WriteAsync(content);
                return true;
            case "refuses the range" when wantsRest:
                response.StatusCode = 416;
                return true;
            case "sends another range" when wantsRest:
                response.StatusCode = 206;
                response.GetTypedHeaders().ContentRange = new(1, content.Length - 1, content.Length);
                await response.Body.WriteAsync(content.AsMemory(1));
                return true;
            case "never sends the rest" when wantsRest:
                response.StatusCode = 304;
                return true;
            case "sends elsewhere":
                response.Redirect("http://example.org/");
                return true;
            case "refuses the range" or "sends another range" when request.IfModifiedSince == null:
                await response.Body.WriteAsync(content);
                return true;
            default:
                return false;
        }
    }

    /// <summary>A cut connection, a full stop and even a killed game cost nothing that had come.</summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("silence")]
    [InlineData("left")]
    [InlineData("killed")]
    public void TheNextAttemptAsksOnlyForTheRest(string end)
    {
        using var bench = new Bench();
        if (end == "cut")
            bench.LeaveHalf();
        else
        {
            bench.Server.Misbehaves = async (context, content) =>
            {
                await BundleServer.Send(context, content, stopsAt: Half);
                await Task.Delay(-1, context.RequestAborted);
                return true;
            };
            byte[] left = [];
            var (code, _) = bench.Download(download =>
            {
                OutsideWorld.Await(() => download.CompletedLength == Half);
                using var partial = new FileStream(bench.Partial, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
                partial.ReadExactly(left = new byte[partial.Length]);
                if (end == "silence")
                    bench.Clock.Ring();
                else
                    download.Abort();
            });
            Assert.Equal(end == "silence" ? TimeOut : Abort, code);
            if (end == "killed")
                File.WriteAllBytes(bench.Partial, left);
            bench.Server.Misbehaves = null;
            bench.Server.Asked.Clear();
        }
        Assert.Equal((None, file.Length), bench.Download());
        Assert.Equal([$"{Name} 0", $"{Name} {Half}"], bench.Server.Asked); // whether it is still the same, then the rest
        Assert.Equal(file, File.ReadAllBytes(bench.Target));
        Assert.False(File.Exists(bench.Partial));
    }

    /// <summary>A partial file whose last digits say nothing begins anew.</summary>
    [Theory]
    [InlineData(32, '0', 0)]
    [InlineData(33, '0', 1)]
    [InlineData(99, 'x', 0)]
    public void WhatAPartialFileIsWorth(int length, char digit, int offset)
    {
        using var bench = new Bench();
        Directory.CreateDirectory(Path.GetDirectoryName(bench.Partial)!);
        File.WriteAllText(bench.Partial, new string(digit, length));
        var content = new DownloadContent(bench.Target, isNew: false);
        Assert.Equal(offset, content.LastTimeCompletedLength);
        content.Close();
        Assert.Equal((None, file.Length), bench.Download());
    }

    [Fact]
    public void AnUnsafeNameOrAddressGetsNowhere()
    {
        using var bench = new Bench();
        Assert.Throws<ArgumentException>(() =>
            new HttpAsyDownload(bench.Server.Domain, false).Start(Path.GetTempPath(), "../out", null, null, null)
        );
        var download = new HttpAsyDownload("", isSingleUrl: true);
        download.Start(Path.GetDirectoryName(bench.Target)!, "x", null, null, null);
        OutsideWorld.Await(() => download.IsDone);
        Assert.Equal(NoResponse, download.ErrorCode);
    }
}
