using Kelvo.GoogleBannerLimit;
using Kelvo.Product;

namespace Tests.Product;

/// <summary>Advertisements where an edition has them. The shipped one has none.</summary>
public class AdsTests
{
    private static readonly string[] asked = ["addAd", "removeAd", "showNative"];

    private static (Playthrough, RecordingHost) Start(string channel, string app = "", string age = "5")
    {
        var phone = new RecordingHost { Answers = { ["getAppAge"] = age } };
        return (phone.Play(app, ("channel", channel)), phone);
    }

    private static string Seen(RecordingHost phone) =>
        string.Join(", ", phone.Asked.Where(one => asked.Contains(one.Split(' ')[0])));

    [Fact]
    public void AHeldBackBannerComesWhenItMay()
    {
        var (play, phone) = Start("A005");
        using var _ = play;
        BannerAD.SuppressADFromShowing(true);
        LNQO.Ads.BannerADShow();
        Assert.Equal((true, ""), (LNQO.Ads.BannerADIsShown(), Seen(phone)));
        BannerAD.SuppressADFromShowing(false);
        LNQO.Ads.BannerADHide();
        Assert.Equal((false, "addAd 2, removeAd"), (LNQO.Ads.BannerADIsShown(), Seen(phone)));
    }

    /// <summary>A screen 960 high with two pixels for a unit: the strip is 640 wide, its lower edge at 860.</summary>
    [Theory]
    [InlineData("A005", "1", 900, 640, 50, 0, 810)]
    [InlineData("A005", "1", 800, 640, 60, 0, 800)] // it touches the strip's edge
    [InlineData("A005", "1", 900, 100, 50, 50, 900)] // beside it
    [InlineData("A005", "1", 900, 280, 50, 50, 810)]
    [InlineData("A005", "0", 900, 640, 50, 0, 900)] // there is no banner after all
    [InlineData("A023_1", "1", 900, 640, 50, 0, 900)]
    public void ThingsMoveOutOfTheBannersWay(
        string channel,
        string banner,
        float y,
        float x,
        float halfHeight,
        float halfWidth,
        float free
    )
    {
        var (play, phone) = Start(channel);
        using var _ = play;
        phone.Answers["getStringForKey"] = banner;
        Window.Size = new(1280, 960);
        Window.Density = 2;
        var limit = SceneObject.Create("banner").Add<LimitAD>();
        Assert.Equal(free, limit.CalculatOffsetY(new(x, y), halfHeight, halfWidth));

        SceneObject.Create("camera").Add(new Camera { HalfHeight = 1 });
        var thing = SceneObject.Create("thing");
        thing.At = new(0, 0.95f, 5);
        thing.Add(new LimitLateUpdate { ScreenY = 40 });
        play.Step(3);
        Assert.Equal(free < y || (channel == "A005" && banner == "1"), thing.At.Y < 0.9f);
    }

    /// <summary>Not right after the harbour, and only one of the two clocks counts.</summary>
    [Theory]
    [InlineData("A023_1", "", "showNative")]
    [InlineData("A023_1", "disable_native_ad = true", "")]
    [InlineData("A023_1", "disable_native_ad_v2 = true", "")]
    [InlineData("A000", "", "")]
    public void ANewSceneMayBringAPage(string channel, string app, string seen)
    {
        var (play, phone) = Start(channel, app);
        using var _ = play;
        ShowInsertAD.Instance.isWelcomeEntry = true;
        LNQO.Ads.InsertVideoShow();
        LNQO.Ads.InsertVideoShow();
        Assert.Equal(seen, Seen(phone));
    }

    [Theory]
    [InlineData("5", 241, "showNative")]
    [InlineData("5", 239, "")]
    [InlineData("3", 241, "")] // too small for it
    public void APageComesAfterMinutesOfPlay(string age, float seconds, string seen)
    {
        var (play, phone) = Start("A005", "disable_native_ad_v2 = true", age);
        using var _ = play;
        play.FrameTime = 0.25f;
        var clock = Kelvo.Product.ShowNativeAD.Instance;
        clock.DelayInvoke();
        play.Wait(1.5f);
        clock.ResetAgeAdTimeEndWel();
        play.Wait(seconds);
        Assert.Equal(seen, Seen(phone));
        clock.DelayInvoke(); // at the harbour again: one page, unless there was one
        play.Wait(2);
        Assert.Equal("showNative", Seen(phone));
    }

    [Fact]
    public void TheListForTheStartBringsOne()
    {
        var (play, phone) = Start("A023_1");
        using var _ = play;
        phone.Answers["getADData"] =
            """[{"adType":"selfad","mediaType":"1","adID":"a"},{"adType":"ad","adID":"b","adId":"c"}]""";
        Assert.Equal("c", Assert.Single(NativeEntry.Ins.GetAdvertisementData(ADType.STARTUP)!)!.AdID);
        Assert.Equal(2, NativeEntry.Ins.GetAdvertisementData(ADType.BOX)!.Length);
        phone.Answers["getADData"] = "";
        Assert.Null(NativeEntry.Ins.GetAdvertisementData(ADType.STARTUP));
    }
}
