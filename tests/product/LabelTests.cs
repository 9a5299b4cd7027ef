/*
 * Checks the labels and events that the game sends to its statistics. Start sets up a phone and a
 * game with a given channel, language and network. UmengStringHelper is asked for its texts
 * directly, while UmengEventStorage is judged by the sendEvent calls that the phone has recorded.
 * Labels and event keys are compared literally, so a change of one character fails here.
 */
using Kelvo.Product;

namespace Tests.Product;

/// <summary>The statistics' own words for a device and its advertisements.</summary>
public class LabelTests
{
    /// <summary>
    /// Shared by the tests. Its mediaAge "4" becomes 3-4岁, and its adId "7" appears unchanged in
    /// the logo's event.
    /// </summary>
    private static readonly TikoAdvertismentData picture = new()
    {
        adType = "selfad",
        adId = "7",
        appKey = "a.b",
        mediaAge = "4",
        mediaType = "3",
    };

    private static RecordingHost Start(
        out Playthrough play,
        string channel,
        string language,
        string network = "2",
        string app = ""
    )
    {
        var phone = new RecordingHost { Answers = { ["getStringForKey"] = "1" } };
        play = phone.Play(app, ("channel", channel), ("language", language), ("network", network));
        return phone;
    }

    /// <summary>
    /// The order of precedence: the channel comes before the children's setting, that before the
    /// network, and the picture's age is told when none of them applies.
    /// </summary>
    [Theory]
    [InlineData("A002", "2", "", "跳转渠道")]
    [InlineData("A000", "2", "is_for_kids = true", "儿童榜")]
    [InlineData("A000", "1", "", "数据网络")]
    [InlineData("A000", "0", "", "无网络")]
    [InlineData("A000", "2", "", "3-4岁")]
    public void TheFirstThatAppliesIsTold(string channel, string network, string app, string label)
    {
        Start(out var play, channel, "zh", network, app);
        using (play)
            Assert.Equal(label, UmengStringHelper.GetTurnDataKidsInternetAge(picture));
    }

    [Fact]
    public void AgesAndLanguagesHaveTheirNames()
    {
        Start(out var play, "A023_1", "hi");
        using var _ = play;
        // The digits are tried one by one: 6 and 7 share a name, and 8, which has none, is quoted
        // in the text.
        Assert.Equal(
            "通龄 0-1岁 5+岁 5+岁 年龄参数为:8",
            string.Join(' ', "01678".Select(one => UmengStringHelper.GetAdAgeString($"{one}")))
        );
        // "11" has no name and gives an empty text, hence the space at the end of the expected
        // line.
        Assert.Equal(
            "8+周岁 未设置 ",
            string.Join(' ', new[] { "9", " ", "11" }.Select(UmengStringHelper.GetYearsOld))
        );
    }

    /// <summary>
    /// The events are kept as actions, because they can be sent only once the test has started its
    /// game.
    /// </summary>
    public static TheoryData<string, Action, string[]> Events =>
        new()
        {
            {
                "A000",
                () => UmengEventStorage.LeftLogoClickEventUmeng(picture),
                ["sendEventWithMap FC59E2F6B9E124734C06347ECA32F87E 3-4岁 7 False"]
            },
            {
                "A023_1",
                () => UmengEventStorage.StartUpPic_Exposure("a"),
                ["sendEventWithMap D041FBF295C4A4453B782039B67B63E7 泰语_简体 简体_a False"]
            },
            {
                "A002",
                UmengEventStorage.VankoButtonExposureEvent,
                [
                    "sendEventUMeng e0abaadd964d439b92ddafe4c4094c66 WIFI False",
                    "sendEventUMeng 3EC1FFBBDB75628D520A4A1CD533BE88 WIFI False",
                ]
            },
            {
                "A000",
                () => UmengEventStorage.CopyRightEvent("late"),
                ["sendEventWithMap 1EA67A5C5EF170FCD61A836A33586831 非跳转渠道_WIFI late False"]
            },
        };

    /// <summary>
    /// The rows hold delegates, which xUnit can't serialise, so they are listed when the test runs
    /// and not at discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void EachEditionTellsItsOwn(string channel, Action send, string[] asked)
    {
        var phone = Start(out var play, channel, "zh");
        using var _ = play;
        send();
        // Order and number count as well: A002 sends two events for one exposure. Other requests
        // to the phone are left out.
        Assert.Equal(asked, phone.Asked.Where(one => one.StartsWith("sendEvent")));
    }
}
