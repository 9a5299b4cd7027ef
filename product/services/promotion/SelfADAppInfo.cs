using System.Globalization;

namespace Kelvo.Product.Megahub;

/// <summary>Asks the configuration and the native program.</summary>
public sealed class SelfADAppInfo : ISelfADAppInfo
{
    private string _targetApp = "",
        _targetAppNumID = "";

    public string SelfAppKey => BasicEntry.Ins.Identifier;
    public string TargetAppKey => Read(ref _targetApp, $"mega_hub_selfad_target_{Platform}");
    public string TargetAppNumID => Read(ref _targetAppNumID, "mega_hub_selfad_target_numid");

    private static string Platform => Device.IsIOS ? "ios" : "and";

    public bool IsAppInstalled(string key)
    {
        if (string.IsNullOrEmpty(key))
            return false;
        bool isInstalled = NativeEntry.Ins.IsAppInstalled(key);
        ULog.Info(key, "安装情况", isInstalled);
        return isInstalled;
    }

    /// <summary>Also if nobody knows.</summary>
    public bool IsAppUpToDate(string key, SelfADServerData[]? serverData)
    {
        if (string.IsNullOrEmpty(key) || serverData is null or [] || VersionCode(key) is not { } code)
            return true;
        int target = SelfADUtil.VersionNumber(SelfADUtil.GetLatestVersionUpdateData(serverData)?.version);
        ULog.Info("判断版本更新， 当前版本:", code, ", 目标版本:", target, ", 匹配情况:", code >= target);
        return code >= target;
    }

    /// <summary>Also if nobody knows.</summary>
    public bool IsAppVersionTooOld(string key)
    {
        if (VersionCode(key) is not { } code)
            return true;
        string? least = ZanboCfg.App[$"mega_hub_selfad_min_version_{Platform}"];
        if (string.IsNullOrEmpty(least))
        {
            ULog.Info("判断最小版本，开发者未填最小版本默认返回false");
            return false;
        }
        int minimum = SelfADUtil.VersionNumber(least);
        ULog.Info("判断最小版本，当前:", code, ", 最小:", minimum, ", 匹配情况:", code < minimum);
        return code < minimum;
    }

    private static string Read(ref string value, string key) => value == "" ? value = ZanboCfg.App[key] ?? "" : value;

    private static int? VersionCode(string key) =>
        int.TryParse(
            OpenProtocol.InvokeDirectly("apk/getApkVersionCode", new { appKey = key })?.AsString(),
            CultureInfo.InvariantCulture,
            out int code
        )
        && code > 0
            ? code
            : null;
}
