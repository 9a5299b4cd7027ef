namespace Kelvo.Product;

/// <summary>Asks the native program for a newer version of this one or another. Nobody updates the game but its player.</summary>
public static class AppUpdatePlugin
{
    public static void SelfUpdate(bool needProgressDialog)
    {
        if (!BasicEntryInternalExt.IsChineseInternational())
            ThreadHelper.QueueOnMainThread(() => TikoAndroid.CallStatic("selfUpdate", needProgressDialog));
    }

    /// <summary>The listener gets the newer version's address, "" for none.</summary>
    public static void GetUpdateInfo(string packageName, int versionCode, Action<string>? appUpdateListener)
    {
        if (BasicEntryInternalExt.IsChineseInternational())
            appUpdateListener?.Invoke("");
        else
            ThreadHelper.QueueOnMainThread(() =>
                TikoAndroid.CallStatic(
                    "getUpdateInfo",
                    packageName,
                    versionCode,
                    new AppUpdateListener(appUpdateListener)
                )
            );
    }

    public static void StartDownload(string url, object? downloadListener) { }
}

/// <summary>What the native program calls, on any thread.</summary>
public sealed class AppUpdateListener(Action<string>? updateDelegate)
{
    public void onCheckComplete(string url)
    {
        Log.Info($"AppUpdateListener onCheckComplete {url}");
        updateDelegate?.Invoke(url);
    }
}
