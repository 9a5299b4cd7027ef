namespace Kelvo.Product;

/// <summary>The bridge on an iOS device. There is nothing behind it yet: switches are on, everything else stays silent.</summary>
public sealed class TikoIOS : Component
{
    public static string GetKVAdStateForKey(string key)
    {
        Log.Error($"_getKVAdStateForKey返回的是空 {key}");
        return "1";
    }

    public static string? GetAdvertisementData(ADType type) => "";

    public static bool IsAppInstalled(string packageName) => true;

    public static string? GetKeychainValue(string key) => null;

    public static string GetSelfAppleId() => "";

    // ---- without effect

    /// <summary>No list opens, so the game goes on sounding.</summary>
    public static void PlayVideoList(string url) { }

    public static void PlayBoxVideo(string videoName, string? backObj, string? backMethod) { }

    public static void RegisterReceiveMemoryWarnningNotification() { }

    public static void StartWithTalkingData() { }

    public static void StartWithUmeng() { }

    public static void SetDataWithKeyAndValue(string key, string value) { }

    public static void WriteShowTime(string key, string updateTime) { }

    public static void ShowAppStore(string identifier, string callbackObj) { }

    public static void AddAdWebView(int kind) { }

    public static void AddAdVideoView() { }

    public static void ShowVerify(VerifyType type, string callback = "VERIFY_CALLBACK") { }

    public static void ShowKidVerify(string callback = "KidVerifyCallback") { }

    public static void ShowParentCenter(string call = "PARENT_CENTER_CALLBACK") { }

    public static void ShowRest(string callback = "REST_CALLBACK") { }

    public static void SetKeychainValue(string key, string value) { }

    public static void DeleteKeychain(string key) { }

    public static void ShowAdView(ADPosition layout) { }

    public static void HideAdView() { }

    public static void JumpYouTubeChannel() { }

    public static void AddKelvoWebView() { }

    public static void SetStatusBarHidden() { }

    public static void ShowToast(string message) { }

    public static void ChangeEnterRest(string state) { }

    public static void Eventid(string eventId, bool isZephra) { }

    public static void Eventid(string eventId, string label, bool isZephra) { }

    public static void Eventid(string eventId, string label, string label_1, bool isZephra) { }
}
