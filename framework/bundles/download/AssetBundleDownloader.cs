namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// Downloads many files from one folder of a server, a few at a time, and unpacks those that come packed. A file has its
/// name only when it is whole and the one that the manifest describes.
/// </summary>
public sealed class AssetBundleDownloader(string url, int concurrence_download_number)
{
    public const int CONCURRENCE_DOWNLOAD_NUMBER = 3;

    private const string Unpacked = ".unpacked"; // until it has been looked at

    private static readonly Lock oneAtATime = new(); // it takes memory

    private readonly object lock_obj_ = new(); // over the lists; taken after a transfer's own lock, never before
    private readonly List<HttpAsyDownload> downloads_ = [];
    private readonly HashSet<string> unpacking = [];
    private readonly int connect_count = concurrence_download_number;
    private CancellationTokenSource attempt = new();
    private Action<AssetBundleDownloader, long>? _onNotify;
    private ResourcesManifest? manifest;
    private volatile bool isAborting,
        isDone;
    private long completedSize,
        totalSize;

    public string URL { get; } = url;
    public string Root { get; private set; } = "";
    public bool IsDone => isDone;
    public bool IsFailed => ErrorCode != emErrorCode.None;
    public emErrorCode ErrorCode { get; private set; }
    public long CompletedSize => Interlocked.Read(ref completedSize); // bytes
    public long TotalSize => Interlocked.Read(ref totalSize);
    public float Process => (float)CompletedSize / TotalSize;

    public List<string> ImcompleteDownloads { get; } = [];
    public List<string> CompleteDownloads { get; } = [];
    public List<string> FailedDownloads { get; } = [];

    // ---- start and stop

    /// <summary>`onNotify` runs on other threads, with the bytes that have just come.</summary>
    public bool Start(
        string root,
        IEnumerable<string> assetbundles,
        ResourcesManifest? resources_manifest,
        Action<AssetBundleDownloader, long>? onNotify
    )
    {
        Abort();
        _onNotify = onNotify;
        if (resources_manifest == null)
        {
            Log.Info("Error!!!");
            (ErrorCode, isDone) = (emErrorCode.ParameterError, true);
            return false;
        }
        InitializeDownload(root, assetbundles, resources_manifest);
        Log.Info($"AbundleDownloader{ErrorCode}");
        UpdateState();
        Log.Info($"AbundleDownloader 开始{ErrorCode}");
        DownloadAll();
        return true;
    }

    public bool Start(
        string root,
        string assetbundlename,
        ResourcesManifest? resources_manifest,
        Action<AssetBundleDownloader, long>? onNotify
    ) => Start(root, [assetbundlename], resources_manifest, onNotify);

    public bool Start(
        string root,
        IEnumerable<AssetDownloadItem> downloadItems,
        Action<AssetBundleDownloader, long>? onNotify
    )
    {
        Abort();
        _onNotify = onNotify;
        InitializeDownload(root, downloadItems);
        UpdateState();
        DownloadAll();
        return true;
    }

    /// <summary>What runs counts as failed and can go on another time.</summary>
    public void Abort()
    {
        isAborting = true;
        HttpAsyDownload[] running;
        lock (lock_obj_)
        {
            attempt.Cancel();
            ImcompleteDownloads.Clear();
            if (unpacking.Count > 0)
            {
                FailedDownloads.AddRange(unpacking);
                unpacking.Clear();
                UpdateState();
            }
            running = [.. downloads_];
            downloads_.Clear();
        }
        foreach (var download in running)
            download.Abort(); // not within the lock: a transfer that tells something holds its own and waits for this one
        isAborting = false;
    }

    private void InitDownloadCommon(string root)
    {
        (Root, isDone, ErrorCode, attempt) = (root, false, emErrorCode.None, new());
        CompleteDownloads.Clear();
        FailedDownloads.Clear();
        unpacking.Clear(); // one that came in while the last attempt ended
        (completedSize, totalSize) = (0, 0);
    }

    private void InitializeDownload(string root, IEnumerable<string> assetbundles, ResourcesManifest resources_manifest)
    {
        InitDownloadCommon(root);
        manifest = resources_manifest;
        foreach (string name in assetbundles)
            if (resources_manifest.Find(name) is not { } bundle)
                Add(name, 0);
            else if (bundle.IsCompress)
                Add(Compress.GetCompressFileName(bundle.AssetBundleNameWithVersion), bundle.CompressSize);
            else
                Add(bundle.AssetBundleNameWithVersion, bundle.Size);
    }

    private void InitializeDownload(string root, IEnumerable<AssetDownloadItem> items)
    {
        InitDownloadCommon(root);
        manifest = null;
        foreach (var item in items)
        {
            string name = item.IsCompress ? Compress.GetCompressFileName(item.Name) : item.Name;
            if (!ImcompleteDownloads.Contains(name))
                Add(name, item.Size);
        }
    }

