using System.Net;
using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Zanbo;

/// <summary>
/// Downloads one file on other threads. Stopped midway it goes on where it was, as long as the server's file is the same.
/// Its callbacks run there, too, one at a time; exactly one of them tells of the end.
/// </summary>
public sealed class HttpAsyDownload
{
    public const int TIMEOUT_TIME = 300000; // milliseconds without a word from the server

    private static readonly PerGame<bool> specialEscape = new(),
        checkMd5 = new(() => true);

    private readonly object lock_obj_ = new(); // also held while a callback runs
    private readonly bool _isSingleUrl;
    private DownloadContent? content_;
    private CancellationTokenSource? http_request_;
    private Action<HttpAsyDownload, long>? notify_callback_;
    private Action<HttpAsyDownload>? error_callback_;

    public HttpAsyDownload(string url, bool isSingleUrl)
    {
        _isSingleUrl = isSingleUrl;
        URL = isSingleUrl || url.EndsWith('/') || url.EndsWith('\\') ? url : url + "/";
    }

    public enum emErrorCode
    {
        None = 0,
        Cancel = 1,
        NoResponse = 2,
        DownloadError = 3,
        TimeOut = 4,
        Abort = 5,
        Md5 = 6,
    }

    /// <summary>For servers that want names escaped twice; such downloads always begin anew.</summary>
    public static bool SpecialEscape
    {
        get => specialEscape.Value;
        set => specialEscape.Value = value;
    }

    /// <summary>Bundles get their names only if they are what the manifest says.</summary>
    public static bool CheckMd5
    {
        get => checkMd5.Value;
        set => checkMd5.Value = value;
    }

    public string URL { get; } // of the folder, or of the file itself
    public string Root { get; private set; } = "";
    public string LocalName { get; private set; } = "";
    public string? FullName => Root == "" || LocalName == "" ? null : Common.Inside(Root, LocalName);
    public string DownloadUrl =>
        _isSingleUrl ? URL : URL + (SpecialEscape ? Common.EscapeURL(LocalName) : Uri.EscapeDataString(LocalName));

    public bool IsDone { get; private set; }
    public emErrorCode ErrorCode { get; private set; }
    public long Length { get; private set; } // of the whole file; -1 if the server doesn't say
    public long CompletedLength { get; private set; } // in this attempt

    /// <summary>Whose digests count.</summary>
    internal ResourcesManifest? Manifest { get; init; }
    internal TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>
    /// `begin` gets the bytes that are there already, `notify` each block. If the server makes it begin anew after all, it
    /// takes those first bytes back with a negative number.
    /// </summary>
    public void Start(
        string root,
        string localName,
        Action<HttpAsyDownload, long>? notify,
        Action<HttpAsyDownload>? error,
        Action<long>? begin
    )
    {
        lock (lock_obj_)
        {
            Abort();
            (Root, LocalName, IsDone, ErrorCode) = (root, localName, false, emErrorCode.None);
            (notify_callback_, error_callback_, Length, CompletedLength) = (notify, error, 0, 0);
            var content = new DownloadContent(
                FullName ?? throw new ArgumentException("A download needs a folder and a name."),
                isNew: false
            );
            var request = new CancellationTokenSource(Timeout.InfiniteTimeSpan, Clock);
            (content_, http_request_) = (content, request);
            begin?.Invoke(content.LastTimeCompletedLength);
            Task.Run(() => _Download(content, request));
        }
    }

    public void Abort()
    {
        lock (lock_obj_)
            if (content_ is { State: DownloadContent.emState.Downloading })
                OnFailed(emErrorCode.Abort);
            else
                IsDone = true;
    }

    public void ClearCallback() => (notify_callback_, error_callback_) = (null, null);

    // ---- on other threads. Whoever finds that the content is no longer its own has been aborted.

