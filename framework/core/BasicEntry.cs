/*
 * Answers questions about the window, the platform, the sales channel and the language. BasicEntry
 * holds the plain facts, and the extension class combines them with TikoChannelHelper's groups of
 * channels and the Localizer's language. Most questions there come twice, as an extension method
 * and as a static one that passes BasicEntry.Ins to it. The channel is kept per game, while the
 * language is asked for anew at each call.
 */
namespace Kelvo.Zanbo;

/// <summary>Where the game runs.</summary>
public sealed class BasicEntry : LazyEasyAccess<BasicEntry>
{
    /// <summary>Whoever needs the phone's services asks whether there is a host instead.</summary>
    public bool IsAndroidPlatform => false;
    public bool IsIOSPlatform => false;

    public bool IsDebugBuild => Game.IsForDevelopers;
    /// <summary>
    /// A square window counts as landscape.
    /// </summary>
    public bool IsPortrait => Window.Size.X < Window.Size.Y;
    /// <summary>
    /// The longer side is divided by the shorter, so turning the screen changes nothing: 1024 by
    /// 768 counts as a pad, 2160 by 1080 doesn't, as its ratio is 2.
    /// </summary>
    public bool IsPadSize => Math.Max(Window.Size.X, Window.Size.Y) / Math.Min(Window.Size.X, Window.Size.Y) < 1.5f;
    public string Identifier => Game.Setting("identifier") ?? "kelvo.kitchen";

    /// <summary>0: there is no network, 1: a phone's, 2: a local one. The game needs none.</summary>
    public int InternetReachability => 0;
}

/// <summary>Which edition this is and which language it speaks.</summary>
public static class BasicEntryInternalExt
{
    private const TikoChannel Usual = TikoChannel.A023_1;

    private static readonly PerGame<TikoChannel> channel = new(ReadChannel);

    public static string? CodeName(this BasicEntry _) => ZanboCfg.App.CodeName();
    public static string? CodeName() => BasicEntry.Ins.CodeName();

    public static TikoChannel Channel(this BasicEntry _) => channel.Value;
    public static TikoChannel Channel() => BasicEntry.Ins.Channel();
    public static string ChannelString() => Channel().ToString();

    public static bool IsChannelInternational(this BasicEntry entry) => TikoChannelHelper.IsInternationalChannel(entry.Channel());
    public static bool IsChannelInternational() => BasicEntry.Ins.IsChannelInternational();

    /// <summary>Sold in China, played in another language.</summary>
    public static bool IsChineseInternational(this BasicEntry entry) => TikoChannelHelper.IsChineseInternationalChannels(entry.Channel()) && entry.GetLanguage() != "zh";
    public static bool IsChineseInternational() => BasicEntry.Ins.IsChineseInternational();

    public static bool IsKindofInternational(this BasicEntry entry) => entry.IsChannelInternational() || entry.IsChineseInternational();
    public static bool IsKindofInternational() => BasicEntry.Ins.IsKindofInternational();

    /// <summary>
    /// IsAndroidPlatform is false in this build of the class, so the answer is false whatever the
    /// channel.
    /// </summary>
    public static bool IsSimplifiedChineseOnly(this BasicEntry entry) =>
        entry.IsAndroidPlatform && !TikoChannelHelper.IsChineseInternationalChannels(entry.Channel()) && !entry.IsChannelInternational();
    public static bool IsSimplifiedChineseOnly() => BasicEntry.Ins.IsSimplifiedChineseOnly();

    /// <summary>
    /// Wider than the test in IsChineseInternational, which compares with "zh" alone: a player with
    /// "zht" can be international there and still count as a reader of Chinese here.
    /// </summary>
    public static bool IsLanguageKindofChinese(this BasicEntry entry) => entry.GetLanguage() is "zh" or "zht";
    public static bool IsLanguageKindofChinese() => BasicEntry.Ins.IsLanguageKindofChinese();

    /// <summary>
    /// Goes by the end of the identifier, with case, and not by the language. The fallback
    /// "kelvo.kitchen" is not Arabic.
    /// </summary>
    public static bool IsArabicApp(this BasicEntry entry) => entry.Identifier.EndsWith(".ar", StringComparison.Ordinal);

    public static string GetLanguage(this BasicEntry _) => Localizer.Current.GetLanguageString();
    public static string GetLanguage() => BasicEntry.Ins.GetLanguage();

    /// <summary>
    /// Usual serves twice: as the default handed to GetString and as the answer for a name that
    /// FromString rejects with an ArgumentException. Other exceptions pass through to whoever asked
    /// for the channel.
    /// </summary>
    private static TikoChannel ReadChannel()
    {
        string name = ApplicationMetaData.GetString("channel", Usual.ToString());
        try { return TikoChannelHelper.FromString(name); }
        catch (ArgumentException error)
        {
            Log.Error($"{error.Message} The game takes {Usual}.");
            return Usual;
        }
    }
}