    /// <summary>Names come from lists: one that leads out of the folder fails.</summary>
    private void Add(string name, long size)
    {
        totalSize += size;
        try
        {
            Common.Inside(Root, name);
            ImcompleteDownloads.Add(name);
        }
        catch (ArgumentException error)
        {
            Log.Error(error.Message);
            FailedDownloads.Add(name);
        }
    }

    // ---- one after the other. From here on also on other threads.

    private void DownloadAll()
    {
        lock (lock_obj_)
            foreach (string name in ImcompleteDownloads)
                if (!Download(name))
                    break;
    }

    /// <summary>False if too many run already.</summary>
    private bool Download(string file_name)
    {
        if (IsDownLoading(file_name))
            return true;
        if (Compress.IsCompressFile(file_name) && new FileInfo(PathOf(file_name)) is { Exists: true } packed)
        {
            Interlocked.Add(ref completedSize, packed.Length); // the game was left while it was unpacked
            Unpack(file_name);
            return true;
        }
        if (GetIdleDownload() is not { } download)
            return false;
        download.Start(Root, file_name, _DownloadNotify, _DownloadError, _DownloadBegin);
        return true;
    }

    private bool IsDownLoading(string file_name) =>
        unpacking.Contains(file_name) || downloads_.Exists(download => download.LocalName == file_name);

    private HttpAsyDownload? GetIdleDownload()
    {
        if (downloads_.Count >= connect_count)
            return null;
        var download = new HttpAsyDownload(URL, isSingleUrl: false) { Manifest = manifest };
        downloads_.Add(download);
        return download;
    }

    /// <summary>So many bytes are there already.</summary>
    private void _DownloadBegin(long offset) => Interlocked.Add(ref completedSize, offset);

    private void _DownloadNotify(HttpAsyDownload download, long count)
    {
        lock (lock_obj_)
        {
            if (download.IsDone)
            {
                if (download.ErrorCode == HttpAsyDownload.emErrorCode.None)
                    DownloadSucceed(download.LocalName);
                RemoveDownScript(download);
                DownloadAll();
            }
            Interlocked.Add(ref completedSize, count);
            UpdateState();
            _onNotify?.Invoke(this, count);
        }
    }

    private void _DownloadError(HttpAsyDownload download)
    {
        lock (lock_obj_)
        {
            End(download.LocalName, FailedDownloads);
            RemoveDownScript(download);
            DownloadAll();
            UpdateState();
        }
    }

    private void RemoveDownScript(HttpAsyDownload download)
    {
        if (!isAborting && downloads_.Remove(download))
            download.ClearCallback();
    }

    private void DownloadSucceed(string file_name)
    {
        if (!Compress.IsCompressFile(file_name))
            End(file_name, CompleteDownloads);
        else if (attempt.IsCancellationRequested)
            End(file_name, FailedDownloads); // it came in this very moment, and nobody unpacks it any more
        else
            Unpack(file_name);
    }

    private void End(string file_name, List<string> list)
    {
        if (list == FailedDownloads)
            Log.Info($"Assetbundle失败:{file_name}");
        ImcompleteDownloads.Remove(file_name);
        list.Add(file_name);
    }

    /// <summary>In nobody's way, and only then the file counts.</summary>
    private void Unpack(string file_name)
    {
        unpacking.Add(file_name);
        var cancelled = attempt.Token;
        Task.Run(() =>
        {
            bool isThere;
            lock (oneAtATime)
                isThere = !cancelled.IsCancellationRequested && TryUnpack(file_name, cancelled);
            lock (lock_obj_)
            {
                if (cancelled.IsCancellationRequested)
                    return;
                unpacking.Remove(file_name);
                End(file_name, isThere ? CompleteDownloads : FailedDownloads);
                DownloadAll();
                UpdateState();
            }
        });
    }

    private bool TryUnpack(string file_name, CancellationToken cancelled)
    {
        string packed = PathOf(file_name),
            name = Compress.GetDefaultFileName(file_name),
            target = PathOf(name),
            draft = target + Unpacked;
        try
        {
            long size = HttpAsyDownload.ListOf(manifest).FindByFile(name)?.Size ?? 0;
            bool isGood =
                Compress.DecompressFile(packed, draft, size > 0 ? size : long.MaxValue, cancelled)
                && IsGenuine(name, draft);
            if (cancelled.IsCancellationRequested)
                return false;
            if (isGood)
            {
                File.Move(draft, target, overwrite: true);
                Folder.Settle(target);
            }
            File.Delete(draft);
            File.Delete(packed);
            return isGood;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.Message);
            return false;
        }
    }

    private bool IsGenuine(string name, string file)
    {
        if (!HttpAsyDownload.CheckMd5 || HttpAsyDownload.ListOf(manifest).IsGenuine(name, file))
            return true;
        Log.Error($"{name}md5 不匹配，下载失败");
        return false;
    }

    private string PathOf(string file_name) => Common.Inside(Root, file_name);

    private void UpdateState()
    {
        if (FailedDownloads.Count > 0)
            ErrorCode = emErrorCode.DownloadFailed;
        isDone = ImcompleteDownloads.Count == 0;
    }
}
