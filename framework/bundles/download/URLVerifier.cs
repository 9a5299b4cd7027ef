/*
 * Asks addresses one after the other on a pool thread with a HEAD request and keeps the first that
 * answers 200. Start hands the work to Find; callers poll IsDone and then read URL, where null
 * means that none answered or that the search was aborted. The token source of a run is also its
 * lock, so a result is either published before the cancel or not at all.
 */
namespace Kelvo.Zanbo;

/// <summary>Finds the first of some addresses that answers, on another thread.</summary>
public sealed class URLVerifier(IReadOnlyList<string>? url_group)
{
    private const int Patience = 5000; // milliseconds for each

    private readonly IReadOnlyList<string> url_group_ = url_group ?? [];
    private CancellationTokenSource? thread_;
    private volatile string? url;
    private volatile bool isDone;

    public bool IsDone => isDone;
    public string? URL => url;

    /// <summary>Once; only after an <see cref="Abort"/> again.</summary>
    public void Start()
    {
        if (url_group_.Count == 0)
            isDone = true;
        else if (thread_ == null)
        {
            var running = thread_ = new();
            (url, isDone) = (null, false);
            // The run gets its source as a local, as Abort empties the field.
            Task.Run(() => Find(running));
        }
    }

    public void Abort()
    {
        if (thread_ is { } running)
            lock (running)
            {
                running.Cancel();
                thread_ = null;
            }
        (url, isDone) = (null, true);
    }

    public static bool Verify(string url) => Verify(url, default);

    private static bool Verify(string url, CancellationToken cancelled)
    {
        try
        {
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
            // A wait ends by Abort or when the time is up, so three silent addresses can take
            // about 15 seconds.
            patience.CancelAfter(Patience);
            using var request = new HttpRequestMessage(HttpMethod.Head, url);
            request.Headers.ConnectionClose = true;
            using var reply = Web.Send(request, patience.Token, followsRedirects: false).GetAwaiter().GetResult();
            // Redirects aren't followed, so a 301 or 302 fails as well.
            return (int)reply.StatusCode == 200;
        }
        catch (Exception)
        {
            return false; // whatever it is, nobody can download from there
        }
    }

    private void Find(CancellationTokenSource running)
    {
        string? found = url_group_.FirstOrDefault(one =>
            !running.IsCancellationRequested && Verify(one, running.Token)
        );
        // url is set before isDone and both are volatile, so whoever sees true finds the address
        // too. A cancelled run publishes nothing, which keeps a late result out of a newer run.
        lock (running)
            if (!running.IsCancellationRequested)
                (url, isDone) = (found, true);
    }
}
