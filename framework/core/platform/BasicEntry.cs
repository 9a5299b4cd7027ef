using System.Net.NetworkInformation;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>Where the game runs.</summary>
public sealed class BasicEntry : LazyEasyAccess<BasicEntry>
{
    /// <summary>The host is a phone's: it knows the version of its system. Whoever only needs a host asks whether there is one.</summary>
    public bool IsAndroidPlatform => !IsIOSPlatform && Activity.sdkVersion > 0;
    public bool IsIOSPlatform => ApplicationMetaData.GetBoolean("ios");

    public bool IsDebugBuild => Game.IsForDevelopers;
    public bool IsPortrait => Window.Size.X < Window.Size.Y;
    public bool IsPadSize => Math.Max(Window.Size.X, Window.Size.Y) / Math.Min(Window.Size.X, Window.Size.Y) < 1.5f;
    public string Identifier => Game.Setting("identifier") ?? "kelvo.kitchen";

    /// <summary>0: there is no network, 1: a phone's, 2: a local one. The setting "network" says it in place of the machine.</summary>
    public int InternetReachability =>
        int.TryParse(ApplicationMetaData.GetString("network"), out int told) ? told
        : NetworkInterface.GetIsNetworkAvailable() ? 2
        : 0;
}

/// <summary>What only an editor knows. The game runs without one.</summary>
public sealed class BasicEntryEditor : LazyEasyAccess<BasicEntryEditor>
{
    public bool IsOrientationPortrait => false;
    public bool IsInBatchMode => false;
    public string? ProjectRoot => null;
    public string? ZanboRootDir => null;
    public string? ZanboSecretDir => null;

    public string? AssetDatabaseRelativePath(string absolutePath) => null;
}

public static class DisableMotraAnalytics
{
    /// <summary>Before the first scene. The engine counts nothing by itself; this says so.</summary>
    public static void Boot() => Log.Info("已阻止Motra统计");
}

/// <summary>Which edition this is and which language it speaks.</summary>
public static class BasicEntryInternalExt
{
    private const TikoChannel Usual = TikoChannel.A023_1;

    private static readonly PerGame<TikoChannel> channel = new(ReadChannel);

    public static string? CodeName(this BasicEntry _) => ZanboCfg.App.CodeName();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "产品ID，项目代号")]
    public static string? CodeName() => BasicEntry.Ins.CodeName();

    public static TikoChannel Channel(this BasicEntry _) => channel.Value;

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "获取产品渠道")]
    public static TikoChannel Channel() => BasicEntry.Ins.Channel();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "获取产品渠道并转换为string类型")]
    public static string ChannelString() => Channel().ToString();

    public static bool IsChannelInternational(this BasicEntry entry) =>
        entry.IsIOSPlatform ? entry.GetLanguage() != "zh" : TikoChannelHelper.IsInternationalChannel(entry.Channel());

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "判断是否国外渠道")]
    public static bool IsChannelInternational() => BasicEntry.Ins.IsChannelInternational();

    /// <summary>Sold in China, played in another language.</summary>
    public static bool IsChineseInternational(this BasicEntry entry) =>
        TikoChannelHelper.IsChineseInternationalChannels(entry.Channel()) && entry.GetLanguage() != "zh";

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "是否中文国际化(国内渠道非中文语言)")]
    public static bool IsChineseInternational() => BasicEntry.Ins.IsChineseInternational();

    public static bool IsKindofInternational(this BasicEntry entry) =>
        entry.IsChannelInternational() || entry.IsChineseInternational();

    [Linqo(
        typeof(GlobalModule),
        LinqoPlatform.All,
        "是否是某种国际化, (IsChannelInternational()||IsChineseInternational())的关系"
    )]
    public static bool IsKindofInternational() => BasicEntry.Ins.IsKindofInternational();

    public static bool IsSimplifiedChineseOnly(this BasicEntry entry) =>
        entry.IsAndroidPlatform
        && !TikoChannelHelper.IsChineseInternationalChannels(entry.Channel())
        && !entry.IsChannelInternational();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "当前渠道是否只支持简体中文")]
    public static bool IsSimplifiedChineseOnly() => BasicEntry.Ins.IsSimplifiedChineseOnly();

    public static bool IsLanguageKindofChinese(this BasicEntry entry) => entry.GetLanguage() is "zh" or "zht";

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "当前渠道是否支持中文(包括繁体中文)")]
    public static bool IsLanguageKindofChinese() => BasicEntry.Ins.IsLanguageKindofChinese();

    public static bool IsArabicApp(this BasicEntry entry) => entry.Identifier.EndsWith(".ar", StringComparison.Ordinal);

    public static float IOSSystemVersion(this BasicEntry _) => 9;

    public static string GetLanguage(this BasicEntry _) => Localizer.Current.GetLanguageString();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "获取游戏语言（可能会和系统语言不一致）")]
    public static string GetLanguage() => BasicEntry.Ins.GetLanguage();

    private static TikoChannel ReadChannel()
    {
        string name = ApplicationMetaData.GetString("channel", Usual.ToString());
        try
        {
            return TikoChannelHelper.FromString(name);
        }
        catch (ArgumentException error)
        {
            Log.Error($"{error.Message} The game takes {Usual}.");
            return Usual;
        }
    }
}
