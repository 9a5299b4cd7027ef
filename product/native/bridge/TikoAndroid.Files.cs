/*
 * Reads and writes files through the native program and works out where shared files go and how
 * much space there is. The paths depend on the write permission, which is asked for anew at each
 * call, so the same method may give another folder once the player has changed it. Sizes come
 * either as texts with a unit or as a number of bytes.
 */
using System.Globalization;

namespace Kelvo.Product;

/// <summary>Files and space on the device.</summary>
public static partial class TikoAndroid
{
    public static bool IsExistInFilesDir(string path) => CallStatic<bool>("checkFileInFilesDir", path);

    public static byte[]? ReadFromFilesDir(string path) => CallStatic<byte[]>("readFromFilesDir", path);

    public static void WriteToFilesDir(string path, byte[] bytes) => CallStatic("writeToFilesDir", path, bytes);

    public static byte[]? ReadFromAssets(string path) => CallStatic<byte[]>("readFromAssets", path);

    public static bool IsExistInSDCard(string path) => CallStatic<bool>("checkFileInSdcardDir", path);

    public static byte[]? ReadFromSdcardDir(string path) => CallStatic<byte[]>("readFromSdcardDir", path);

    public static bool GetSDCardPermission() => CallStatic<bool>("getSDCardPermission");

    /// <summary>
    /// Without the permission this is the game's own folder, and the native program isn't asked.
    /// </summary>
    public static string? GetSDCardPath() => MayWrite ? CallStatic<string>("getSDCardPath") : Files.Own.Root;

    /// <summary>The folder that all programs of the maker share; the game's own where that isn't allowed.</summary>
    public static string GetSDCardKelvoPath() =>
        Host.Registered != null && MayWrite && GetSDCardPermission()
            ? $"{GetSDCardPath()}/{ZanboCfg.App["shared_folder_name"]}/"
            : Files.Own.Root;

    public static string? GetSDTotalSize() => CallStatic<string>("getSDTotalSize");

    public static string? GetSDAvailableSize() => CallStatic<string>("getSDAvailableSize");

    /// <summary>From a text such as "29.12 GB".</summary>
    public static int GetSDTotalSizeInMB()
    {
        string size = GetSDTotalSize() ?? "";
        // "29.12 GB" gives 29.12 * 1024, cut to 29818; "1 TB" gives 1024000. Any other unit leaves
        // 0 and leads to the fallback below.
        int unit =
            size.EndsWith("GB") ? 1024
            : size.EndsWith("TB") ? 1000 * 1024
            : 0;
        // The length is checked first, because cutting three characters, the space and the unit,
        // from a shorter text would throw.
        if (
            size.Length > 2
            && unit != 0
            && double.TryParse(size[..^3], CultureInfo.InvariantCulture, out double number)
        )
            return (int)(number * unit);
        Log.Error($"无法解析SD卡总大小字符串：{size}");
        // The free space stands in for the total, so this too can be -1.
        return GetSDCardAvailableSizeInMB();
    }

    /// <summary>-1: nobody knows.</summary>
    public static int GetSDCardAvailableSizeInMB() =>
        Product.OpenProtocol.InvokeDirectly("util/getSDAvailableSizeByte") is { } bytes
            ? (int)(bytes.To<long>() / (1024 * 1024))
            : -1;

    /// <summary>
    /// Anything but a clear refusal counts as permission.
    /// </summary>
    private static bool MayWrite =>
        TikoAndroidExpand.CheckExternalStoragePermission() != PackageManager.PERMISSION_DENIED;
}
