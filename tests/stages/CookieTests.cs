using Kitchen.Stages.Cookies;
using Tests.Cooking;

namespace Tests.Stages;

public class CookieTests
{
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

        Pull(0.03f);
        play.Wait(2);
        Assert.Equal((0, false), (bag.count, hand._canvas.IsOn));
        play.Wait(4);
        Assert.True(hand._canvas.IsOn);

        Pull(0.3f);
        play.Wait(3);
        Assert.Equal(1, bag.count);

        void Pull(float share)
        {
            var seen = play.Find<Camera>().ToScreen(bag.Object.ToWorld(new(0, 0.16f, 0)));
            var start = new Vector2(seen.X, seen.Y);
            play.Swipe(start, start - new Vector2(0, share * Window.Size.Y), 0.3f);
        }
    }
}
