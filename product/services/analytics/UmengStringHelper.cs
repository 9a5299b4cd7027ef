namespace Kelvo.Product;

/// <summary>The device's situation and advertisements, in the words of the maker's statistics.</summary>
public static class UmengStringHelper
{
    private const string TurnChannel = "跳转渠道";
    private const string Kids = "儿童榜";
    private const string AllAges = "通龄";
    private const string DefaultPicture = "默认图";
    private const string MobileData = "数据网络";

    // what BasicEntry.InternetReachability says
    private const int Mobile = 1;
    private const int Local = 2;

    private static bool IsForKids => ZanboCfg.App.GetBool("is_for_kids");

    public static string AOO5orNormal =>
        BasicEntryInternalExt.IsChannelInternational() && ZanboCfg.App.GetBool("is_family_category")
            ? "非家庭专区"
            : "家庭专区";

    public static string internetStateValue =>
        BasicEntry.Ins.InternetReachability switch
        {
            0 => "无网络",
            Mobile => MobileData,
            Local => "WIFI",
            _ => "",
        };

    public static string isiOSForKids => IsForKids ? Kids : "教育榜";

    // ---- ages

    public static string GetAdAgeString(string? age)
    {
        string? text = age switch
        {
            "0" => AllAges,
            "1" or "2" or "3" or "4" or "5" => $"{age[0] - '1'}-{age}岁",
            "6" or "7" => "5+岁",
            _ => null,
        };
        if (text != null)
            return text;
        Log.Error($"年龄参数有误：{age}");
        return $"年龄参数为:{age}";
    }

    public static string GetYearsOld(string? age) =>
        age switch
        {
            "0" or "1" or "2" or "3" or "4" or "5" or "6" or "7" => $"{age}周岁",
            "8" or "9" or "10" => "8+周岁",
            " " => "未设置",
            _ => "",
        };

    // ---- what a tap does

    public static string OpenType(int openType) =>
        openType switch
        {
            1 => "推荐APK",
            2 => "外链",
            3 => "视频",
            4 => "音频",
            5 => "H5",
            _ => "",
        };

    public static string GetOpenTypeString(int openType) =>
        openType switch
        {
            0 => "不操作",
            1 => "直接下载",
            2 => "打开网页",
            _ => "",
        };

    public static string GetActiveType(string appkey) =>
        isTurnChannel() ? TurnChannel
        : NativeEntry.Ins.IsAppInstalled(appkey) ? "打开"
        : TikoAndroid.ExistsApk(appkey) ? "安装"
        : "下载";

    public static string GetAdTypeByID(int id) =>
        id switch
        {
            1 => "开屏",
            4 => "左下角",
            _ => "",
        };

    // ---- where and for whom

    /// <summary>A shop whose advertisements lead to a shop.</summary>
    public static bool isTurnChannel() =>
        BasicEntryInternalExt.Channel()
            is TikoChannel.A002
                or TikoChannel.A004
                or TikoChannel.A005
                or TikoChannel.A016
                or TikoChannel.A022
                or TikoChannel.A023
                or TikoChannel.A023_SDK
                or TikoChannel.A030;

    public static string TurnToString() => isTurnChannel() ? TurnChannel : "无跳转渠道";

    public static string GetDataKidsOffWifi() =>
        GetLocalDataOrKids() is { Length: > 0 } text ? text : internetStateValue;

    public static string GetLocalDataOrKids() =>
        BasicEntry.Ins.InternetReachability == Mobile ? MobileData
        : IsForKids ? Kids
        : "";

    public static string GetAgeDeafultPicStartUp(string? AdMediaType, string? MediaAge, bool isDeafultPic) =>
        AdMediaType switch
        {
            TikoAdMediaType.ALL_AGE => AllAges,
            TikoAdMediaType.ONE_AGE => GetAdAgeString(MediaAge),
            TikoAdMediaType.INDEPENDENT => "独立开屏",
            _ => isDeafultPic ? DefaultPicture : "-1",
        };

    public static string GetTurnDataKidsInternetAge(TikoAdvertismentData? data) =>
        Surroundings()
        ?? (
            data == null ? DefaultPicture
            : data.mediaType == TikoAdMediaType.ALL_AGE ? AllAges
            : GetAdAgeString(data.mediaAge)
        );

    public static string GetByString_TurnDataKidsInternetAge(TikoAdvertismentData? data, string? age) =>
        Surroundings()
        ?? (
            data?.mediaType == TikoAdMediaType.ALL_AGE ? AllAges
            : !string.IsNullOrEmpty(data?.mediaAge) ? GetAdAgeString(data.mediaAge)
            : string.IsNullOrEmpty(age) ? DefaultPicture
            : GetAdAgeString(age)
        );

    public static string Get_Left_kidsDeafultYearsAD(TikoAdvertismentData? data) =>
        IsForKids ? Kids
        : data == null ? DefaultPicture
        : data.adType == AdKind.AD ? AdKind.AD
        : data.mediaType == TikoAdMediaType.ALL_AGE ? AllAges
        : !string.IsNullOrEmpty(data.mediaAge) ? GetAdAgeString(data.mediaAge)
        : DefaultPicture;

    /// <summary>Null: a local network, so the advertisement itself counts.</summary>
    private static string? Surroundings() =>
        isTurnChannel() ? TurnChannel
        : IsForKids ? Kids
        : BasicEntry.Ins.InternetReachability != Local ? internetStateValue
        : null;

    // ---- languages

    public static string LanguageSwitch() =>
        BasicEntryInternalExt.GetLanguage() switch
        {
            "zh" => "简体",
            "zht" => "繁体",
            "en" => "英语",
            "fr" => "法语",
            "ja" => "日语",
            "ko" => "韩语",
            "th" => "泰语",
            "vi" => "越南语",
            "in" => "印尼语",
            "ind" => "印度语",
            "es" => "西班牙语",
            "pt" => "葡萄牙语",
            "ru" => "俄语",
            "ar" => "阿拉伯语",
            "de" => "德语",
            var other => Unknown(other),
        };

    public static string GetLanguageGroup() =>
        BasicEntryInternalExt.GetLanguage() switch
        {
            "zh" or "th" => "泰语_简体",
            "en" or "fr" or "ja" or "zht" => "繁体_英语_日语_法语",
            "es" or "vi" or "in" or "hi" => "西语_越南语_印度语_印尼语",
            "ko" or "ru" or "ar" or "pt" => "俄语_韩语_阿语_葡语",
            var other => Unknown(other),
        };

    private static string Unknown(string language) => $"语言缩写为{language}未转换为中文";
}
