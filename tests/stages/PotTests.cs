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
        play.Swipe(taken, Flat(play.Find<Camera>().ToScreen(play.Find<PotStageSubController>().Middle.WorldAt)), 0.4f);
        Assert.Empty(food.Children);

        static Vector2 Flat(Vector3 pixel) => new(pixel.X, pixel.Y);
    }
}
