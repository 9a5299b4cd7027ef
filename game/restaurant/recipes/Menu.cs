using Kitchen.Dishes;
using Kitchen.DishRun;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Recipes;

/// <summary>
/// What is cooked here: each dish, what its recipe costs (0: everybody knows it), what a guest pays for it, how many thumbs
/// the book gives it. The book needs an even number of pages, with up to four dishes each.
/// </summary>
public sealed class Menu
{
    private const int ChinesePortions = 3; // the others are for one

    public sealed record Entry(DishesType Name, int Recipe, int Earns, int Likes);

    public sealed record Page(RecipeCategory Category, params Entry[] Dishes);

    private static readonly PerGame<Menu> today = new(() =>
        new(Pages(AllDishes.InTheBook.Where(dish => KitchenStages.CanCook(dish.Name))))
    );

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

    /// <summary>A fifth dish of a page begins another one. The book lies open at two, so there is an even number.</summary>
    public static Page[] Pages(IEnumerable<Dish> cookable)
    {
        var pages = (
            from dish in cookable
            group new Entry(dish.Name, dish.Recipe, dish.Earns, dish.Likes) by (dish.Page, dish.Category) into page
            orderby page.Key.Page
            from dishes in page.Chunk(RecipePage.Places)
            select new Page(page.Key.Category, dishes)
        ).ToList();
        if (pages.Count % 2 == 1)
        {
            int fullest = pages.FindIndex(page => page.Dishes.Length == pages.Max(one => one.Dishes.Length));
            var (category, dishes) = pages[fullest];
            int half = (dishes.Length + 1) / 2;
            pages[fullest] = new(category, dishes[..half]);
            pages.Insert(fullest + 1, new(category, dishes[half..]));
        }
        return [.. pages];
    }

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
