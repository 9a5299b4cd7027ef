using Kitchen.Foundation.Settings;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>A page of the recipe book with up to four dishes. Its own camera draws it.</summary>
public sealed class RecipePage : Component
{
    public const int Places = 4;
    public const int TEXTURE_SIZE = 512;

    public required Func<SceneObject> itemTemplate { get; init; }
    public required SceneObject parentContainer { get; init; } // with item0 to item3
    public required RecipeCategoryIcon category { get; init; }
    public required Camera cam { get; init; }

    private readonly List<RecipeItem> items = [];

    public Image RealTimeTexture { get; private set; } = null!;

    public RecipeItem? GetItem(int index) => index >= 0 && index < items.Count ? items[index] : null;

    public RecipeItem? ItemAt(int place) => GetItem(Owner(place, items.Count));

    /// <summary>The middle of all places that a dish has. `placeAt`: where each of the page's four is.</summary>
    public Vector3 MiddleOf(int item, Func<int, Vector3> placeAt) => Middle(item, Math.Max(items.Count, 1), placeAt);

    private static Vector3 Middle(int item, int count, Func<int, Vector3> placeAt)
    {
        var own = Enumerable.Range(0, Places).Where(place => Owner(place, count) == item).ToArray();
        return own.Aggregate(Vector3.Zero, (sum, place) => sum + placeAt(place)) / own.Length;
    }

    /// <summary>Which of a page's dishes has one of the four places: few dishes have more room.</summary>
    private static int Owner(int place, int count) =>
        count switch
        {
            1 => 0,
            2 => place % 2,
            3 => Math.Min(place, 2),
            _ => place,
        };

    protected override void Created()
    {
        cam.Target = new(TEXTURE_SIZE, TEXTURE_SIZE);
        RealTimeTexture = new(cam.Target);
    }

    public void SetData(RecipeConfigPage page)
    {
        category.ChangeIcon(page.category);
        var recipes = page.items.Take(Places).ToArray();
        var corners = Enumerable.Range(0, Places).Select(i => parentContainer[$"item{i}"].At).ToArray();
        foreach (var (dish, price, likes) in recipes)
        {
            var place = parentContainer[$"item{items.Count}"];
            place.At = Middle(items.Count, recipes.Length, corner => corners[corner]);
            var item = Templates.Create(itemTemplate, place).Get<RecipeItem>()!;
            item.SetData(dish, price, likes);
            items.Add(item);
        }
        Stickers.Put(parentContainer, recipes);
    }

    /// <summary>Right-hand sides show their picture mirrored.</summary>
    public void SetIndex(int side) => parentContainer.Scale = parentContainer.Scale with { X = side % 2 == 0 ? 1 : -1 };

    public void UpdateItems()
    {
        foreach (var item in items)
            item.UpdateData();
    }
}

/// <summary>Tells what kind of dishes a page has.</summary>
public sealed class RecipeCategoryIcon : Component
{
    public required Picture iconImage { get; init; }
    public required Image?[] icons { get; init; } // as in RecipeCategory

    public void ChangeIcon(RecipeCategory category) => (iconImage.Image, iconImage.IsOn) = (icons[(int)category], true);
}
