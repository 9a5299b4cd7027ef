using System.Collections.Concurrent;
using System.Net;
using Kelvo.Zanbo.AssetBundleManager;
using Microsoft.AspNetCore.Http;

namespace Tests.Bundles;

/// <summary>
/// The maker's server, on this computer: it knows its domains, tells where files lie to who signs well, and goes on with a
/// download. `Misbehaves` may answer in its place.
/// </summary>
internal sealed class BundleServer : IDisposable
{
    public const string Folder = "files/"; // where it says that everything lies

    private static readonly DateTimeOffset age = new(2026, 1, 2, 3, 4, 5, TimeSpan.Zero);

    private readonly LocalServer server;

    public BundleServer() => server = new(Reply);

    public ConcurrentDictionary<string, byte[]> Files { get; } = [];
    public Func<HttpContext, byte[], Task<bool>>? Misbehaves { get; set; }
    public ConcurrentQueue<string> Asked { get; } = []; // each file, from which byte on
    public string Domain => server.Address + "/";

    public void Dispose() => server.Dispose();

    private async Task Reply(HttpContext context)
    {
        string path = WebUtility.UrlDecode(context.Request.Path.Value!);
        switch (path)
        {
            case "/apijson/3d/resourse_2_0.json":
                await context.Response.WriteAsync($$"""{"data":[{"domian":["{{Domain}}"]}]}""");
                return;
            case "/api.php/v3/get_file_url":
                var form = await context.Request.ReadFormAsync();
                bool isOurs = form["AccessKey"] == "kitchen" && KelvoSigner.Decrypt($"Signature={form["Signature"]}");
                await context.Response.WriteAsync($$"""{"data":[{"url":"{{(isOurs ? Folder : "")}}"}]}""");
                return;
        }
        if (!path.StartsWith("/" + Folder) || !Files.TryGetValue(path[(Folder.Length + 1)..], out byte[]? file))
        {
            context.Response.StatusCode = 404;
            return;
        }
        long from = context.Request.GetTypedHeaders().Range?.Ranges.First().From ?? 0;
        Asked.Enqueue($"{path[(Folder.Length + 1)..]} {from}");
        context.Response.GetTypedHeaders().LastModified = age;
        if (Misbehaves == null || !await Misbehaves(context, file))
            await Send(context, file);
    }

    public static Task Send(HttpContext context, byte[] file, int? stopsAt = null)
    {
        var (wish, response) = (context.Request.GetTypedHeaders(), context.Response);
        int from = (int)(wish.Range?.Ranges.First().From ?? 0);
        if (wish.Range == null && wish.IfModifiedSince == age)
        {
            response.StatusCode = 304;
            return Task.CompletedTask;
        }
        if (from >= file.Length)
        {
            response.StatusCode = 416;
            return Task.CompletedTask;
        }
        if (wish.Range != null)
        {
            response.StatusCode = 206;
            response.GetTypedHeaders().ContentRange = new(from, file.Length - 1, file.Length);
        }
        response.ContentLength = file.Length - from;
        return response
            .Body.WriteAsync(file, from, (stopsAt ?? file.Length) - from)
            .ContinueWith(_ => response.Body.FlushAsync())
            .Unwrap();
    }
}
