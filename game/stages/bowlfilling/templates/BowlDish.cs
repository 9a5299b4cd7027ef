using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A dish's bowl and what comes to it, as templates by name.</summary>
internal sealed class BowlDish(
    DishesType dish,
    (string Name, Func<SceneObject> Make) bowl,
    params (string Name, Func<SceneObject> Make)[] steps
)
{
    private const string Folder = "Kitchen/BowlFillingStage/";

    public static readonly BowlDish[] All =
    [
        OnionSoupFilling.Dish,
        CornChipsFilling.Dish,
        PepperSteakFilling.Dish,
        SandwichFilling.Dish,
        MangoMousseFilling.Dish,
        RoastDuckFilling.Dish,
    ];

    public DishesType Name => dish;

    /// <summary>Other templates that the dish asks for by name.</summary>
    public (string Name, Func<SceneObject> Make)[] Parts { get; init; } = [];

    public void Register()
    {
        foreach (var (name, make) in steps.Concat(Parts).Prepend(bowl))
            Templates.Add(PathOf(name), make);
    }

    public BowlFillingDataDish Data =>
        new()
        {
            dishName = dish,
            bowlTemplate = PathOf(bowl.Name),
            steps = [.. steps.Select(step => PathOf(step.Name))],
        };

    private string PathOf(string name) => $"{Folder}{dish.ToString().ToLowerInvariant()}/{name}";
}
