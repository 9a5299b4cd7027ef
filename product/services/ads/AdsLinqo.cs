/*
 * Names the kinds of advertisements and lets the call facade reach banners, reward films and full
 * pages. The methods hold no state and pass straight on to BannerAD, PluginRewardVideo,
 * ShowNativeAD and ShowInsertAD, which decide whether anything is shown.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>Kinds of advertisements, as the native program calls them.</summary>
public static class AdKind
{
    /// <summary>
    /// These texts are compared exactly with an advertisement's adType: AD puts a bought one first,
    /// SELFAD picks the maker's own, and DEFAULTAD makes the image path start at the packaged
    /// files.
    /// </summary>
    public const string AD = "ad";
    public const string INDEPENDENTAD = "independentad";
    public const string SELFAD = "selfad";
    public const string THIRDAD = "thirdad";
    public const string DEFAULTAD = "default";
}

/// <summary>Advertisements for the call facade.</summary>
[LinqoModule("Ads", "广告相关的Api都在这里")]
public static class AdsLinqo
{
    [Linqo(typeof(AdsLinqo), LinqoPlatform.All, "显示横幅广告")]
    public static void BannerADShow() => BannerAD.Show(ADPosition.TOP_CENTER);

    [Linqo(typeof(AdsLinqo), LinqoPlatform.All, "隐藏横幅广告")]
    public static void BannerADHide() => BannerAD.Hide();

    /// <summary>
    /// Tells what Show and Hide last recorded as wanted, not what is really on the screen.
    /// </summary>
    [Linqo(typeof(AdsLinqo), LinqoPlatform.All, "横幅广告是否显示")]
    public static bool BannerADIsShown() => BannerAD.IsShown;

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "激励视频是否开启")]
    public static bool RewardVideoEnabled() => PluginRewardVideo.IsEnabled;

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "激励视频是否已加载")]
    public static bool RewardVideoLoaded(string sceneID) => PluginRewardVideo.IsVideoADLoaded(sceneID);

    /// <summary>
    /// Turns both validations on; the longer overload lets the caller choose. A new request
    /// replaces callbacks still waiting, and rewardCallback gets true only for the native answer
    /// "1".
    /// </summary>
    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "播放激励视频")]
    public static void RewardVideoShow(string sceneID, Action<bool>? rewardCallback, Action? closeCallback) =>
        PluginRewardVideo.ShowVideoAD(sceneID, rewardCallback, closeCallback, true, true);

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "播放激励视频")]
    public static void RewardVideoShow(
        string sceneID,
        Action<bool>? rewardCallback,
        Action? closeCallback,
        bool openNetworkValidation,
        bool openTrafficValidation
    ) =>
        PluginRewardVideo.ShowVideoAD(
            sceneID,
            rewardCallback,
            closeCallback,
            openNetworkValidation,
            openTrafficValidation
        );

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "上报同意观看激励视频")]
    public static void RewardVideoReportAllow(string sceneID) => PluginRewardVideo.ReportAdAllow(sceneID);

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "上报拒绝观看激励视频")]
    public static void RewardVideoReportReject(string sceneID) => PluginRewardVideo.ReportAdRejected(sceneID);

    /// <summary>
    /// Acts only when DisableNativeADV2 is set, while InsertVideoShow acts only when it is not, so
    /// one setting decides which of the two can bring a page.
    /// </summary>
    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "显示插屏广告")]
    public static void InsertADShow() => ShowNativeAD.Instance.ShowOlderAgeNative();

    [Linqo(typeof(AdsLinqo), LinqoPlatform.Android, "显示场景插屏广告")]
    public static void InsertVideoShow() => ShowInsertAD.Instance.BeginShowInsertAD();
}
