namespace Kelvo.Product;

/// <summary>The shell's own events, each with its number at the statistics service. This game has none of these buttons.</summary>
public static class UmengEventStorage
{
    private const string Wifi = "WIFI";
    private const string Closed = "关闭自媒体";
    private const string DefaultPicture = "默认图";
    private const string VankoButton = "Vanko按钮";

    private static bool IsForKids => ZanboCfg.App.GetBool("is_for_kids");
    private static bool IsInternational => BasicEntryInternalExt.IsChannelInternational();
    private static bool IsChinese => BasicEntryInternalExt.GetLanguage() == "zh";
    private static bool IsTurnChannel => UmengStringHelper.isTurnChannel();
    private static bool TurnsOffIOS => IsTurnChannel && !Device.IsIOS;
    private static string Network => UmengStringHelper.internetStateValue;
    private static string ChannelAndNetwork => $"{(IsTurnChannel ? "跳转渠道" : "非跳转渠道")}_{Network}";
    private static string LanguageGroup => UmengStringHelper.GetLanguageGroup();
    private static string Language => UmengStringHelper.LanguageSwitch();

    // ---- the page about rights

    public static void CopyRightEvent(string state)
    {
        string net = Network,
            reason = SharedPreferences.GetStartupState() ? net : Closed;
        if (IsInternational)
        {
            Analytics.Event("a82e387f2bc044278ae68a3550d7d01a", net, Language);
            CopyRightAppearReason_International(net, reason);
        }
        else
            CopyRightAppearReason_Domestic(net, reason, state);
    }

    public static void CopyRightAppearReason_International(string net, string var) =>
        Analytics.Event("EE221054D67B28E4E81F29FAD8256927", Reason(net, var, ""));

    public static void CopyRightAppearReason_Domestic(string net, string var, string handwriteState) =>
        Analytics.Event("1EA67A5C5EF170FCD61A836A33586831", ChannelAndNetwork, Reason(net, var, handwriteState));

    private static string Reason(string net, string var, string handwriteState) =>
        net != Wifi ? "无wifi"
        : var == Closed ? "关闭自媒体开关"
        : !string.IsNullOrEmpty(handwriteState) ? handwriteState
        : BasicEntry.Ins.IsPortrait ? "竖屏"
        : "";

    // ---- the maker's button

    public static void VankoVerifyPassEvent() =>
        Analytics.Event("27e9d8ec9cf5439c99ccfcef51bac872", UmengStringHelper.GetLocalDataOrKids());

    public static void VankoClickTimesEvent()
    {
        Analytics.onEvent4Zephra("01C1F9B0-04AE-CD0F-417B-60312BE46E44");
        Vanko(
            "88F8231411FE59877250434F6C0481F4",
            "29dac04dc1d045e3b9ef0d138a315225",
            "5F6B598083B675E2ACC80CE96D034A6C"
        );
        SelfChannel_KidsVersion_Click(VankoButton, null, null);
    }

    public static void VankoButtonExposureEvent()
    {
        Vanko(
            "4BDCE4D75920F81BEFAF3A923AEF98BF",
            "e0abaadd964d439b92ddafe4c4094c66",
            "3EC1FFBBDB75628D520A4A1CD533BE88"
        );
        SelfChannel_KidsVersion_Exposure(VankoButton, "", "");
    }

    private static void Vanko(string international, string domestic, string turning)
    {
        string label = UmengStringHelper.GetDataKidsOffWifi();
        if (IsInternational)
            Analytics.Event(international, label, Language);
        else
            Analytics.Event(domestic, label);
        if (TurnsOffIOS)
            Analytics.Event(turning, Network);
    }

    // ---- the edition for kids

    public static void SelfChannel_KidsVersion_Click(string state, string? ID, string? packetName) =>
        KidsVersion("63E096AE4B23BAF5F45454D6AB5651DB", state, ID, packetName);

    public static void SelfChannel_KidsVersion_Exposure(string state, string? ID, string? packetName) =>
        KidsVersion("20AB4D0B3C519AB9284947CE492A29D0", state, ID, packetName);

    private static void KidsVersion(string id, string state, string? ID, string? packetName)
    {
        if (Device.HasHost || !IsForKids)
            return;
        if (state == VankoButton)
            Analytics.Event(id, VankoButton);
        else
            Analytics.Event(id, state, string.IsNullOrEmpty(ID) ? packetName ?? "" : ID);
    }

    // ---- the picture on the left

    public static void LeftLogoClickEventUmeng(TikoAdvertismentData data)
    {
        if (!IsChinese)
            return;
        var (key, value) = AgeAndId(data);
        if (TurnsOffIOS)
            Analytics.Event("FE7F915E43C14DA25E7ACCE567BFAF71", key, value);
        Analytics.Event("FC59E2F6B9E124734C06347ECA32F87E", key, value);
    }

    public static void LeftLogoClickEventUmeng_International(TikoAdvertismentData data) =>
        LeftLogoInternational(data, "9ED2CFEF2AED6B6D61E34A6DF0CF08BF", "C6D823F34BCB4FE716708286DE33BF71");

