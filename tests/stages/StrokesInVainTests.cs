using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Bake;
using Kitchen.Stages.BowlFilling;
using Kitchen.Stages.Mould;
using Kitchen.Stages.Shape;
using Tests.Cooking;

namespace Tests.Stages;

public class StrokesInVainTests
{
    /// <summary>A child does it the wrong way round, or only taps: it hears that, once its finger lifts. What is right goes on in silence.</summary>
    [Theory]
    [InlineData("SanMingZhi", 4, "cut", -300, 0)]
    [InlineData("SanMingZhi", 4, "dressing", 0, 0)]
    [InlineData("BeiJingKaoYa", 5, "fold", -300, 0)]
    [InlineData("SuanNiBaiRou", 5, "roll", 300, 0)]
    [InlineData("TianTianQuan", 2, "pour", 150, 150)]
    [InlineData("quqi", 4, "door", 0, -200)]
    public void TheWrongWayIsAnswered(string dish, int stage, string step, float x, float y)
    {
        using var play = Cook.Enter(dish, stage);
        play.CookUntil(HasCome);
        play.Wait(1);
        var way = new Vector2(x, y);
        Assert.True(Swipe(way));
        Assert.False(Swipe(way == default ? new(0, 200) : -way));

        bool HasCome() =>
            step switch
            {
                "cut" => Scenes.Active.First<CutSanMingZhi>() != null,
                "dressing" => Scenes.Active.First<PutShaLaController>() is { IsOperating: true },
                "fold" => play.Find<DoughBeiJingKaoYa>().Folder is { Asked: 0 },
                "roll" => play.Find<DoughMeatRoller>().IsWaiting,
                "pour" => Scenes.Active.First<TianTianQuanMoldFilling>() != null,
                _ => play.Find<Oven>().IsOperating,
            };

        bool Swipe(Vector2 stroke)
        {
            var from = step != "pour" ? Window.Size / 2 : OnScreen(play.Find<TianTianQuanMoldFilling>().fillingBowl);
            play.Swipe(from, from + stroke);
            bool isHeard = false;
            for (int i = 0; i < 6; i++)
            {
                play.Step();
                isHeard |= Cook.Sounds.Any(sound => Sfx.Wobble.EndsWith(sound.Clip!.Name));
            }
            play.Wait(0.6f);
            return isHeard;
        }

        Vector2 OnScreen(SceneObject thing) =>
            play.Find<Camera>().ToScreen(thing.ToWorld(new(0, 0.05f, 0))).AsVector2();
    }
}
