using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Counter;

/// <summary>Dishes as they are served: the plate, and on it the portions.</summary>
public static class Plate
{
    /// <summary>As large as it begins when a finished dish is shown; it grows fourfold.</summary>
    public const float ShownSize = 0.2f;

    public const float CounterSize = 0.33f;
    public const float Lean = 24; // degrees: as in a shop window

    private const float Reach = 0.1f; // so far around a portion a finger may miss it
    private const float Foot = 0.13f; // what a plate stands on, from its middle

    /// <summary>At `place` on a table, leaning towards whoever looks.</summary>
    public static Pose Leaning(Vector3 place, float size) =>
        new(
            place + Vector3.UnitY * Foot * size * MathF.Sin(Lean * MathF.PI / 180),
            World.Turn(new(Lean, 0, 0)),
            new(size)
        );

    public static SceneObject Whole(DishesType dish)
    {
        var model = Art.Place($"dishes/{dish}");
        var plate = model["plate"];
        plate.Name = dish.ToString();
        foreach (var portion in model.Children.Where(part => part != plate).ToArray())
            plate.Add(portion);
        return plate;
    }

    /// <summary>Each portion can be taken in hand.</summary>
    public static SceneObject OnCounter(DishesType dish)
    {
        var plate = Whole(dish);
        plate.Pose = Leaning(Vector3.Zero, CounterSize);
        plate.Add(new FoodList());
        plate.Add(new BoxCollider());
        plate.Add(new PlateRim());
        for (int i = 0; i < plate.Children.Count; i++)
        {
            var portion = plate.Children[i];
            var food = portion.Add(new PropAtrribute { type = dish, ID = i });
            portion.Add(new BallCollider { Middle = new(0, Reach / 3, 0), Radius = Reach });
            portion.Add(new DragFood { PropAttr = food });
        }
        return plate;
    }
}
