using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Guests;

/// <summary>What lies before a guest that eats: a small plate with one portion that becomes less with every bite.</summary>
public static class Meals
{
    // seconds
    private const float Arrives = 0.2f;
    private const float Gone = 4.1f;
    private const float Cleared = 5.5f;
    private const float SlideTime = 0.5f; // before that
    private const float PopTime = 0.2f;

    // 1 is as on the counter
    private const float PlateSize = 0.95f;
    private const float LargestShare = 1.8f; // a third of a dish has the plate for itself
    private const float Covered = 0.75f; // of the plate's width

    /// <summary>How much is left, by the seconds; the spoon comes at 0.55, 2.15 and 3.75.</summary>
    private static readonly Curve portion = new(
        new(0, 0),
        new(Arrives - 0.01f, 0),
        new(Arrives, 1),
        new(0.5f, 1),
        new(0.6f, 0.8f),
        new(2.1f, 0.8f),
        new(2.2f, 0.55f),
        new(3.7f, 0.55f),
        new(3.85f, 0)
    );

    private static readonly Curve plate = Curve.Through((0, 0), (PopTime, 1.15f), (1.5f * PopTime, 1), (Cleared, 1));

    /// <summary>The empty plate slides off the table, down behind the counter: there is the sink.</summary>
    private static readonly Vector3 toTheSink = new(0, -2.2f, 0.42f),
        onTheTable = Plate.Leaning(default, PlateSize).At;

    private static readonly StoreMessage[] all =
    [
        .. Enum.GetValues<DishesType>()
            .Where(dish => dish != DishesType.none)
            .Select(dish => new StoreMessage(
                dish,
                new()
                {
                    Obj = () => Create(dish),
                    POS = onTheTable,
                    Rotation = new(Plate.Lean, 0, 0),
                }
            )),
    ];

    /// <summary>All animals eat the same, and as fast.</summary>
    public static FoodTimeMessage Table { get; } =
        new(
            [.. Enum.GetValues<AnimalsType>().Select(animal => new Key_Value((int)animal, all))],
            [
                .. Enum.GetValues<AnimalsType>()
                    .Select(_ => new DifAnimatorTime(delayTime: 0, eatTime: Gone, lifeTime: Cleared)),
            ]
        );

    private static SceneObject Create(DishesType dish)
    {
        var meal = Plate.Whole(dish);
        var food = meal.Children[0];
        float size = 1;
        if (meal.Children.Count > 1)
            (food.At, size) = (food.At with { X = 0, Z = 0 }, SizeOfShare(food, meal));
        foreach (var other in meal.Children.Skip(1).ToArray())
            other.MoveUnder(null);
        meal.Add(new ClipPlayer { Clip = new("eaten", Cleared, Shrink), StartsAlone = true });
        return meal;

        void Shrink(SceneObject thing, float time)
        {
            float slid = Math.Max(time - Cleared + SlideTime, 0) / SlideTime;
            thing.At = onTheTable + toTheSink * new Vector3(0, slid * slid * slid, slid * (2 - slid));
            thing.Scale = new(PlateSize * plate.At(time));
            food.Scale = new(size * portion.At(time));
        }
    }

    private static float SizeOfShare(SceneObject food, SceneObject plate)
    {
        var extent = food.AllBelow<Renderer>().Select(part => part.Bounds).Aggregate((all, one) => all.With(one)).Size;
        return Math.Clamp(
            Covered * plate.Get<Renderer>()!.Bounds.Size.X / Math.Max(extent.X, extent.Z),
            1,
            LargestShare
        );
    }
}
