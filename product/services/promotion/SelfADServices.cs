namespace Kelvo.Product.Megahub;

/// <summary>Time and the program's comings and goings.</summary>
public interface ISelfADWatchDog
{
    float UpTime { get; } // seconds of play since the start
    DateTime CurrentTime { get; }
    event Action<bool>? AppPause; // true: away, false: back
    event Action? AppQuit;
}

/// <summary>This program and the one that is offered.</summary>
public interface ISelfADAppInfo
{
    string TargetAppKey { get; }
    string TargetAppNumID { get; }
    string SelfAppKey { get; }
    bool IsAppInstalled(string key);
    bool IsAppUpToDate(string key, SelfADServerData[]? serverData);
    bool IsAppVersionTooOld(string key);
}

/// <summary>What is kept, and what the server offers.</summary>
public interface ISelfADDataService
{
    SelfADConfig? LoadConfig(string appKey);
    void SaveConfig(string appKey, SelfADConfig config);
    SelfADData LoadData();
    void SaveData(SelfADData data);
    void LoadServerData(string targetAppKey, Action<SelfADServerData[]>? onComplete);
}

/// <summary>Where the offers find their services; tests put in their own.</summary>
public static class SelfADServiceProvider
{
    private static readonly PerGame<ISelfADWatchDog> watchDog = new();
    private static readonly PerGame<ISelfADAppInfo> appInfo = new();
    private static readonly PerGame<ISelfADDataService> dataService = new();

    public static ISelfADWatchDog WatchDog
    {
        get => watchDog.Value;
        set => watchDog.Value = value;
    }
    public static ISelfADAppInfo AppInfo
    {
        get => appInfo.Value;
        set => appInfo.Value = value;
    }
    public static ISelfADDataService DataService
    {
        get => dataService.Value;
        set => dataService.Value = value;
    }
}
