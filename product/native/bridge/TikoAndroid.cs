/*
 * Holds the two forms of CallStatic, through which the other parts of this class reach the native
 * program under one class name. One form sends and forgets, the other brings back an answer. The
 * enumerations belong to the same agreement: their values are sent as numbers, so the numbers
 * count and not the names.
 */
namespace Kelvo.Product;

/// <summary>
/// Counted from 0, so BOTTOM_RIGHT is 6. A new entry belongs at the end, as one in the middle would
/// shift the numbers after it.
/// </summary>
public enum ADPosition
{
    NONE,
    TOP_LEFT,
    TOP_CENTER,
    TOP_RIGHT,
    BOTTOM_LEFT,
    BOTTOM_CENTER,
    BOTTOM_RIGHT,
}

/// <summary>
/// Starts at 1, which makes WifiVerifyNoSound 6. ShowVerify sends this number.
/// </summary>
public enum VerifyType
{
    ParentVerify = 1,
    ParentCenterVerify,
    WifiVerify,
    KidVerify,
    WelcomeRe,
    WifiVerifyNoSound,
}

/// <summary>
/// HomeRe is 13 by counting. 14, 15, 17 and 18 have no name, so MV and STARTUPRE need their
/// explicit values to stay at 16 and 19.
/// </summary>
public enum ADType
{
    STARTUP = 1,
    SHUTDOWN,
    INFIX,
    WELCOME_RE,
    GAME_RE,
    PUSH,
    BOX,
    INTRODUCTION,
    UNLOCK,
    REST,
    WELCOME,
    WELFARE,
    HomeRe,
    MV = 16,
    STARTUPRE = 19,
}

/// <summary>The bridge to the native program beside the game. Where there is none, every call is answered with nothing.</summary>
public static partial class TikoAndroid
{
    private const string platformSystemClass = "PlatformSystem";

    /// <summary>
    /// Without a registered host the call is simply left out. An exception from the host goes on to
    /// the caller, unless that one catches it, as GetStringForKey does.
    /// </summary>
    public static void CallStatic(string method, params object?[] arguments) =>
        Host.Registered?.Call(platformSystemClass, method, arguments);

    /// <summary>
    /// For a value type T? is T itself, so a bool or float answer can't be null and "no answer"
    /// looks like false or 0.
    /// </summary>
    public static T? CallStatic<T>(string method, params object?[] arguments) =>
        Host.Call<T>(platformSystemClass, method, arguments);

    /// <summary>
    /// Shares its name with the class OpenProtocol, which is why code inside TikoAndroid writes
    /// Product.OpenProtocol to reach the class.
    /// </summary>
    public static string? OpenProtocol(string protocol) => CallStatic<string>("openProtocol", protocol);

    // ---- messages and dialogs

    public static void ShowToast(string str)
    {
        Log.Info($"TOAST: {str}");
        CallStatic("showToast", str);
    }

    public static void ShowClosingAdvertisement()
    {
        ULog.Info("showExitGameDialog");
        CallStatic("showExitGameDialog");
    }

    /// <summary>The answer comes as the message "VERIFY_CALLBACK".</summary>
    public static void ShowVerify(VerifyType type, string place) => CallStatic("showVerify", (int)type, place);

    public static void ShowRest() => CallStatic("showRest");

    public static void ShowParentCenter() => CallStatic("showParentCenter");

    public static void JoinQQGroup() => CallStatic("joinQQGroup");

    public static void GiveMePraise(string key) => CallStatic("giveMePraise", key);

    public static bool IsUpdate() => CallStatic<bool>("isUpdate");

    public static void LaunchKelvoUpdate() => CallStatic("launchKelvoUpdate");

    public static string? ShowUpdateTikoInfoDialog() => CallStatic<string>("showUpdateTikoInfoDialog");

    // ---- the device and its player

    public static string? GetAndroidID() => CallStatic<string>("getAndroidID");

    public static string? GetDeviceModel() => CallStatic<string>("getDeviceModel");

    public static string? GetAge4Umeng() => CallStatic<string>("getAge4Umeng");

    public static float GetScreenSizeOfDevice() => CallStatic<float>("getScreenSizeOfDevice");

    public static void HuaWeiSignIn() => CallStatic("accountSignIn");

    public static void HuaWeiSignOut() => CallStatic("accountSignOut");

    /// <summary>The child's age in years, 0 if nobody has told it.</summary>
    public static int GetAppAge() => int.TryParse(CallStatic<string>("getAppAge"), out int age) ? age : 0;
}
