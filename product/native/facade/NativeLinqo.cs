/*
 * Offers functions of the native program as static methods, each marked with the platform it is
 * for. They keep no state and hand the call on to OpenProtocol, TikoAndroid or NativeEntry, mostly
 * without a change. Only IsInstalled works on its answer and catches what goes wrong; elsewhere an
 * exception goes through to the caller.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>The native program for the call facade.</summary>
[LinqoModule("Native", "应用层端接口")]
public static class NativeLinqo
{
    private const int MarketOrNote = 5; // the shop's page, else a note that there is none

    [Linqo(typeof(NativeLinqo), LinqoPlatform.All, "调用应用层协议并返回数据")]
    public static KVJsonObject? OpenProtocolForData(string url, object? keyValueObject) =>
        OpenProtocol.InvokeDirectly(url, keyValueObject);

    [Linqo(typeof(NativeLinqo), LinqoPlatform.All, "调用应用层协议并返回是否成功")]
    public static bool OpenProtocolForSuccess(string url, object? keyValueObject) =>
        OpenProtocol.Invoke(url, keyValueObject);

    /// <summary>
    /// The result of the call is dropped, so the caller doesn't learn whether a page was opened.
    /// The parameter's name is also the property's name in the request: renaming it changes what is
    /// sent.
    /// </summary>
    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "打开应用商店")]
    public static void ShowAppStore(string appKey) =>
        OpenProtocol.Invoke("apk/openMarketOrTip", new { appKey, type = MarketOrNote });

    /// <summary>
    /// True only if the native program says so. False may mean that the app is missing or that the
    /// answer couldn't be read.
    /// </summary>
    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "应用是否已安装")]
    public static bool IsInstalled(string appkey)
    {
        // One key is asked for, so one value is expected back. This call stands outside the try:
        // if it throws, the caller gets the exception, not false.
        var data = OpenProtocol.InvokeDirectly("apk/isAppInstalled", new { appKeys = new[] { appkey } });
        try
        {
            // The key in the answer isn't compared: {"a": true} gives true whatever was asked. The
            // ! checks nothing at run time; what a missing answer throws is caught below, as is
            // the exception of First on an empty one.
            return data!.AsDictionary<bool>().Values.First();
        }
        catch (Exception error)
        {
            ULog.Error(data);
            ULog.Exception(error);
            return false;
        }
    }

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "显示提示")]
    public static void ShowToast(string message) => TikoAndroid.ShowToast(message);

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "剩余存储空间(MB)")]
    public static int GetFreeDiskSpaceInMB() => TikoAndroid.GetSDCardAvailableSizeInMB();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "总存储空间(MB)")]
    public static int GetTotoalDiskSpaceInMB() => TikoAndroid.GetSDTotalSizeInMB();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "加入QQ群")]
    public static void JoinQQGroup() => TikoAndroid.JoinQQGroup();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "是否有存储权限")]
    public static bool HasSDCardPermission() => TikoAndroid.GetSDCardPermission();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "公共数据文件夹")]
    public static string GetKelvoFolderPath() => TikoAndroid.GetSDCardKelvoPath();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "外部存储文件夹")]
    public static string? GetSDCardPath() => TikoAndroid.GetSDCardPath();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "同步读取包内文件")]
    public static byte[]? ReadFromAssets(string path) => TikoAndroid.ReadFromAssets(path);

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "私有文件夹中是否存在文件")]
    public static bool IsFileExistsInAppDir(string path) => TikoAndroid.IsExistInFilesDir(path);

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "读取私有文件夹中的文件")]
    public static byte[]? ReadFileFromAppDir(string path) => TikoAndroid.ReadFromFilesDir(path);

    /// <summary>
    /// The settings lie in this same folder, as .appsettings and .appsettings.bak. A path with one
    /// of these names would overwrite them.
    /// </summary>
    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "写入私有文件夹中的文件")]
    public static void WriteFileToAppDir(string path, byte[] bytes) => TikoAndroid.WriteToFilesDir(path, bytes);

    /// <summary>
    /// Null if no answer comes back, so the caller has to be ready for it.
    /// </summary>
    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "读取应用层基础配置")]
    public static string? GetBasicConfig(string key) =>
        OpenProtocol.InvokeDirectly("base/getStringForKey", new { key })?.AsString();

    [Linqo(typeof(NativeLinqo), LinqoPlatform.All, "播放视频列表")]
    public static void PlayMv() => NativeEntry.Ins.PlayVideoList("");

    [Linqo(typeof(NativeLinqo), LinqoPlatform.Android, "打开系统设置")]
    public static void OpenSettings() => NativeEntry.Ins.OpenSettings();
}
