/*
 * Picks a route for each request to the device. Most methods ask Device whether this is an iOS
 * device or whether a native program is registered, then hand over to TikoIOS, TikoAndroid or
 * TikoAndroidExpand. Where neither applies they give a fixed answer, so callers need no check of
 * their own. The space methods also bring sizes to kilobytes and return them as text.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Kelvo.Product;

/// <summary>One door to what the native program can do, whichever kind of device it is. Without one the answers are neutral.</summary>
public sealed partial class NativeEntry : LazyEasyAccess<NativeEntry>
{
    private const int RecordPermission = 2100; // the number under which the answer would come
    private const int KilobytesWithoutHost = 1048576;

    /// <summary>
    /// iOS is asked first because HasHost is false there. The last branch matters: without a native
    /// program TikoAndroid would answer "0", while a caller here gets "1".
    /// </summary>
    public string GetStringForKey(string key) =>
        Device.IsIOS ? TikoIOS.GetKVAdStateForKey(key)
        : Device.HasHost ? TikoAndroid.GetStringForKey(key)
        : "1";

    public void RequestRecordPermission() =>
        Activity.RequestPermission(PermissionStrings.RECORD_AUDIO, RecordPermission);

    public void OpenSettings() => Activity.StartActivity(SettingStrings.ACTION_SETTINGS);

    public void JoinQQGroup()
    {
        // HasHost is false on iOS as well, so the call is left out there even if a host is
        // registered.
        if (Device.HasHost)
            TikoAndroid.JoinQQGroup();
    }

    // ---- other programs

    public bool IsAppInstalled(string packageName) =>
        packageName == BasicEntry.Ins.Identifier
        || (Device.IsIOS ? TikoIOS.IsAppInstalled(packageName) : TikoAndroidExpand.IsAppInstalled(packageName));

    public void LaunchApp(string packageName)
    {
        // On iOS the name serves as the scheme of an address. It is escaped, so a "/" in it
        // becomes "%2F" and can't end the scheme early.
        if (Device.IsIOS)
            OpenAddress($"{Uri.EscapeDataString(packageName)}://");
        else
            TikoAndroidExpand.LaunchApp(packageName);
    }

    public void InstallApp(string path) => TikoAndroidExpand.InstallApp(path);

    public void UnInstallApp(string appKey) => TikoAndroidExpand.UnInstallApp(appKey);

    public bool IsApkExists(string key, out string? path)
    {
        // The key becomes part of a path, so a name such as "../x" yields null and false without a
        // native call. With a plain key the path is handed out even when the answer is false: it
        // tells where the file would be.
        path = Device.HasHost && Device.IsPlainName(key) ? $"{TikoAndroid.GetSDCardKelvoPath()}apks/{key}.apk" : null;
        return path != null && IsApkExsists(key);
    }

    public bool IsApkExsists(string key) => Device.HasHost && TikoAndroid.ExistsApk(key);

    // ---- free space, in kilobytes

    /// <summary>"-1": nobody knows.</summary>
    public string GetFreeDiskSpaceInKb()
    {
        int megabytes = Device.HasHost ? TikoAndroid.GetSDCardAvailableSizeInMB() : 0;
        // 500 MB gives "500000", a negative size gives "-1". The factor is a long, so large sizes
        // don't overflow an int.
        long kilobytes =
            !Device.HasHost ? KilobytesWithoutHost
            : megabytes < 0 ? -1
            : megabytes * 1000L;
        return kilobytes.ToString(CultureInfo.InvariantCulture);
    }

    public string GetTotalDiskSpaceInKb() =>
        Device.HasHost && TikoAndroid.GetSDTotalSize() is { Length: > 0 } size ? GetSpaceInKb(size) : "";

    /// <summary>From a text such as "2 GB"; "0" for other units.</summary>
    internal static string GetSpaceInKb(string text)
    {
        // Only the first number counts, and a text without a digit gives "". "1.5 GB" becomes 1.5
        // * 1024 * 1024, so "1572864".
        var number = FirstNumber().Match(text);
        if (!number.Success)
            return "";
        // Only one letter decides, in either case, and "m" is looked for before "g".
        double unit =
            text.Contains('m', StringComparison.OrdinalIgnoreCase) || text.Contains('兆') ? 1024
            : text.Contains('g', StringComparison.OrdinalIgnoreCase) || text.Contains('吉') ? 1024 * 1024
            : 0;
        return (double.Parse(number.Value, CultureInfo.InvariantCulture) * unit).ToString(CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"([1-9]\d*|0)(\.\d{1,9})?")]
    private static partial Regex FirstNumber();

    /// <summary>Only the native program opens addresses.</summary>
    private static void OpenAddress(string address) => Host.Registered?.Call("Application", "openURL", [address]);
}
