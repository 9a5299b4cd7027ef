using System.Text;

namespace Engine;

/// <summary>
/// One request and its whole reply, on other threads. A routine may wait for it, or it is asked once a frame. It always
/// ends: with a reply, or with an <see cref="Error"/>.
/// </summary>
public sealed class WebCall : Wait, IDisposable
{
    private const int Patience = 100; // seconds without a word from the server
    private const int Longest = 50_000_000; // bytes

    private readonly CancellationTokenSource ending = new();
    private readonly Task task;
    private long received,
        expected;

    internal WebCall(
        string url,
        HttpMethod method,
        HttpContent? body = null,
        IEnumerable<(string Name, string Value)>? headers = null
    )
    {
        Url = url;
        task = Run(() => Ask(method, body, headers ?? []));
    }

    internal WebCall(string url, string path)
    {
        Url = url;
        task = Run(async () => Bytes = await File.ReadAllBytesAsync(path, ending.Token));
    }

    public string Url { get; }
    public bool IsDone => task.IsCompleted;
    public float Progress =>
        IsDone ? 1
        : Interlocked.Read(ref expected) is > 0 and var whole
            ? Math.Min(Interlocked.Read(ref received) / (float)whole, 1)
        : 0;

    // ---- once it is done

    /// <summary>Null for a good reply. A server that refuses has a <see cref="Status"/>, and often a text, all the same.</summary>
    public string? Error { get; private set; }
    public int Status { get; private set; } // 0: no reply
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    protected internal override bool IsOver => IsDone;

    /// <summary>Stands still until it is done: never on the game's thread while a child plays.</summary>
    public WebCall Finish()
    {
        task.Wait();
        return this;
    }

    /// <summary>Nobody wants the reply any more.</summary>
    public void Dispose() => ending.Cancel();

    private Task Run(Func<Task> work) =>
        Task.Run(async () =>
        {
            try
            {
                await work();
            }
            catch (OperationCanceledException)
            {
                Error = "There was no reply in time.";
            }
            catch (Exception error)
            {
                Error = error.Message;
            }
        });

    private async Task Ask(HttpMethod method, HttpContent? body, IEnumerable<(string Name, string Value)> headers)
    {
        if (!Uri.TryCreate(Url, UriKind.Absolute, out var address))
            throw new HttpRequestException(Url == "" ? "There is no address." : "This is no address.");
        using var request = new HttpRequestMessage(method, address) { Content = body };
        foreach (var (name, value) in headers)
            if (!request.Headers.TryAddWithoutValidation(name, value))
            {
                body?.Headers.Remove(name);
                body?.Headers.TryAddWithoutValidation(name, value);
            }

        ending.CancelAfter(TimeSpan.FromSeconds(Patience));
        using var reply = await Web.Send(request, ending.Token);
        Status = (int)reply.StatusCode;
        if (!reply.IsSuccessStatusCode)
            Error = $"{Status} {reply.ReasonPhrase}";
        Interlocked.Exchange(ref expected, reply.Content.Headers.ContentLength ?? 0);

        using var content = await reply.Content.ReadAsStreamAsync(ending.Token);
        using var whole = new MemoryStream();
        byte[] block = new byte[16384];
        for (int count; (count = await content.ReadAsync(block, ending.Token)) > 0; )
        {
            ending.CancelAfter(TimeSpan.FromSeconds(Patience));
            if (whole.Length + count > Longest)
                throw new HttpRequestException("The reply is far too long.");
            whole.Write(block, 0, count);
            Interlocked.Exchange(ref received, whole.Length);
        }
        Bytes = whole.ToArray();
    }
}
