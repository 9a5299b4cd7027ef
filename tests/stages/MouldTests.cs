using Kitchen.Stages.Mould;
using Tests.Cooking;

namespace Tests.Stages;

public class MouldTests
{
    /// <summary>Only a swipe down and to the left that begins on the bowl pours, and none while it is pouring.</summary>
    [Fact]
    public void ASwipeFromTheBowlFillsOneRing()
    {
        using var play = Cook.Enter("TianTianQuan", stage: 2);
        play.Until(() => Scenes.Active.First<TianTianQuanMoldFilling>() != null, atMost: 10);
        play.Wait(2);
        var mould = play.Find<TianTianQuanMoldFilling>();
        Vector2 left = new(-140, -140);

        Swipe(left, from: new(-350, -120)); // beside it
        Swipe(-left);
        Swipe(left / 20);
        play.Wait(3);
        Assert.Equal(0, Full());

        Swipe(left);
        play.Wait(0.3f);
        Swipe(left);
        play.Wait(8);
        Assert.Equal(1, Full());

        play.CookUntil(() => mould.StepCompleted, atMost: 30);
        Assert.Equal(3, Full());

        int Full() => mould.dounuts.Count(ring => Math.Abs(ring.At.Y - mould.localFillPosition) < 0.0001f);

        void Swipe(Vector2 way, Vector2 from = default)
        {
            var seen = play.Find<Camera>().ToScreen(mould.fillingBowl.ToWorld(new(0, 0.05f, 0)));
            var start = new Vector2(seen.X, seen.Y) + from;
            play.Swipe(start, start + way, 0.3f);
        }
    }
}