    public static void LeftLogoExposureInternational(TikoAdvertismentData data) =>
        LeftLogoInternational(data, "7595403C3E63A62837EE1B814DF3FB87", "4918CE277CC059B392A1A03458AF180F");

    public static void LeftLogoExposureDomestic(TikoAdvertismentData data)
    {
        if (!string.IsNullOrEmpty(data.localApkPath) || !IsChinese)
            return;
        var (key, value) = AgeAndId(data);
        Analytics.Event("17F77EC9B8EDFFAD3BE7D799720434F8", key, value);
    }

    public static void Console_LeftExposureUmeng(TikoAdvertismentData data)
    {
        LeftLogoExposureInternational(data);
        LeftLogoExposureDomestic(data);
        if (TurnsOffIOS && data.adType == AdKind.DEFAULTAD)
            Analytics.Event("86CC48DC7E10C39C01A5630FD417A9D5", DefaultPicture, data.appKey);
        else if (TurnsOffIOS)
            Analytics.Event("86CC48DC7E10C39C01A5630FD417A9D5", Age(data), data.AdID);
        SelfChannel_KidsVersion_Exposure("左下角", data.AdID, data.appKey);
    }

    public static void Console_Left_UninstallApk_Exposure(TikoAdvertismentData data, string state)
    {
        if (!string.IsNullOrEmpty(data.localApkPath))
            Analytics.Event("9E7F27AA000DFCA27D886F652232293D", state, data.appKey);
    }

    private static void LeftLogoInternational(TikoAdvertismentData data, string id, string defaultId)
    {
        if (!IsInternational && !Device.IsIOS)
            return;
        bool isDefault = data.adType == AdKind.DEFAULTAD;
        Analytics.Event(
            isDefault ? defaultId : id,
            LanguageGroup,
            $"{Language}_{(isDefault ? data.appKey : data.AdID)}"
        );
    }

    private static (string, string) AgeAndId(TikoAdvertismentData data) =>
        string.IsNullOrEmpty(data.mediaAge) ? (DefaultPicture, data.appKey) : (Age(data), data.AdID);

    private static string Age(TikoAdvertismentData data) =>
        data.mediaType == TikoAdMediaType.ALL_AGE ? "通龄" : UmengStringHelper.GetAdAgeString(data.mediaAge);

    // ---- the way to the maker's lessons

    public static void PlumcapExposure(string nextAppId) =>
        Lessons(
            "4ede4d6222ac43a19f206bdd228603be",
            UmengStringHelper.isiOSForKids,
            "BBBF8B7580EC9B4C847C7E472AE31AEE",
            "50862297798EFD69BAD235C707AF06E2",
            nextAppId
        );

    public static void PlumcapClick(string nextAppId) =>
        Lessons(
            "5414b4434eec4014909d6b0dbc268e31",
            UmengStringHelper.isiOSForKids,
            "6CE894F5115625166F1931FD1C7E061C",
            "36D1B8ED670E991CE7DD744391323889",
            nextAppId
        );

    public static void Plumcap_GurvoPageExposure(string nextAppId) =>
        Lessons(
            "19d36e5604ff4cbb91f93ff618e48417",
            UmengStringHelper.TurnToString(),
            "2331DD33968A1BF48220D6E7F5FB0AC0",
            "C7017CDAD5778FC371F31EA1D7B6DF3E",
            nextAppId
        );

    private static void Lessons(string ios, string iosLabel, string turning, string other, string nextAppId)
    {
        if (Device.IsIOS)
            Analytics.Event(ios, iosLabel);
        else
            Analytics.Event(IsTurnChannel ? turning : other, nextAppId);
    }

    public static void NextLearnTarget_Click(string nextAppId)
    {
        if (!Device.HasHost && !Device.IsIOS)
            return;
        string where =
            Device.IsIOS && IsForKids ? "儿童榜"
            : !Device.IsIOS && IsTurnChannel ? "跳转渠道"
            : Network;
        Analytics.Event("9967f9794aed42a58dd669f9d0f5b84b", where, nextAppId);
    }

    public static void NextLearnTarget_Install_Btn_Click(string nextAppId) =>
        Analytics.Event("d074a74982354711ba80b70c7b1e1487", nextAppId);

    public static void NextLearnTarget_Open_Btn_Click(string nextAppId) =>
        Analytics.Event("758341554e3248ebb0fb6d27cc3757a7", nextAppId);

    public static void SendUM4LearnSystemRecomend(string state) =>
        Analytics.Event("5512C49E64752F0BC98DB17C014EB623", ChannelAndNetwork, state);

    // ---- the picture at the start

    public static void StartUpPic_Exposure(string defaultPicADkey)
    {
        if (IsInternational || Device.IsIOS)
            Analytics.Event("D041FBF295C4A4453B782039B67B63E7", LanguageGroup, $"{Language}_{defaultPicADkey}");
        else
            Analytics.Event("488cada247f640ce814cf72f51e115ff", DefaultPicture, defaultPicADkey);
    }
}
