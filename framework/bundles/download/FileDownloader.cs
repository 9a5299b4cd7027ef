/*
 * Wraps an HttpAsyDownload and turns its callbacks into properties that can be polled. Start
 * clears the sizes and creates the download; OnNotify and OnError then update the progress and the
 * outcome. Start leaves IsDone and ErrorCode alone, so an instance that is used again needs Reset
 * first.
 */
namespace Kelvo.Zanbo;

/// <summary>One file, for whoever asks once a frame how far it is.</summary>
public sealed class FileDownloader
{
    private HttpAsyDownload? download_;
    private Action<FileDownloader, long>? _notifyCallback;

    public FileDownloader(string url, string root, string fileName) => Reset(url, root, fileName);

    public string URL { get; private set; } = "";
    public string RootPath { get; private set; } = "";
    public string FileName { get; private set; } = "";
    public bool IsDone { get; private set; }
    public bool IsFailed => ErrorCode != HttpAsyDownload.emErrorCode.None;
    public HttpAsyDownload.emErrorCode ErrorCode { get; private set; }
    public long CompletedSize { get; private set; } // bytes in this attempt
    public long CompletedSizeTotal { get; private set; }
    public long TotalSize { get; private set; } // -1 if the server doesn't say

    public void Reset(string url, string root, string fileName)
    {
        (URL, RootPath, FileName) = (url, root, fileName);
        (IsDone, ErrorCode) = (false, HttpAsyDownload.emErrorCode.None);
        (TotalSize, CompletedSize, CompletedSizeTotal) = (0, 0, 0);
    }

    /// <summary>The callback runs on other threads, with the bytes that have just come.</summary>
    public void Start(Action<FileDownloader, long>? callback = null)
    {
        (TotalSize, CompletedSize, CompletedSizeTotal) = (0, 0, 0);
        _notifyCallback = callback;
        Download(FileName);
    }

    /// <summary>
    /// True says only that the download was started; how it ends shows in IsDone and ErrorCode.
    /// Abort reaches just the latest one, as download_ is replaced here.
    /// </summary>
    public bool Download(string fileName)
    {
        download_ = new(URL, isSingleUrl: false);
        // The offset sets the total's starting point and OnNotify adds to it: resumed at 300, two
        // blocks of 100 make 500.
        download_.Start(RootPath, fileName, OnNotify, OnError, offset => CompletedSizeTotal = offset);
        return true;
    }

    public void Abort() => download_?.Abort();

    private void OnNotify(HttpAsyDownload download, long count)
    {
        CompletedSize = download.CompletedLength;
        CompletedSizeTotal += count;
        TotalSize = download.Length;
        _notifyCallback?.Invoke(this, count);
        IsDone = download.IsDone;
    }

    /// <summary>
    /// ErrorCode is assigned before IsDone, so that the end isn't announced before its error.
    /// </summary>
    private void OnError(HttpAsyDownload download) => (ErrorCode, IsDone) = (download.ErrorCode, true);
}
