using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Cookies;
using Tests.Cooking;

namespace Tests.Stages;

public class CookieTests
{
    /// <summary>
    /// It was on the screen before the bag came, and goes down and up until all cookies are there. Nothing on its way answers as
    /// if it had been tapped.
    /// </summary>
    [Fact]
    public void AFingerThatNeverLiftsMakesAllCookies()
    {
        using var play = Cook.Enter("quqi", stage: 3);
        var bag = play.Find<CManager>();
        play.CookUntil(() => play.Find<CookiesQueue>()._bottle.IsOn);
        var finger = play.Press(Window.Size / 2).Rest(0.5f);
        using var heard = play.Game.Mixer.Record(isMixed: false);
        for (int i = 0; i < 40 && bag.count < 8; i++)
            finger.MoveTo(OnBag(0.2f)).MoveTo(OnBag(-0.2f));
        Assert.Equal(8, bag.count);
        Assert.DoesNotContain(heard.Sounds, one => one.Name.StartsWith("TY00_01") || one.Name.StartsWith("TY00_05"));

        Vector2 OnBag(float high) =>
            play.Find<Camera>().ToScreen(bag.Object.ToWorld(new(0, high, 0))) is var at ? new(at.X, at.Y) : default;
    }

    /// <summary>One sees and hears the dough run.</summary>
    [Fact]
    public void AShortPushFillsTheBag()
    {
        using var play = Cook.Enter("quqi", stage: 3);
        play.Wait(1);
        var bowl = play.Find<DragCondiment6>();
        play.Press(bowl.Object)
            .MoveTo(Scenes.Active.First<Camera>()!.ToScreen(bowl.Object.WorldAt).AsVector2() + new Vector2(120, 0))
            .Release();
        Assert.True(bowl.isDragOver);
        play.Wait(1.5f);
        Assert.True(Flows());
        play.Wait(2.5f);
        Assert.False(Flows());

        static bool Flows() =>
            Scenes.Active.All<SoundSource>().Any(sound => sound is { Key: Sfx.SauceFlows, IsPlaying: true });
    }

    /// <summary>As long a pull makes one cookie on a slow computer as on a fast one; too short a one brings back the hand.</summary>
    [Theory]
    [InlineData(1 / 20f)]
    [InlineData(1 / 60f)]
    public void OnePullMakesOneCookie(float frame)
    {
        using var play = Cook.Enter("quqi", stage: 3);
        play.FrameTime = frame;
        play.CookUntil(() => Scenes.Active.First<ClickBiaoHuaqi>() != null);
        var bag = play.Find<CManager>();
        var hand = play.Find<GuildManager>();
        play.Wait(1);
        float size = bag.Object.AllBelow<Renderer>()[0].Object.Place.Scale.X;

        Pull(0.03f);
        play.Wait(2);
        Assert.Equal((0, false), (bag.count, hand._canvas.IsOn));
        play.Wait(4);
        Assert.True(hand._canvas.IsOn);

        Pull(0.3f);
        play.Wait(3);
        Assert.Equal(1, bag.count);
        Assert.Equal(size, bag.Object.AllBelow<Renderer>()[0].Object.Place.Scale.X, 0.001f);

        void Pull(float share)
        {
            var seen = play.Find<Camera>().ToScreen(bag.Object.ToWorld(new(0, 0.16f, 0)));
            var start = new Vector2(seen.X, seen.Y);
            play.Swipe(start, start - new Vector2(0, share * Window.Size.Y), 0.3f);
        }
    }
}