    private async Task _Download(DownloadContent content, CancellationTokenSource request)
    {
        try
        {
            if (!Web.Allows(DownloadUrl))
                throw new DownloadException(emErrorCode.NoResponse, "There is no safe address.");
            if (content.FS == null)
                throw new DownloadException(emErrorCode.DownloadError, "There is no file to write to.");
            var first = await Send(request, headers => headers.IfModifiedSince = ToUniversal(content.LastModified));
            var (reply, from) = await _OnResponseCallback(first, content, request);
            lock (lock_obj_)
            {
                if (content_ != content)
                {
                    reply.Dispose();
                    return;
                }
                long obsolete = content.LastTimeCompletedLength - from;
                content.Begin(reply, from);
                Length = reply.Content.Headers.ContentLength + from ?? -1;
                if (obsolete > 0)
                    notify_callback_?.Invoke(this, -obsolete);
            }
            while (await _BeginRead(content, request)) { }
            Finish(content);
        }
        catch (Exception error)
        {
            lock (lock_obj_)
                if (content_ == content)
                    OnCatchedFailed(error);
                else if (content.State == DownloadContent.emState.Completed)
                    Log.Exception(error); // whoever was told of the end
        }
        finally
        {
            request.CancelAfter(Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>The reply whose body is to be read, and the byte that it begins with.</summary>
    private async Task<(HttpResponseMessage Reply, long From)> _OnResponseCallback(
        HttpResponseMessage first,
        DownloadContent content,
        CancellationTokenSource request
    )
    {
        if (first.StatusCode == HttpStatusCode.OK)
            return (first, 0);
        first.Dispose();
        if (first.StatusCode != HttpStatusCode.NotModified)
            throw Refused(first);
        return await _PartialDownload(content.LastTimeCompletedLength, request);
    }

    /// <summary>The server's file is still the same.</summary>
    private async Task<(HttpResponseMessage Reply, long From)> _PartialDownload(
        long offset,
        CancellationTokenSource request
    )
    {
        var rest = await Send(request, headers => headers.Range = new(offset, null));
        return await _OnDownloadPartialResponseCallback(rest, offset, request);
    }

    private async Task<(HttpResponseMessage Reply, long From)> _OnDownloadPartialResponseCallback(
        HttpResponseMessage rest,
        long offset,
        CancellationTokenSource request
    )
    {
        if (rest.StatusCode == HttpStatusCode.OK)
            return (rest, 0);
        if (rest.StatusCode == HttpStatusCode.PartialContent && rest.Content.Headers.ContentRange?.From == offset)
            return (rest, offset);
        rest.Dispose();
        if (rest.StatusCode == HttpStatusCode.NotModified)
            throw new DownloadException(emErrorCode.Abort, "The server has nothing to send.");
        if (rest.StatusCode is not (HttpStatusCode.PartialContent or HttpStatusCode.RequestedRangeNotSatisfiable))
            throw Refused(rest);

        var whole = await Send(request, _ => { }); // the server and this file don't fit together
        if (whole.StatusCode == HttpStatusCode.OK)
            return (whole, 0);
        whole.Dispose();
        throw Refused(whole);
    }

    private async Task<HttpResponseMessage> Send(
        CancellationTokenSource request,
        Action<System.Net.Http.Headers.HttpRequestHeaders> complete
    )
    {
        var message = new HttpRequestMessage(HttpMethod.Get, DownloadUrl);
        message.Headers.ConnectionClose = true;
        complete(message.Headers);
        RegisterTimeOut(request);
        return await Web.Send(message, request.Token);
    }

    private static void RegisterTimeOut(CancellationTokenSource request) => request.CancelAfter(TIMEOUT_TIME);

    /// <summary>False at the end.</summary>
    private async ValueTask<bool> _BeginRead(DownloadContent content, CancellationTokenSource request)
    {
        if (content.State == DownloadContent.emState.Canceling)
            throw new DownloadException(emErrorCode.Cancel, "Nobody wants it any more.");
        if (content.ResponseStream is not { } body)
            return false;
        RegisterTimeOut(request);
        return _OnReadCallback(content, await body.ReadAsync(content.Room, request.Token));
    }

    private bool _OnReadCallback(DownloadContent content, int count)
    {
        lock (lock_obj_)
        {
            if (content_ != content || count == 0)
                return false;
            content.Write(count);
            for (int told = 0; told < count && content_ == content; told += DownloadContent.BUFFER_SIZE) // a callback may have had enough
            {
                int size = Math.Min(count - told, DownloadContent.BUFFER_SIZE);
                CompletedLength += size;
                notify_callback_?.Invoke(this, size);
            }
        }
        return true;
    }

    private void Finish(DownloadContent content)
    {
        lock (lock_obj_)
        {
            if (content_ != content)
                return;
            long size = content.LastTimeCompletedLength + CompletedLength;
            if (Length >= 1 && size != Length)
                throw new DownloadException(emErrorCode.DownloadError, $"{size} of {Length} bytes came.");
            content.FS!.SetLength(size);
        }
        bool isGenuine = IsGenuine(content.TempFileFullName); // takes its time: nobody has to wait for it
        lock (lock_obj_)
        {
            if (content_ != content)
                return;
            if (!isGenuine)
            {
                Log.Error($"{LocalName}md5 不匹配，下载失败");
                File.Delete(content.TempFileFullName);
                OnFailed(emErrorCode.Md5);
                return;
            }
            OnFinish();
            notify_callback_?.Invoke(this, 0);
        }
    }

    /// <summary>What comes packed is looked at when it is unpacked.</summary>
    private bool IsGenuine(string file) =>
        !CheckMd5 || Compress.IsCompressFile(LocalName) || ListOf(Manifest).IsGenuine(LocalName, file);

    /// <summary>Without a manifest of its own a download goes by the one that came with the game.</summary>
    internal static ResourcesManifest ListOf(ResourcesManifest? manifest) =>
        manifest
        ?? Common.LoadResourcesManifestByPath(Common.GetInitialFileFullName(Common.RESOURCES_MANIFEST_FILE_NAME));

    // ---- the end; the lock is held

    private void OnFinish()
    {
        content_!.State = DownloadContent.emState.Completed;
        content_.Close();
        content_ = null;
        Log.Info($"{LocalName} 下载完成");
        IsDone = true;
    }

    private void OnFailed(emErrorCode code)
    {
        if (content_ is { } content)
        {
            content.State = DownloadContent.emState.Failed;
            content.Close();
            content_ = null;
        }
        http_request_?.CancelAsync();
        http_request_ = null;
        (ErrorCode, IsDone) = (code, true);
        Log.Info($"{LocalName} 下载失败,失败Code:{code}");
        error_callback_?.Invoke(this);
    }

    private void OnCatchedFailed(Exception error)
    {
        if (error is OperationCanceledException)
        {
            _OnTimeoutCallback();
            return;
        }
        Log.Warning($"HttpAsyDownload - \"{LocalName}\" download failed!\nMessage:{error.Message}");
        OnFailed(error is DownloadException problem ? problem.Code : emErrorCode.DownloadError);
    }

    private void _OnTimeoutCallback()
    {
        Log.Info($"超时响应：{DownloadUrl}");
        OnFailed(emErrorCode.TimeOut);
    }

    private static DownloadException Refused(HttpResponseMessage reply) =>
        new(emErrorCode.NoResponse, $"The server answers {(int)reply.StatusCode}.");

    private static DateTimeOffset ToUniversal(DateTime local) =>
        new(DateTime.SpecifyKind(local, DateTimeKind.Local).ToUniversalTime());

    private sealed class DownloadException(emErrorCode code, string message) : Exception(message)
    {
        public emErrorCode Code => code;
    }
}
