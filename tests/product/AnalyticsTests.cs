using Kelvo.Product;

namespace Tests.Product;

public class AnalyticsTests
{
    private const string Digest = "0CC175B9C0F1B6A831C399E269772661"; // of "a"

    private static Playthrough Start(RecordingHost phone, string date = "2024-06-01")
    {
        var play = phone.Play();
        play.Game.Time.Date = DateTime.Parse(date);
        return play;
    }

    public static TheoryData<Action, string[]> Events =>
        new()
        {
            { () => LNQO.Umeng.Event("a"), ["sendEventUMeng a"] },
            { () => LNQO.Umeng.Event("a", true), [$"sendEventUMeng {Digest}"] },
            { () => LNQO.Umeng.Event("a", "b"), ["sendEventUMeng a b False"] },
            { () => LNQO.Umeng.Event("a", "b", "c", true), [$"sendEventWithMap {Digest} b c False"] },
            {
                () => LNQO.Umeng.EventWithDict("a", new Dictionary<string, string> { ["b"] = "1", ["c"] = "2" }),
                ["sendEventWithMap a b 1 False", "sendEventWithMap a c 2 False"]
            },
            {
                () => LNQO.Umeng.Event("a", new Dictionary<string, string> { ["b"] = "1" }, 3),
                ["""sendEventUMeng a {"b":"1"} 3"""]
            },
            { () => LNQO.Umeng.Event("a", attributes: null!), [] }, // an error that stays in the log
            { () => LNQO.Umeng.EventBegin("a"), ["onEventBegin a null null"] },
            { () => LNQO.Umeng.EventBegin("a", "b"), ["onEventBegin a b null"] },
            { () => LNQO.Umeng.EventBgin("a", "b", "c", false), ["onEventBegin a b c"] },
            { () => LNQO.Umeng.EventEnd("a", "b", "c"), ["onEventEnd a b c"] },
            { () => LNQO.Umeng.EventDuration("a", 7), ["sendDurationUMeng a null 7"] },
            { () => LNQO.Umeng.Pay(9.5f, 2, 60), ["ugPay 9.5 60 2"] },
            { () => LNQO.Umeng.Bonus("a", 2, 1.5f, 1), ["ugBonus a 2 1.5 1"] },
            { () => LNQO.Zephra.Event("a", "b", "c", "d"), ["recordEvent a b c d"] },
            { () => LNQO.Zephra.TrackMap("a", "b", "k", "v"), ["""startTrackMap a b {"k":"v"}"""] },
            { () => LNQO.Zephra.EventBegin("a", "b"), ["startEvent a b"] },
        };

    /// <summary>Names and order are what the statistics service expects.</summary>
    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void EachEventReachesThePhoneInItsForm(Action send, string[] asked)
    {
        var phone = new RecordingHost();
        using var play = Start(phone);
        send();
        Assert.Equal(asked, phone.Asked);
        play.Game.Exceptions.Clear();
    }

    [Fact]
    public void TheLastPageIsToldAgainWhenTheGameComesBack()
    {
        var phone = new RecordingHost();
        using var play = Start(phone);
        SceneObject.Create("receiver").Add<NativePluginEventHandler>();
        play.Game.Pause(false);
        Assert.Empty(phone.Asked);
        LNQO.Zephra.ActivateView("harbour");
        LNQO.Zephra.ActivateView("restaurant", "book");
        play.Game.Pause(false);
        Assert.Equal(
            ["viewActivating harbour", "viewActivating restaurant book", "viewActivating harbour"],
            phone.Asked
        );
    }

    [Theory]
    [InlineData("20190615", "2024-06-01", 5, "5岁")]
    [InlineData("20190615", "2024-05-31", 4, "4岁")]
    [InlineData("20100101", "2024-05-31", 10, "6+岁")]
    [InlineData("20300101", "2024-05-31", 0, "0岁")]
    [InlineData("20240531", "2024-05-31", -1, "未设置")]
    [InlineData("2019-6-1", "2024-05-31", -1, "未设置")]
    [InlineData("201906", "2024-05-31", -1, "未设置")]
    [InlineData("", "2024-05-31", -1, "未设置")]
    public void TheChildsAgeGoesByTheMonth(string birthday, string today, int age, string label)
    {
        using var play = Start(new RecordingHost { Answers = { ["base/getKeyChain"] = $"\"{birthday}\"" } }, today);
        Assert.Equal((age, label), (LNQO.ParentCenterData.TikoAge(), LNQO.ParentCenterData.TikoAgeForAnalytics()));
    }

    /// <summary>Short breaks belong to a stretch of play; the last one is told by the next game.</summary>
    [Fact]
    public void StretchesOfPlayEndWithLongBreaks()
    {
        using var play = Start(new RecordingHost());
        Saved.Set(PlayTimeAnalysis.PLAYER_PREF_KEY, 55f);
        var stretches = new List<float>();
        PlayTimeAnalysis.Init(stretches.Add);
        play.Wait(100);
        Break(play, 20);
        play.Wait(100);
        Break(play, 31);
        play.Wait(10);
        play.Game.Pause(true);
        Assert.Equal([55, 220], stretches.Select(seconds => MathF.Round(seconds)));
        Assert.Equal(10, Saved.Real(PlayTimeAnalysis.PLAYER_PREF_KEY), tolerance: 0.1f);

        static void Break(Playthrough play, float seconds)
        {
            play.Game.Pause(true);
            play.Wait(seconds);
            play.Game.Pause(false);
        }
    }

    /// <summary>
    /// The harbour brings another counter each time the child comes back to it. Only the first one counts, and tells how long
    /// the last game was played.
    /// </summary>
    [Fact]
    public void AGameStartsOnce()
    {
        using var play = Start(new RecordingHost());
        Saved.Set(PlayTimeAnalysis.PLAYER_PREF_KEY, 55f);
        for (int visit = 0; visit < 3; visit++)
        {
            SceneObject.Create("calendar").Add<GameAnalytics>();
            play.Step(2);
            Assert.Equal(2, Saved.Whole(KAnalysis.GetFullPrefKey("launch_times_single_day")));
        }
    }

    [Theory]
    [InlineData(30, "0-30s")]
    [InlineData(60, "30s-1m")]
    [InlineData(600, "5m-10m")]
    [InlineData(600.5f, "10m-15m")]
    [InlineData(3600, "50m-60m")]
    [InlineData(3600.5f, "60m+")]
    public void TimesOfPlayFallIntoBands(float seconds, string band) =>
        Assert.Equal(band, GameAnalytics.TimeBand(seconds));
}
