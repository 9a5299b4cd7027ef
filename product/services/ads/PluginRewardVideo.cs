namespace Kelvo.Product;

/// <summary>A film that the child may watch for a reward. The native program plays it and says how it went.</summary>
public static class PluginRewardVideo
{
    private const string SUCCESS = "1";
    private const string Closed = "callback";

    private static readonly PerGame<Action<bool>?> OnRewardCallback = new();
    private static readonly PerGame<Action?> OnCloseCallback = new();

    public static bool IsEnabled => Ask("business/isInspireOpen");

    public static bool IsVideoADLoaded(string sceneId) => Device.HasHost && Ask("business/isPlayInspireVideo");

    /// <summary>Only the newest request is answered.</summary>
    public static void ShowVideoAD(
        string sceneId,
        Action<bool>? rewardCallback,
        Action? onCloseCallback,
        bool openNetworkValidation,
        bool openTrafficValidation
    )
    {
        (OnRewardCallback.Value, OnCloseCallback.Value) = (rewardCallback, onCloseCallback);
        if (Device.HasHost)
            OpenProtocol.Invoke(
                "business/showInspireVideo",
                new { isOpenNetworkValidation = openNetworkValidation, isOpenTrafficValidation = openTrafficValidation }
            );
    }

    public static void ReportAdAllow(string sceneId) => Report("business/allowInspireVideo");

    public static void ReportAdRejected(string sceneId) => Report("business/rejectedInspireVideo");

    /// <summary>Closing and reward are two answers, in any order. Each counts once.</summary>
    public static void NativeCallback(string callback)
    {
        Log.Error($"激励视频回调：{callback}");
        if (callback == Closed)
        {
            var close = OnCloseCallback.Value;
            OnCloseCallback.Value = null; // it may ask for the next film
            close?.Invoke();
        }
        else
        {
            var reward = OnRewardCallback.Value;
            OnRewardCallback.Value = null;
            reward?.Invoke(callback == SUCCESS);
        }
    }

    private static bool Ask(string path) => OpenProtocol.InvokeDirectly(path) is { Raw: bool answer } && answer;

    private static void Report(string path)
    {
        if (Device.HasHost)
            OpenProtocol.Invoke(path);
    }
}
