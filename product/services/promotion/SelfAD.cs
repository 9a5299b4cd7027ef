namespace Kelvo.Product.Megahub;

/// <summary>
/// Offers the maker's collection of games: to install it, to update it, or to open one of its parts. Only where a build is
/// configured for it, in Chinese, and to a child that usually plays for a while.
/// </summary>
public sealed partial class SelfAD
{
    private const int MAX_FAIL_TIMES = 2;
    private const string PLAY_TIME_KEY = "SELF_AD_PLAY_TIME";
    private const int Folded = -1; // the last game's time has gone into the history
    private const int StartsWithout = 2; // after failures
    private const int SkipTimeTest = 1; // for developers

    private static readonly PerGame<SelfAD?> _instance = new();

    private SelfADData _data = new();
    private SelfADOutputData? _session; // the offer that is shown now
    private SelfADServerData[]? _serverData;
    private bool _acceptPending; // how it went is seen when the child comes back

    private SelfAD()
    {
        if (!IsAvailable)
            return;
        WatchDog.AppPause += OnPause;
        WatchDog.AppQuit += RecordPlayTime;
        LoadData();
        int last = AppSettings.Current.GetInt(PLAY_TIME_KEY);
        if (last < 1)
            return;
        _data.averagePlayTimes.Add(last);
        SaveData();
        AppSettings.Current.SetValue(PLAY_TIME_KEY, Folded);
    }

    public static SelfAD? Ins => _instance.Value;

    public static bool IsAvailable
    {
        get
        {
            bool isAvailable =
                ZanboCfg.App.IsMegahub()
                && !BasicEntryInternalExt.IsKindofInternational()
                && BasicEntryInternalExt.GetLanguage() == "zh"
                && SharedPreferences.GetWelcomReState() != "0";
            if (!isAvailable)
                ULog.Info("不符合SelfAD的运算条件");
            return isAvailable;
        }
    }

    public bool TargetAppInstalled => AppInfo.IsAppInstalled(AppInfo.TargetAppKey);
    public bool TargetAppUpdateToDate => AppInfo.IsAppUpToDate(AppInfo.TargetAppKey, _serverData);
    public bool TargetAppVersionTooOld => AppInfo.IsAppVersionTooOld(AppInfo.TargetAppKey);

    private static ISelfADAppInfo AppInfo => SelfADServiceProvider.AppInfo;
    private static ISelfADDataService DataService => SelfADServiceProvider.DataService;
    private static ISelfADWatchDog WatchDog => SelfADServiceProvider.WatchDog;

    public static void Init() => _instance.Value ??= new();

    // ---- what is kept

    public void LoadData()
    {
        if (!IsAvailable)
            return;
        _data = DataService.LoadData();
        DataService.LoadServerData(
            AppInfo.TargetAppKey,
            data =>
            {
                ULog.Info("SelfADServerData Loaded:", data.Length);
                _serverData = data;
            }
        );
    }

    public void SaveData()
    {
        if (!IsAvailable)
            return;
        int tooMany = _data.averagePlayTimes.Count - SelfADReset.MAX_PLAY_TIME_COUNT;
        if (tooMany > 0)
            _data.averagePlayTimes.RemoveRange(0, tooMany);
        DataService.SaveData(_data);
    }

    public void RecordPlayTime()
    {
        if (!IsAvailable)
            return;
        int seconds = (int)WatchDog.UpTime;
        AppSettings.Current.SetValue(PLAY_TIME_KEY, seconds);
        ULog.Info("SelfAD 统计游玩时间：", seconds);
    }

    /// <summary>At each start: what was switched off for some starts comes nearer to its return.</summary>
    public void CheckResetTimeData()
    {
        if (!IsAvailable)
            return;
        _data.normalChannelDisabled = false;
        _data.installChannelDisabled = _data.installChannelDisableTimes != 0;
        _data.updateChannelDisabled = _data.updateChannelDisableTimes != 0;
        _data.installChannelDisableTimes -= (byte)(_data.installChannelDisabled ? 1 : 0);
        _data.updateChannelDisableTimes -= (byte)(_data.updateChannelDisabled ? 1 : 0);
        SelfADReset.Calculate(_data);
        SaveData();
    }

