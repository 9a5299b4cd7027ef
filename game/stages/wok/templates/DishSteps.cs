using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Dishes with food for the pan, as it comes from the stages before.</summary>
internal static class DishSteps
{
    private const float Height = 0.02f; // food lies so high above a plate's foot

    public static SceneObject Tomato() => Pieces("plate_teal", Lines.PutInTheTomatoes, PanFoods.Tomato);

    public static SceneObject Vegetables() =>
        Pieces("plate_sun", Lines.PutInTheVegetables, PanFoods.Carrot, PanFoods.Sausage, PanFoods.SpringOnion);

    /// <summary>Strips that lie loose, as they were cut: heaped up they would look like a whole head.</summary>
    public static SceneObject Cabbage() =>
        Pieces(
            "plate_coral",
            Lines.PutInTheCabbage,
            new Heap
            {
                Food = [PanFoods.Cabbage],
                Radius = 0.145f,
                Steep = 0.15f,
                Ground = 0.022f, // above the slope of the plate
            }
        );

    /// <summary>Loose pieces on one of the plates.</summary>
    public static SceneObject Pieces(string plate, string voice, params PanFood[] food) =>
        Pieces(plate, voice, new Heap { Food = food });

    private static SceneObject Pieces(string plate, string voice, Heap heap)
    {
        var dish = Art.Model("plates/" + plate);
        var food = dish.Add("food", new(0, Height, 0));
        food.Add(heap);
        food.Add(new StirFryDragFood2());
        return Serve(dish, food, voice);
    }

    /// <summary>`food`: what a finger takes from the dish.</summary>
    public static SceneObject Serve(SceneObject dish, SceneObject food, string voice)
    {
        var step = new SceneObject("dish");
        step.Add(dish);
        food.Add(new BallCollider { Radius = 0.18f, IsZone = true });
        var prompt = step.Add(Prompt.Create(Glove.Carry(dish, StoveSpots.AbovePan, new(0, 0.05f, 0)), voice));
        prompt.Add(new Beckon { Thing = dish });
        food.Get<DragCondimentBase>()!.OnPour += (_, _) => prompt.IsOn = false;
        step.Add(new StirFryDragFoodControl());
        food.Add(new Wobble { Answer = Sounds.Take });
        return step;
    }
}
