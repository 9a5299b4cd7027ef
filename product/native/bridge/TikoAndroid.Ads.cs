/*
 * Passes requests about advertisements, downloads, videos and sharing to the native program
 * through the two forms of CallStatic. Nothing is kept here: progress, lists and show times stay
 * on the other side. The method names and the order of the arguments are therefore an agreement
 * with the native program, which the compiler can't check.
 */
namespace Kelvo.Product;

/// <summary>Advertisements, videos, shops and sharing, where the native program has them.</summary>
public static partial class TikoAndroid
{
    public static void ShowAdView(ADPosition layout)
    {
        // On these two kinds of build the native program isn't asked at all.
        if (BasicEntryInternalExt.Channel() == TikoChannel.A018 || BasicEntryInternalExt.IsChineseInternational())
            return;
        // The position travels as its number in the enumeration, so TOP_LEFT is sent as 1.
        Safely.Do(() => CallStatic("addAd", (int)layout));
    }

    public static void HideAdView() => CallStatic("removeAd");

    public static void ShowOlderAgeNative() => CallStatic("showNative");

    public static bool ShowInsertScreenNative() => CallStatic<bool>("showNative4Ly");

    /// <summary>
    /// The type goes over as a text, so MV is sent as "16". The answer can be "" or null, and
    /// callers have to expect both.
    /// </summary>
    public static string? GetAdvertisementData(ADType type) =>
        BasicEntryInternalExt.IsChineseInternational() ? "" : CallStatic<string>("getADData", $"{(int)type}");

    /// <summary>
    /// The number is sent as a text, unlike the position in ShowAdView. Sending an int would change
    /// the signature that the native program sees.
    /// </summary>
    public static void RequestAdList(int adPlace) => CallStatic("requestAdList", $"{adPlace}");

    public static void HandleLocalData(int adPlace) => CallStatic("handleLocalData", $"{adPlace}");

    public static void RequestParentCenterAd() => CallStatic("requestParentCenterAd");

    public static void WriteShowTime(string key, string updateTime, string showNum) =>
        CallStatic("writeShowTime", key, updateTime, showNum);

    public static string? GetShowTime(string key) => CallStatic<string>("getShowTime", key);

    public static string? GetDefaultData(int type) => CallStatic<string>("getDefaultData", $"{type}");

    public static bool IsOpenLocalBox() => CallStatic<bool>("isOpenLocalBox");

    public static void OpenLocalBox() => CallStatic("openLocalBox");

    public static string? GetBoxChannelData() => CallStatic<string>("getBoxChannelData");

    public static bool CheckDownloadMarket() => CallStatic<bool>("checkDownloadMarket");

    public static void DLApk(string url, string key, string adType, bool rightNow) =>
        CallStatic("dlApk", url, key, adType, rightNow);

    public static string? GetApkDlProgress(string url, string key) => CallStatic<string>("getApkDlProgress", url, key);

    /// <summary>
    /// A second spelling of the same call. It only forwards, so changes belong in GetApkDlProgress.
    /// </summary>
    public static string? getApkDlProgress(string url, string key) => GetApkDlProgress(url, key);

    public static bool ExistsApk(string appkey) => CallStatic<bool>("existsApk", appkey);

    public static void AddKelvoWebView() => CallStatic("openWebNavigator", "", 0);

    public static void PlayVideoMovie(string path) => Safely.Do(() => CallStatic("playLocalVideo", path));

    /// <summary>
    /// Takes the name without its folder: "a.mp4" is sent as "assets/a.mp4".
    /// </summary>
    public static void PlayBoxVideo(string videoName) =>
        Safely.Do(() => CallStatic("playBoxMovie", $"assets/{videoName}"));

    public static void PlayVideoList(string urlList, string iqyId)
    {
        // The advertisements for place 16 are requested before the player is called.
        RequestAdList((int)ADType.MV);
        CallStatic("playVideoList", urlList, iqyId, "", "res/back.png", "");
    }

    /// <summary>
    /// Mind the order: the title comes before the text here, while DirectShare and
    /// OpenShareWithImagePath take the text first and the title after the image. As all of them are
    /// strings, a mix-up compiles.
    /// </summary>
    public static void ShareToSocialPlatform(int platform, string title, string text, string imagePath, string url) =>
        CallStatic("shareOne", platform, title, text, imagePath, url, 0, 0);

    public static void DirectShare(
        string text,
        string imagePath,
        string title,
        string targeturl,
        int platform,
        object listener
    ) => CallStatic("directShare", text, imagePath, title, targeturl, platform, listener);

    public static void OpenShareWithImagePath(
        int[] platforms,
        string text,
        string imagePath,
        string title,
        string targeturl,
        object listener
    ) => CallStatic("openShareWithImagePath", platforms, text, imagePath, title, targeturl, listener);
}
