/*
 * Reaches a second class of the native program, "PluginSystem", through the private Call, which
 * gives a default value where no native program is available. The storage permission goes through
 * Activity instead, and the long-screen test needs only the window. The two classes at the end
 * hold names that Android itself defines, for use in permission requests and settings screens.
 */
namespace Kelvo.Product;

/// <summary>The second bridge to the native program: other programs, shops, short notes, permissions.</summary>
public static class TikoAndroidExpand
{
    private const string _pluginSystem = "PluginSystem";
    private const float LongScreen = 1.9f; // times as long as it is wide

    public static bool IsFullScreenSize
    {
        get
        {
            // The longer side is divided by the shorter, so turning the device changes nothing:
            // 2400 by 1080 counts as long, 1920 by 1080 doesn't.
            var size = Window.Size;
            return Math.Max(size.X, size.Y) / Math.Min(size.X, size.Y) >= LongScreen;
        }
    }

    /// <summary>
    /// The game itself counts as installed without a question, even where there is no native
    /// program. Other names are then answered with false.
    /// </summary>
    public static bool IsAppInstalled(string packageName) =>
        packageName == BasicEntry.Ins.Identifier || Call<bool>("isAppInstalled", packageName);

    /// <summary>
    /// Call exists only in the form with an answer, so commands ask for an object and drop it.
    /// </summary>
    public static void UnInstallApp(string appKey) => Call<object>("uninstallApp", appKey);

    public static void LaunchApp(string packageName) => Call<object>("launchApp", packageName);

    public static void InstallApp(string path) { }

    public static void LaunchMarket(string id)
    {
        Log.Info($"LaunchMarket {id}");
        Call<object>("launchMarket", id);
    }

    public static void LaunchSamsungMarket(string packageName) => Call<object>("launchSamsungMarket", packageName);

    /// <summary>A short note; `duration` as the native program counts it.</summary>
    public static void MakeText(string text, int duration = 2) =>
        Activity.RunOnUiThread(() => Call<object>("makeText", text, duration));

    /// <summary>
    /// Where there is no native program, and so on iOS too, the answer is yes and callers go on
    /// without asking the player.
    /// </summary>
    public static bool HasRecordPermissionAuthorization() => !Device.HasHost || Call<bool>("HasRecordPermission");

    /// <summary>0: the game may write, -1: it may not.</summary>
    public static int CheckExternalStoragePermission() =>
        Activity.CheckSelfPermission(PermissionStrings.EXTERNAL_STORAGE);

    /// <summary>
    /// Checks HasHost, which is stricter than the check in TikoAndroid.CallStatic: on iOS nothing
    /// is sent even if a host is registered. The default is false for a bool and null for an
    /// object.
    /// </summary>
    private static T? Call<T>(string method, params object?[] arguments) =>
        Device.HasHost ? Host.Call<T>(_pluginSystem, method, arguments) : default;
}

/// <summary>
/// Android compares these texts exactly, and a permission can be granted only if the program's
/// manifest declares it too.
/// </summary>
public static class PermissionStrings
{
    /// <summary>
    /// Despite the short name this is the permission to write. CheckExternalStoragePermission asks
    /// for this one, and through it the choice between the shared folder and the game's own is
    /// made.
    /// </summary>
    public const string EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";
    public const string READ_EXTERNAL_STORAGE = "android.permission.READ_EXTERNAL_STORAGE";
    public const string RECORD_AUDIO = "android.permission.RECORD_AUDIO";
    public const string CAMERA = "android.permission.CAMERA";
}

/// <summary>
/// Mostly intent actions, each naming a settings screen. Not every device has a screen for each of
/// them.
/// </summary>
public static class SettingStrings
{
    public const string ACTION_SETTINGS = "android.settings.SETTINGS";
    public const string ACTION_APN_SETTINGS = "android.settings.APN_SETTINGS";
    public const string ACTION_LOCATION_SOURCE_SETTINGS = "android.settings.LOCATION_SOURCE_SETTINGS";
    public const string ACTION_WIRELESS_SETTINGS = "android.settings.WIRELESS_SETTINGS";
    public const string ACTION_AIRPLANE_MODE_SETTINGS = "android.settings.AIRPLANE_MODE_SETTINGS";
    public const string ACTION_VOICE_CONTROL_AIRPLANE_MODE = "android.settings.VOICE_CONTROL_AIRPLANE_MODE";
    public const string ACTION_ACCESSIBILITY_SETTINGS = "android.settings.ACCESSIBILITY_SETTINGS";
    public const string ACTION_USAGE_ACCESS_SETTINGS = "android.settings.USAGE_ACCESS_SETTINGS";
    /// <summary>
    /// A category to add to an intent, not an action that opens a screen by itself.
    /// </summary>
    public const string INTENT_CATEGORY_USAGE_ACCESS_CONFIG = "android.intent.category.USAGE_ACCESS_CONFIG";
    /// <summary>
    /// The name of a metadata entry, not an action either.
    /// </summary>
    public const string METADATA_USAGE_ACCESS_REASON = "android.settings.metadata.USAGE_ACCESS_REASON";
    public const string ACTION_SECURITY_SETTINGS = "android.settings.SECURITY_SETTINGS";
    /// <summary>
    /// Has another prefix than its neighbours, so these names can't be put together from a common
    /// beginning.
    /// </summary>
    public const string ACTION_TRUSTED_CREDENTIALS_USER = "com.android.settings.TRUSTED_CREDENTIALS_USER";
    /// <summary>
    /// Android expects the intent to name the program as well, as data of the form "package:" and
    /// its name.
    /// </summary>
    public const string ACTION_APPLICATION_DETAILS_SETTINGS = "android.settings.APPLICATION_DETAILS_SETTINGS";
    public const string ACTION_APPLICATION_SETTINGS = "android.settings.APPLICATION_SETTINGS";
    public const string ACTION_MANAGE_APPLICATIONS_SETTINGS = "android.settings.MANAGE_APPLICATIONS_SETTINGS";
    public const string ACTION_PRIVACY_SETTINGS = "android.settings.PRIVACY_SETTINGS";
}
