/*
 * Keeps the signatures of these calls so that their callers still compile and run. Methods without
 * a result do nothing, texts come back as "" and yes-or-no questions as false. Nothing here goes
 * through CallStatic, so no message reaches the native program and nothing is logged.
 */
namespace Kelvo.Product;

/// <summary>Calls that no native program answers any more. They stay for whoever still makes them.</summary>
public static partial class TikoAndroid
{
    // ---- links, shops, installed programs

    public static void OpenLink(string url) { }

    public static void OpenLocalLink(string url, bool jump = false) { }

    public static void OpenMarketOrTip(string appKey) { }

    /// <summary>
    /// The default values are part of the signature: callers may pass the id alone. The
    /// LaunchMarket that does reach the native program is in TikoAndroidExpand.
    /// </summary>
    public static void LaunchMarket(string id, string name = "", string info = "") { }

    public static void InstallApkWithInfo(string path) { }

    public static void Update4WX() { }

    public static void JumpYouTubeChannel() { }

    /// <summary>
    /// The result is empty but not null, so a caller may read its length without a check.
    /// </summary>
    public static string GetUninstallApkData() => "";

    // ---- advertisements and films

    public static void PlayYouTuBeList(string? url, string backButtonPath = "back.png") { }

    public static void AddWebViewAtGame(string url) { }

    public static void RemoveWebViewFromGame() { }

    public static void AddAdWebView(int kind) { }

    public static void AddAdVideoView() { }

    public static void AddWelfareWebView() { }

    public static void RemoveWelfareWebView() { }

    public static void ShowNativeAdImage() { }

    public static void ShowAdVideo() { }

    public static void ShowOpenScreen() { }

    public static void AddComShowTime(string key) { }

    public static void RemoveComShowTime(string key) { }

    /// <summary>
    /// Stays empty whatever AddComShowTime was given, since that keeps nothing. GetShowTime is the
    /// one that asks the native program.
    /// </summary>
    public static string GetComShowTime(string key) => "";

    public static string GetAdvertisementDefaultData(ADType type) => "";

    /// <summary>
    /// Stays false, so a caller must not wait for it to turn true.
    /// </summary>
    public static bool AdIsReady() => false;

    public static bool VungleIsReady() => false;

    public static bool HasAD() => false;

    // ---- notices, rests and the way out

    public static void ShowNoWifiTipAct() { }

    public static void CreateNotification(string text) { }

    public static void CallFeedBack() { }

    public static void OnGamePlayScene() { }

    public static void ChangeEnterRest() { }

    public static void ExitGameEvents() { }

    public static void SetApplicationBroughtToBackground() { }

    public static void RemoveSplashView() { }

    public static void SummerAct2018ShowActivity() { }

    public static string SummerAct2018IsShow() => "";

    public static string SummerAct2018GetCode() => "";

    // ---- nobody needs to know the device

    public static string GetDeviceManufacturer() => "";

    /// <summary>
    /// The same for every device, so it can't serve as a key to tell players apart. GetAndroidID
    /// still asks the native program.
    /// </summary>
    public static string GetDeviceID() => "";
}