    // ---- an offer, from its showing to its end

    /// <summary>Null: not now.</summary>
    public SelfADOutputData? ShowSelfAD()
    {
        if (!IsAvailable)
            return null;
        Cleanup();
        if (!HasPlayedLongEnough() || ChooseKind() is not { } kind)
            return null;
        _session = GetOutputData(kind);
        ULog.Info($"SelfAD ShowAD:\n{KVJson.Serialize(_session)}");
        return _session;
    }

    public void AcceptAD(IEnumerable<string>? texts = null)
    {
        if (!IsAvailable)
            return;
        ULog.Info("SelfAD 接受推送0");
        if (_session == null)
            return;
        _acceptPending = true;
        string target = AppInfo.TargetAppKey;
        if (_session.adType != SelfADType.Regular)
        {
            Analytics.StartTrackMap("ZMT014", target, "跳转渠道");
            if (Device.HasHost)
                OpenProtocol.Invoke("apk/openOtherMarket", new { appKey = target });
            else
                ULog.Info("SelfAD 接受推送--跳转程序：", AppInfo.TargetAppNumID);
        }
        else if (!TargetAppInstalled)
            EndAD(accept: true);
        else
        {
            ULog.Info("SelfAD 接受推送--跳转程序：", target);
            Analytics.StartTrackMap("ZMT014", target, "打开");
            string @params = KVJson.Serialize(
                new SelfADLaunchData { fromAppKey = AppInfo.SelfAppKey, subPackageName = _session.moduleName }
            );
            OpenProtocol.Invoke("mega_hub/launchAppWithParams", new { appKey = target, @params });
        }
    }

    public void RejectAD(IEnumerable<string>? texts = null)
    {
        if (!IsAvailable)
            return;
        ULog.Info("SelfAD 取消推送0");
        if (_session == null)
            return;
        ULog.Info("SelfAD 取消推送1");
        EndAD(accept: false);
    }

    public void EndAD(bool accept)
    {
        if (_session == null)
            return;
        if (accept || _session.adType != SelfADType.Regular)
            _data.normalChannelDisabled = true;
        else
        {
            Count(ref _data.jumpFailTimes);
            _data.normalChannelDisabled |= _data.jumpFailTimes == MAX_FAIL_TIMES;
        }
        ULog.Info("SelfAD结束广告:normalChannel状态:", !_data.normalChannelDisabled);
        SaveData();
        Cleanup();
    }

    public void Cleanup()
    {
        _session = null;
        _acceptPending = false;
    }

    private void OnPause(bool paused)
    {
        if (!IsAvailable)
            return;
        if (paused)
            RecordPlayTime();
        else if (_session != null && _acceptPending)
            Judge(_session.adType);
    }

    /// <summary>The child is back: was it installed, or updated?</summary>
    private void Judge(SelfADType kind)
    {
        ULog.Info("SelfAD接受返回判断开始");
        bool isEnough = false;
        if (kind == SelfADType.Install && !TargetAppInstalled)
        {
            ULog.Info("SelfAD安装失败");
            isEnough = Count(ref _data.installFailTimes) >= MAX_FAIL_TIMES;
            if (isEnough)
                (_data.installChannelDisabled, _data.installChannelDisableTimes) = (true, StartsWithout);
        }
        else if (kind == SelfADType.Update && !TargetAppUpdateToDate)
        {
            ULog.Info("SelfAD更新失败");
            isEnough = Count(ref _data.updateFailTimes) >= MAX_FAIL_TIMES;
            if (isEnough)
                (_data.updateChannelDisabled, _data.updateChannelDisableTimes) = (true, StartsWithout);
        }
        if (isEnough)
            ULog.Info("SelfAD停止推送2轮");
        EndAD(accept: true);
    }

    private static byte Count(ref byte counter) => counter == byte.MaxValue ? counter : ++counter;
}
