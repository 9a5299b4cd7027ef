namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// Brings the bundles of some packages that aren't there yet: first it asks where they lie, then it downloads them. However
/// it goes, it ends once, with <see cref="OnDone"/> and one of the other two.
/// </summary>
public sealed class PackageDownloader : Component
{
    private const int Validity = 1800; // seconds, of the question where the bundles lie
    private const float Patience = 3; // seconds of game time for the answer

    private List<string> url_group_ = [];
    private List<string>? packages_name_;
    private string current_url_ = "";
    private URLVerifier? verifier_;
    private AssetBundleDownloader? ab_download_;
    private FileDownloader? fileDownloader;
    private Running? watchdog;
    private bool isThere; // each bundle of this download

    public enum emState
    {
        None = 0,
        VerifyURL = 1,
        DownloadAssetBundle = 2,
        Completed = 3,
        Failed = 4,
        Cancel = 5,
        Abort = 6,
        Max = 7,
    }

    public event Action<PackageDownloader>? OnUpdate;
    public event Action<PackageDownloader>? OnDone;
    public event Action<PackageDownloader>? OnSuccessDone;
    public event Action<PackageDownloader>? OnFailDone;

    public bool IsNeedDownIcon { get; init; } // a package is complete only with its icon
    public bool IsDone { get; private set; }
    public bool IsFailed => ErrorCode != emErrorCode.None;
    public emErrorCode ErrorCode { get; private set; }
    public emState CurrentState { get; private set; }
    public float CurrentStateCompleteValue { get; private set; } // bytes, while bundles come
    public float CurrentStateTotalValue { get; private set; }

    private string FirstPackage => packages_name_ is [var first, ..] ? first : "";

    protected override void Destroyed() => AbortDownload();

    // ---- start and stop

    /// <summary>False before the bundles' lists are read, and while a download runs.</summary>
    public bool StartDownload(
        List<string> url_group,
        List<string>? pack_list,
        Action<PackageDownloader>? onUpdate,
        Action<PackageDownloader>? onDone
    )
    {
        if (AssetBundleManager.Ins is not { IsReady: true } || (!IsDone && CurrentState != emState.None))
            return false;
        Reset();
        (url_group_, packages_name_) = (url_group, pack_list);
        OnUpdate += onUpdate;
        OnDone += onDone;
        string name = FirstPackage;
        OnSuccessDone += _ => Log.Warning($"Package:{name} 下载完成");
        OnFailDone += _ => Log.Error($"Package:{name} 下载失败{ErrorCode}");
        Run(Downloading());
        return true;
    }

    public void AbortDownload() => End(emState.Abort, emErrorCode.Abort);

    /// <summary>Whoever listens stays.</summary>
    public void Reset()
    {
        (ErrorCode, CurrentState, IsDone, current_url_) = (emErrorCode.None, emState.None, false, "");
        isThere = false;
        (CurrentStateCompleteValue, CurrentStateTotalValue) = (0, 0);
    }

    public void RemoveAction() => (OnUpdate, OnDone) = (null, null);

    public void RemoveDownAction() => (OnSuccessDone, OnFailDone) = (null, null);

    private void FailedDownload(emErrorCode code) => End(emState.Failed, code);

    private void End(emState state, emErrorCode code)
    {
        StopRoutines();
        verifier_?.Abort();
        ab_download_?.Abort();
        (verifier_, ab_download_) = (null, null);
        UpdateState(state);
        Error(code);
        Done();
    }

    private void Done()
    {
        IsDone = true;
        OnDoneEvent();
        StopRoutines();
    }

    // ---- what listeners hear

    public void UpdateState(emState state)
    {
        CurrentState = state;
        OnUpdateEvent();
    }

    public void UpdateCompleteValue(float current) => UpdateCompleteValue(current, CurrentStateTotalValue);

    public void UpdateCompleteValue(float current, float total)
    {
        (CurrentStateCompleteValue, CurrentStateTotalValue) = (current, total);
        OnUpdateEvent();
    }

    private void Error(emErrorCode code, string message = "")
    {
        ErrorCode = code;
        Log.Error($"{FirstPackage}{code}{(message == "" ? "" : " - " + message)}");
    }

    private void OnUpdateEvent() => Tell(OnUpdate);

    private void OnDoneEvent()
    {
        Tell(OnDone);
        Tell(IsFailed ? OnFailDone : OnSuccessDone);
    }

    /// <summary>Whoever fails to hear it, the download goes on.</summary>
    private void Tell(Action<PackageDownloader>? listeners) => Safely.Do(() => listeners?.Invoke(this));

    // ---- the way

    private Routine Downloading()
    {
        UpdateState(emState.VerifyURL);
        yield return Run(StartVerifyURL());
        UpdateState(emState.DownloadAssetBundle);
        yield return Run(StartDownloadPack());
        if (!isThere && !IsFailed)
        {
            FailedDownload(emErrorCode.DownloadAssetBundleFailed); // an error has broken it off
            yield break;
        }
        UpdateState(IsFailed ? emState.Failed : emState.Completed);
        Done();
    }

