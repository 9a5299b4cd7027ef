using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Recipes;

/// <summary>
/// What is cooked here. A dish joins by its line: what its recipe costs (0: everybody knows it), what a guest pays for it,
/// how many thumbs the book gives it. The book needs an even number of pages, with up to four dishes each.
/// </summary>
public sealed class Menu
{
    private const int ChinesePortions = 3; // the others are for one

    public sealed record Dish(DishesType Name, int Recipe, int Earns, int Likes);

    public sealed record Page(RecipeCategory Category, params Dish[] Dishes);

    private static readonly Menu cookable = new(
        new(RecipeCategory.ChineseFood, new Dish(DishesType.chaodan, Recipe: 0, Earns: 10, Likes: 3)),
        new(RecipeCategory.ChineseFood, new Dish(DishesType.ChaoFan, Recipe: 30, Earns: 15, Likes: 4))
    );

    private static readonly PerGame<Menu> today = new(() => cookable);

    /// <summary>Whoever wants another one puts it here before the restaurant opens.</summary>
    public static Menu Today
    {
        get => today.Value;
        set => today.Value = value;
    }

    public RecipeConfig Recipes { get; }
    public FoodConfigure Food { get; }
    public PlateConfigure Plates { get; }
    public DishesConfigure Shown { get; }

    public Menu(params Page[] pages)
    {
        Recipes = new([
            .. pages.Select(page => new RecipeConfigPage(
                page.Category,
                [.. page.Dishes.Select(dish => new RecipeConfigPageItem(dish.Name.ToString(), dish.Recipe, dish.Likes))]
            )),
        ]);
        Food = new()
        {
            foodList =
            [
                Group(RecipeCategory.Dessert),
                Group(RecipeCategory.ChineseFood),
                Group(RecipeCategory.WesternFood),
            ],
        };

        var all = pages.SelectMany(page => page.Dishes).Select(dish => dish.Name).ToArray();
        Plates = new()
        {
            _list =
            [
                .. all.Select(dish => new DishDictionary { dish = dish, plateTemplate = () => Plate.OnCounter(dish) }),
            ],
        };
        Shown = new()
        {
            dishes =
            [
                .. all.Select(dish => new DishDictionary
                {
                    dish = dish,
                    scale = Plate.ShownSize,
                    plateTemplate = () => Plate.Whole(dish),
                }),
            ],
        };

        FoodType Group(RecipeCategory category) =>
            new()
            {
                foodType =
                [
                    .. from page in pages
                    where page.Category == category
                    from dish in page.Dishes
                    select new FoodMessage
                    {
                        name = dish.Name.ToString(),
                        soldPrice = dish.Earns,
                        soldTimes = category == RecipeCategory.ChineseFood ? ChinesePortions : 1,
                        isFree = dish.Recipe < 1,
                    },
                ],
            };
    }
}
