using System.Text.RegularExpressions;

namespace Kelvo.Product;

/// <summary>Advertisements, films and shops.</summary>
public sealed partial class NativeEntry
{
    private const float FilmPause = 2; // seconds of real time between two requests for films

    private float lastClickTime;

    internal Action? showAppStoreFinishAction { get; private set; }

    // ---- advertisements

    public void ShowAdView(ADPosition layout)
    {
        if (Device.IsIOS)
            TikoIOS.ShowAdView(layout);
        else
            TikoAndroid.ShowAdView(layout);
    }

    public void HideAdView()
    {
        if (Device.IsIOS)
            TikoIOS.HideAdView();
        else
            TikoAndroid.HideAdView();
    }

    public void ShowAdWebView(int kind)
    {
        if (Device.IsIOS)
            TikoIOS.AddAdWebView(kind);
        else
            TikoAndroid.AddAdWebView(kind);
    }

    public void ShowAdVideoView()
    {
        if (Device.IsIOS)
            TikoIOS.AddAdVideoView();
        else
            TikoAndroid.AddAdVideoView();
    }

    public void ShowAdPlane()
    {
        NativePluginEventHandler.IsCloseAdPlane = true;
        if (
            SharedPreferences.GetNaturalState()
            && Device.HasHost
            && BasicEntryInternalExt.Channel() == TikoChannel.A023
        )
            TikoAndroid.ShowNativeAdImage();
    }

    public void WriteShowTime(string key, string updateTime, string showNum)
    {
        if (Device.IsIOS)
            TikoIOS.WriteShowTime(key, updateTime);
        else
            TikoAndroid.WriteShowTime(key, updateTime, showNum);
    }

    /// <summary>Null for none.</summary>
    public TikoAdvertismentData?[]? GetAdvertisementData(ADType type)
    {
        string json =
            (Device.IsIOS ? TikoIOS.GetAdvertisementData(type) : TikoAndroid.GetAdvertisementData(type)) ?? "";
        if (json.Length < 2)
            return null;
        bool isList = json[0] == '[' && json[^1] == ']';
        if (isList)
            json = $"{{\"array\":{json}}}";
        try
        {
            var value = KVJson.Deserialize(json);
            if (!isList)
                return value?.To(typeof(TikoAdvertismentData)) is TikoAdvertismentData one ? [one] : null;
            if (
                value?.To(typeof(TikoAdvertismentDataArrayWrapper))
                is not TikoAdvertismentDataArrayWrapper { array: { Length: > 0 } all }
            )
                return null;
            return type == ADType.STARTUP ? TikoAdDataHelper.StartUpData(all) : all;
        }
        catch (Exception error)
        {
            Log.Info($"json = {json}");
            Log.Exception(error);
            return null;
        }
    }

    // ---- films

    public void AddKelvoWebView()
    {
        if (Device.IsIOS)
            TikoIOS.AddKelvoWebView();
        else
            TikoAndroid.AddKelvoWebView();
    }

    public void OpenYouTubeWebView(string url)
    {
        if (Device.HasHost)
            TikoAndroid.PlayYouTuBeList(null, "back.png");
    }

    public void PlayVideoMovie(string path)
    {
        Log.Info($"PlayVideoMovie: {path}");
        if (Device.HasHost)
            TikoAndroid.PlayVideoMovie(path);
    }

    /// <summary>The maker's films. A second tap within two seconds doesn't count.</summary>
    public void PlayVideoList(string iqyId)
    {
        if (Time.Real - lastClickTime < FilmPause)
            return;
        lastClickTime = Time.Real;
        Log.Error($"clickTime:{lastClickTime}");
        string server = ZanboCfg.App[BasicEntry.Ins.IsDebugBuild ? "video_server_debug" : "video_server"] ?? "",
            app = Uri.EscapeDataString(BasicEntry.Ins.Identifier),
            address = $"{server}/api.php?s=/Apps2d/get_app_video_list/app_key/{app}/lang/zh";
        HideAdView();
        if (Device.IsIOS)
            TikoIOS.PlayVideoList(address);
        else if (Device.HasHost)
            TikoAndroid.PlayVideoList(address, iqyId);
    }

    public void PlayBoxVideo(string? backObj, string? method)
    {
        string language = BasicEntryInternalExt.GetLanguage();
        bool isChinese = language == "zh" || (language == "zht" && BasicEntryInternalExt.IsChineseInternational());
        string file = isChinese ? "kelvo_start_zh.mp4" : "kelvo_start_en.mp4";
        if (Device.IsIOS)
            TikoIOS.PlayBoxVideo(file, backObj, method);
        else if (Device.HasHost)
            TikoAndroid.PlayBoxVideo(file);
    }

    // ---- shops

    /// <summary>The game stands still and silent until "productViewControllerDidFinish" comes; where no shop opens it goes on.</summary>
    public void ShowAppStore(string identifier, Action? finishAction)
    {
        showAppStoreFinishAction = finishAction;
        if (!int.TryParse(identifier, out _))
        {
            var number = ShopNumber().Match(identifier);
            if (!number.Success)
            {
                Log.Error($"identifier [{identifier}] Error");
                return;
            }
            identifier = number.Groups[1].Value;
        }
        if (Device.IsIOS)
        {
            TikoIOS.ShowAppStore(identifier, nameof(NativePluginEventHandler));
            TikoIOS.SetStatusBarHidden();
        }
        else if (Device.HasHost)
        {
            if (NativePluginEventHandler.Ins != null) // or nobody would hear that the shop has closed
            {
                KVAudio.SetMuteAll(true);
                Time.Scale = 0;
            }
            TikoAndroidExpand.LaunchMarket(identifier);
        }
    }

    public void LaunchMarket(string id)
    {
        if (Device.IsIOS)
            OpenReviews(
                "https",
                $"id={Uri.EscapeDataString(id)}&pageNumber=0&sortOrdering=2&type=Purple+Software&mt=8"
            );
        else
            TikoAndroid.LaunchMarket(id, "", "");
    }

    public void OpenStoreScore()
    {
        if (Device.IsIOS)
            OpenReviews("itms-apps", $"type=Purple+Software&id={Uri.EscapeDataString(TikoIOS.GetSelfAppleId())}");
    }

    private static void OpenReviews(string scheme, string question) =>
        OpenAddress(
            $"{scheme}://{ZanboCfg.App["shop_server"]}/WebObjects/MZStore.woa/wa/viewContentsUserReviews?{question}"
        );

    [GeneratedRegex("id([0-9]+)")]
    private static partial Regex ShopNumber();
}
