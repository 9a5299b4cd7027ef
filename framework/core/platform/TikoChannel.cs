/*
 * Lists the channels a build can be made for and sorts some of them into groups. The Get methods
 * spell out each group as a new array, the Is methods search that array, and FromString turns text
 * into a channel before a check or a conversion. Groups may overlap: A005 and A023_1 are both
 * international and bundle channels.
 */
namespace Kelvo.Zanbo;

/// <summary>The shop that a build is made for.</summary>
public enum TikoChannel
{
    /// <summary>
    /// Members take their numbers from their position: None is 0 and the default value, A000 is 1.
    /// One inserted in the middle shifts the numbers of those below it.
    /// </summary>
    None,
    A000,
    A001,
    A002,
    A003,
    A003_SDK,
    A004,
    A004_X,
    A005,
    A006,
    A008,
    A009,
    A011,
    A015,
    A016,
    A017,
    A018,
    A019,
    A020,
    A021,
    A022,
    A023,
    A023_SDK,
    A023_1,
    A024,
    A025,
    A029,
    A030,
    G001,
    G006,
    C011,
    C012,
    C016,
    C020,
    C022,
    C023_1,
    AppStore,
}

public static class TikoChannelHelper
{
    public static TikoChannel[] GetInternationalChannels() =>
        [TikoChannel.A005, TikoChannel.A024, TikoChannel.A030, TikoChannel.A023_1];

    public static TikoChannel[] GetChineseInternationalChannels() =>
        [TikoChannel.A004, TikoChannel.A023, TikoChannel.A016, TikoChannel.A022];

    public static TikoChannel[] GetPureChannels() => [TikoChannel.A000];

    public static TikoChannel[] GetBundleChannels() => [TikoChannel.A005, TikoChannel.A023_1];

    public static string[] GetInternationalChannelsString() => ToChannelStringArray(GetInternationalChannels());

    public static bool IsInternationalChannel(TikoChannel channel) => GetInternationalChannels().Contains(channel);

    /// <summary>
    /// Goes through FromString, so "a005" gives true, while null or an unknown name throws instead
    /// of giving false.
    /// </summary>
    public static bool IsInternationalChannel(string channel) => IsInternationalChannel(FromString(channel));

    public static bool IsChineseInternationalChannels(TikoChannel channel) =>
        GetChineseInternationalChannels().Contains(channel);

    public static bool IsPurePackeageChannel(TikoChannel channel) => GetPureChannels().Contains(channel);

    /// <summary>In any case of letters; an error for a name that no channel has.</summary>
    public static TikoChannel FromString(string name) =>
        Enum.GetNames<TikoChannel>().FirstOrDefault(one => one.Equals(name, StringComparison.OrdinalIgnoreCase))
            is { } known
            ? Enum.Parse<TikoChannel>(known)
            : throw new ArgumentException($"There is no channel \"{name}\".", nameof(name));

    /// <summary>
    /// Letter case counts here, unlike in FromString: "appstore" is not AppStore. An unknown name
    /// gives false and no error.
    /// </summary>
    public static bool Equals(TikoChannel channel, string name) => channel.ToString() == name;

    public static TikoChannel[] ToTikoChannelArray(IEnumerable<string> names) => [.. names.Select(FromString)];

    public static string[] ToChannelStringArray(IEnumerable<TikoChannel> channels) =>
        [.. channels.Select(channel => channel.ToString())];
}
