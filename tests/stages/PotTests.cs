using Kitchen.Foundation.Sound;
using Kitchen.Stages.Pot;
using Tests.Cooking;

namespace Tests.Stages;

public class PotTests
{
    /// <summary>Small hands let go too early: the food is back on its plate, and can be taken again at once.</summary>
    [Fact]
    public void FoodBesideThePotCanBeTakenAgain()
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 2);
        play.Until(() => Scenes.Active.Named("DragUI") != null, atMost: 30);
        var food = play.Find<PotStageSubController>().currentIngredientParent!;
        Vector2 taken = Flat(play.Find<Camera>().ToScreen(food.WorldAt)),
            beside = Window.Size * new Vector2(0.08f, 0.2f);

        play.Swipe(taken, beside, 0.4f);
        Assert.Equal(default, food.At);
        play.Wait(1);
        play.Swipe(taken, Flat(play.Find<Camera>().ToScreen(play.Find<PotStageSubController>().Middle.WorldAt)), 0.4f);
        Assert.Empty(food.Children);
        Assert.DoesNotContain(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));

        static Vector2 Flat(Vector3 pixel) => new(pixel.X, pixel.Y);
    }

    /// <summary>Water that turns is seen to turn.</summary>
    [Fact]
    public void WaterWhirlsWhileItRunsIn()
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 2);
        play.Until(() => Foam() > 0.3f, atMost: 4);
        play.Until(() => Scenes.Active.Named("DragUI") != null, atMost: 30);
        Assert.Equal(0, Foam(), 0.01f);

        static float Foam() =>
            Scenes.Active.Named("pot_water")?.Get<Renderer>()!.Material.GetColour(LookValue.StirredIn)
                is { A: < 1 } foam
                ? foam.A
                : 0;
    }

    /// <summary>To the right nothing is stirred: after half a round arrows show the other way, and go as soon as the finger turns back.</summary>
    [Fact]
    public void WhoStirsTheWrongWayIsShownTheRightOne()
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 2);
        play.CookUntil(() => Scenes.Active.Named("StirUI") != null);
        play.Wait(0.5f);
        var middle = play.Find<Camera>().ToScreen(play.Find<PotStageSubController>().Middle.WorldAt).AsVector2();
        var finger = play.Press(At(0));
        foreach (var (to, isShown) in new[] { (0.4f, false), (0.6f, true), (1.5f, true), (1.2f, false) })
        {
            Turn(to);
            Assert.Equal(isShown, Scenes.Active.Named("round arrow") != null);
        }

        void Turn(float to)
        {
            for (float at = now; MathF.Abs(to - at) > 0.01f; )
                finger.MoveTo(At(at += 0.02f * MathF.Sign(to - at)), 0);
            play.Step(2);
        }

        Vector2 At(float rounds)
        {
            now = rounds;
            var (sin, cos) = MathF.SinCos(rounds * MathF.Tau);
            return middle + 150 * new Vector2(sin, cos);
        }
    }

    private float now;
}
