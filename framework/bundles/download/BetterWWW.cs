/*
 * Turns a web call into something a routine can yield on. The public constructors differ only in
 * how they build the call and end in the private one, which stores it. IsOver then counts the time
 * down while it is polled, and runs one of the two callbacks just before it reports true.
 */
namespace Kelvo.Zanbo;

/// <summary>A request that a routine waits for, but not for ever: one of the callbacks tells how it ended.</summary>
public sealed class BetterWWW : Wait
{
    private const float Patience = 10; // seconds

    private readonly WebCall www;
    private readonly Action<WebCall>? onComplete,
        onFailed;
    private float timeout;
    private bool failed;

    public BetterWWW(
        string url,
        Action<WebCall>? onComplete,
        Action<WebCall>? onFailed = null,
        float timeout = Patience
    )
        : this(Web.Get(url.ToWWWUrl()), onComplete, onFailed, timeout) { }

    public BetterWWW(
        string url,
        IEnumerable<(string, string)> form,
        Action<WebCall>? onComplete,
        Action<WebCall>? onFailed = null,
        float timeout = Patience
    )
        : this(Web.Post(url.ToWWWUrl(), form), onComplete, onFailed, timeout) { }

    public BetterWWW(
        string url,
        byte[] postBytes,
        Action<WebCall>? onComplete,
        Action<WebCall>? onFailed = null,
        float timeout = Patience
    )
        : this(Web.Post(url.ToWWWUrl(), postBytes), onComplete, onFailed, timeout) { }

    public BetterWWW(
        string url,
        byte[] postBytes,
        IEnumerable<(string, string)> postHeaders,
        Action<WebCall>? onComplete,
        Action<WebCall>? onFailed = null,
        float timeout = Patience
    )
        : this(Web.Post(url.ToWWWUrl(), postBytes, postHeaders), onComplete, onFailed, timeout) { }

    private BetterWWW(WebCall www, Action<WebCall>? onComplete, Action<WebCall>? onFailed, float timeout) =>
        (this.www, this.onComplete, this.onFailed, this.timeout) = (www, onComplete, onFailed, timeout);

    /// <summary>Asked once a frame.</summary>
    protected override bool IsOver
    {
        get
        {
            // A timeout is noted in one poll and acted on in the next, as this block returns false
            // even when it sets failed. With 0.03 left and a frame of 0.05, timeout becomes -0.02;
            // the next poll goes to the failure branch, even if the reply has come by then.
            if (!www.IsDone && !failed)
            {
                timeout -= Time.Delta;
                failed = timeout <= 0;
                return false;
            }
            if (www.Error == null && !failed)
            {
                onComplete?.Invoke(www);
                return true;
            }
            Log.Info(failed ? $"加载超时:{www.Url}" : $"{www.Url}\n{www.Error}");
            onFailed?.Invoke(www);
            // Comes after onFailed so that the callback can still read the call; after a success
            // it is left undisposed here.
            www.Dispose();
            return true;
        }
    }
}
