using Kitchen.Dishes;
using Kitchen.Foundation.Stage;

namespace Kitchen.DishRun;

/// <summary>How each dish is cooked: its stages in order.</summary>
public sealed class GProcessDict
{
    public const string Path = "Kitchen/Data/GProcessDict_";
    public const string Used = "Release";

    public required GProcessInfo[] dishes { get; init; }

    /// <summary>The one that the game uses.</summary>
    public static GProcessDict Release() =>
        new()
        {
            dishes =
            [
                .. AllDishes.InTheBook.Select(dish => new GProcessInfo(
                    dish.Name,
                    [.. dish.Stages.Select(stage => stage.Id)]
                )),
            ],
        };

    /// <summary>None for a dish that nobody has planned.</summary>
    public GProcessInfo? Find(DishesType dish) => Array.Find(dishes, one => one.dishType == dish);
}

public sealed class GProcessInfo(DishesType dish, params string[] stages)
{
    public DishesType dishType => dish;
    public string[] stepIdList => stages;
}
