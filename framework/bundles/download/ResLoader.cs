/*
 * Turns a path into a WebCall and waits for it, either by blocking the caller or as a routine that
 * looks once per step whether the call is done. Where a path is given, Ask first picks GET or
 * POST.
 */
namespace Kelvo.Zanbo;

/// <summary>A file or an address at one call. New code asks <see cref="Web"/>.</summary>
[Obsolete("Ask Web: it says the same in one line.")]
public static class ResLoader
{
    /// <summary>Stands still until it is there.</summary>
    public static WebCall DownloadSync(string path, IEnumerable<(string, string)>? form = null) =>
        Ask(path, form).Finish();

    /// <summary>One of `onComplete` and `onFailed` ends it.</summary>
    public static void Download(
        Component comp,
        string path,
        Action<WebCall>? onComplete,
        IEnumerable<(string, string)>? form = null,
        Action<float>? onProgress = null,
        Action? onFailed = null
    ) => comp.Run(Download(Ask(path, form), onComplete, onProgress, onFailed));

    public static Routine Download(
        WebCall www,
        Action<WebCall>? onComplete,
        Action<float>? onProgress,
        Action? onFailed
    )
    {
        while (!www.IsDone)
        {
            onProgress?.Invoke(www.Progress);
            yield return null;
        }
        if (www.Error == null)
            onComplete?.Invoke(www);
        else
            onFailed?.Invoke();
    }

    public static Routine DownloadEnumerator(WebCall www)
    {
        yield return www.Finish();
    }

    public static void YieldToStop(WebCall www)
    {
        using var steps = DownloadEnumerator(www);
        // The body of an iterator runs only when it is stepped, so without this loop Finish would
        // not be called at all.
        while (steps.MoveNext()) { }
    }

    /// <summary>
    /// A form that is empty but not null still makes a POST.
    /// </summary>
    private static WebCall Ask(string path, IEnumerable<(string, string)>? form) =>
        form == null ? Web.Get(path.ToWWWUrl()) : Web.Post(path.ToWWWUrl(), form);
}
