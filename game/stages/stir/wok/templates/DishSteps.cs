using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>Dishes with cut food, as it comes from the cutting board.</summary>
internal static class DishSteps
{
    private const string PutInTheTomatoes = "02013";
    private const string PutInTheVegetables = "02018";
    private const float CutSize = 1.6f; // the pieces shine out between egg and rice
    private const float Roundness = 0.034f;

    public static SceneObject Tomato() => Cut("tomato", PutInTheTomatoes);

    public static SceneObject Vegetables() => Cut("vegetable", PutInTheVegetables);

    private static SceneObject Cut(string name, string voice)
    {
        var dish = Art.Place(name + "_dish");
        var food = dish[name + "_dish_food"];
        foreach (var piece in food.Children)
            piece.AsFood(name).Scale *= CutSize;
        food.Add(new StirFryDragFood2());
        return Serve(dish, food, voice);
    }

    /// <summary>`food`: what a finger takes from the dish.</summary>
    public static SceneObject Serve(SceneObject dish, SceneObject food, string voice)
    {
        var step = new SceneObject("dish");
        step.Add(dish);
        food.Add(new BallCollider { Radius = 0.18f, IsZone = true });
        step.Add(Prompt.Create(Glove.Carry(dish, StoveSpots.AbovePan, new(0, 0.05f, 0)), voice))
            .Add(new Beckon { Thing = dish });
        step.Add(new StirFryDragFoodControl());
        food.Add<Wobble>();
        return step;
    }

    /// <summary>It can be cooked, and rolls and hops about. As balls dozens of pieces cost little.</summary>
    public static SceneObject AsFood(this SceneObject piece, string kind)
    {
        piece.Get<Renderer>()!.SetLook(Material.Food);
        piece.Add(new BallCollider { Radius = Roundness });
        piece.Add(new StirFrySpecialTag { tags = [kind] });
        return piece;
    }
}
