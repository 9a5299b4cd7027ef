using Kitchen.Blocks.Dragging;
using Kitchen.Stages.Shape;
using Tests.Cooking;

namespace Tests.Stages;

public class ShapeTests
{
    /// <summary>Also of dishes that aren't in the book yet.</summary>
    [Theory]
    [InlineData("TianTianQuan", 5)]
    public void WhoFollowsTheHandFinishesEachCourse(string dish, int stage)
    {
        using var play = Cook.Enter(dish, stage);
        play.CookUntil(() => Scenes.Active.Name == "餐厅");
    }

    /// <summary>A hand that holds the shaker still lets nothing fall; one that lets go beside the bowl tries again.</summary>
    [Fact]
    public void SprinklesFallOnlyFromAMovingHand()
    {
        using var play = Cook.Enter("TianTianQuan", stage: 5);
        DounutSugarBottle Bottle() => play.Find<DounutSugarBottle>();
        play.CookUntil(() => Bottle().Draggable);
        var from = OnScreen(Bottle().Object.WorldAt);
        var to = OnScreen(play.Find<DoughTianTianQuan>().productPlate.Object.WorldAt);
        var hand = play.Game.Hand;

        hand.Press(0, from);
        play.Step();
        hand.Move(0, to);
        play.Wait(3);
        int still = Grains();
        for (int i = 0; i < 180; i++)
        {
            hand.Move(0, to + new Vector2(i % 20, 0));
            play.Step();
        }
        hand.Release(0, to);

        Assert.InRange(still, 0, 1);
        Assert.InRange(Grains(), 5, 20);

        Vector2 OnScreen(Vector3 point) => play.Find<Camera>().ToScreen(point) is var at ? new(at.X, at.Y) : default;
        static int Grains() => Scenes.Active.Objects.Sum(thing => thing.AllBelow<DounutSugarParticle>().Count);
    }
}
