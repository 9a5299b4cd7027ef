using Kitchen.Foundation.Settings;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>A page of the recipe book with up to four dishes. Its own camera draws it.</summary>
public sealed class RecipePage : Component
{
    public const int Places = 4;
    public const string Middle = "middle";
    public const int TEXTURE_SIZE = 512;

    public required Func<SceneObject> itemTemplate { get; init; }
    public required SceneObject parentContainer { get; init; } // with item0 to item3
    public required RecipeCategoryIcon category { get; init; }
    public required Camera cam { get; init; }

    private readonly List<RecipeItem> items = [];

    /// <summary>A dish that has the page for itself is shown large.</summary>
    public bool IsLarge => items.Count == 1;

    public Image RealTimeTexture { get; private set; } = null!;

    public RecipeItem? GetItem(int index) => index >= 0 && index < items.Count ? items[index] : null;

    /// <summary>Whose of the four places this is: fewer dishes have more room.</summary>
    public RecipeItem? ItemAt(int place) =>
        GetItem(
            items.Count switch
            {
                1 => 0,
                2 => place % 2,
                3 => Math.Min(place, 2),
                _ => place,
            }
        );

    protected override void Created()
    {
        cam.Target = new(TEXTURE_SIZE, TEXTURE_SIZE);
        RealTimeTexture = new(cam.Target);
    }

    public void SetData(RecipeConfigPage page)
    {
        category.ChangeIcon(page.category);
        foreach (var (dish, price, likes) in page.items.Take(Places))
        {
            var place = parentContainer[page.items.Length == 1 ? Middle : $"item{items.Count}"];
            if (page.items.Length == 2)
                place.At = place.At with { Y = parentContainer[Middle].At.Y };
            else if (page.items.Length == 3 && items.Count == 2)
                place.At = place.At with { X = 0 };
            var item = Templates.Create(itemTemplate, place).Get<RecipeItem>()!;
            item.SetData(dish, price, likes);
            items.Add(item);
        }
        if (IsLarge)
            Stickers.Put(parentContainer, items[0].DishName);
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