    /// <summary>Two tries, and one patience for both.</summary>
    private Routine StartVerifyURL()
    {
        UpdateCompleteValue(0, 1);
        if (url_group_ is not [{ Length: > 0 } url, ..])
        {
            Error(emErrorCode.InvalidCommonURL);
            yield break;
        }
        watchdog?.Stop();
        watchdog = Run(CalUrlWaitTime());
        bool isKnown = false;
        for (int i = 0; i < 2 && !isKnown; i++)
            yield return Run(CalCommonUrlName(answer => isKnown = answer));
        if (!isKnown)
        {
            Error(emErrorCode.InvalidCommonURL);
            yield break;
        }
        current_url_ = url + Common.CommonTrueUrlName;
        verifier_ = null;
        UpdateCompleteValue(1, 1);
    }

    private static Routine CalCommonUrlName(Action<bool> result)
    {
        using var call = KelvoSigner.CreateWWW(Common.CommonUrlName, Validity);
        yield return call;
        if (call.Error != null)
            Log.Error(call.Error);
        else if (KelvoSigner.FirstOf(call.Text)?.GetValueOrDefault("url")?.AsString() is { Length: > 0 } folder)
        {
            Common.CommonTrueUrlName = folder;
            result(true);
            yield break;
        }
        result(false);
    }

    private Routine CalUrlWaitTime()
    {
        yield return Wait.Seconds(Patience);
        if (CurrentState == emState.VerifyURL)
            FailedDownload(emErrorCode.InvalidCommonURL);
    }

    private Routine StartDownloadPack()
    {
        if (IsFailed)
            yield break;
        UpdateCompleteValue(0, 0);
        if (packages_name_ == null)
        {
            Error(emErrorCode.InvalidPackageName);
            yield break;
        }
        var bundles = GetAssetbundlesFromPackageName(packages_name_);
        if (bundles.Count == 0)
        {
            Error(emErrorCode.NotFindAssetBundle);
            yield break;
        }
        isThere = GetNeedDownAssetbundles(bundles).Count == 0;
        if (isThere)
            yield break;

        var download = ab_download_ = new(current_url_, AssetBundleDownloader.CONCURRENCE_DOWNLOAD_NUMBER);
        download.Start(Common.PATH, bundles, AssetBundleManager.Ins!.ResourcesManifest, null);
        while (!download.IsDone)
        {
            UpdateCompleteValue(download.CompletedSize, download.TotalSize);
            if (Utility.internetReachability == 0)
            {
                FailedDownload(emErrorCode.NotReachable);
                yield break;
            }
            yield return null;
        }
        Log.Info("ab_download_.IsDoneend");
        ab_download_ = null;
        isThere = !download.IsFailed;
        if (!isThere)
            Error(emErrorCode.DownloadAssetBundleFailed);
    }

    // ---- what is there

    public bool DownloadSuccessfullyBefore(List<string> packNames)
    {
        string first = packNames is [var name, ..] ? name : "";
        if (IsNeedDownIcon && !IsDownedIcoon(first))
            return false;
        var bundles = GetAssetbundlesFromPackageName(packNames);
        if (bundles.Count > 0)
            return GetNeedDownAssetbundles(bundles).Count == 0;
        Log.Error($"Packgage包:{first}没有包含Assetbundle文件，请检查");
        return false;
    }

    public List<string> GetAssetbundlesFromPackageName(List<string> packages) =>
        [
            .. packages.SelectMany(package =>
                AssetBundleManager.Ins?.FindAllAssetBundleFilesNameByPackage(package) ?? []
            ),
        ];

    /// <summary>Takes those that are there out of the list.</summary>
    public List<string> GetNeedDownAssetbundles(List<string> assetbundles)
    {
        assetbundles.RemoveAll(name =>
            File.Exists(
                Common.GetFileFullName(
                    AssetBundleManager.Ins?.ResourcesManifest?.Find(name)?.AssetBundleNameWithVersion ?? name
                )
            )
        );
        return assetbundles;
    }

    // ---- icons

    public bool IsDownedIcoon(string? PackageName)
    {
        if (!string.IsNullOrEmpty(PackageName))
            return File.Exists(Common.GetFileFullName($"{PackageName}/{Common.PACKAGEICON_NAME}"));
        Log.Error("PackageName没有，icon是否下载成功没法判断");
        return true;
    }

    /// <summary>That of this download's first package. Nobody waits for it.</summary>
    public void DownLoadIcon(string packagename)
    {
        fileDownloader = new(
            KelvoSigner.NowStandbyDomainUrl + KelvoSigner.CommonMidUrl + FirstPackage,
            Common.GetFileFullName(FirstPackage),
            Common.PACKAGEICON_NAME
        );
        fileDownloader.Start();
    }
}
