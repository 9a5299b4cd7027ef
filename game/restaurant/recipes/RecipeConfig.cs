using Kelvo.Product;
using Kitchen.Dishes;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Recipes;

public sealed record RecipeConfigPageItem(string dishName, int price, int likes);

public sealed record RecipeConfigPage(RecipeCategory category, RecipeConfigPageItem[] items);

/// <summary>The recipe book's pages, and what of them is offered here.</summary>
public sealed record RecipeConfig(RecipeConfigPage[] pages)
{
    private const int Spread = 2;
    private const int HiddenPages = 2;
    private const string HomeCountry = "CN";
    private const string HomeLanguage = "zh";
    private const string FullChannel = "A023_1";

    public static bool IsDiamond(string dish) =>
        Enum.TryParse(dish, out DishesType name) && AllDishes.Find(name) is { IsDiamond: true };

    /// <summary>
    /// For the book and the guests alike. Some editions go without the last pages and the diamond dishes; the first spread
    /// is always there.
    /// </summary>
    public RecipeConfigPage[] Offered()
    {
        if (IsFull())
            return pages;
        var kept = pages.Take(Math.Max(pages.Length - HiddenPages, Spread));
        return
        [
            .. kept.Select(page => page with { items = [.. page.items.TakeWhile(item => !IsDiamond(item.dishName))] }),
        ];
    }

    private static bool IsFull() =>
        (
            OpenProtocol.InvokeDirectly("base/getCountry")?.AsString() == HomeCountry
            && LNQO.Global.GetLanguage() == HomeLanguage
        )
        || LNQO.Global.ChannelString() == FullChannel;
}
