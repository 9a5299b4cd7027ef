using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Recipes;

/// <summary>What the child has never cooked: recipes that it has bought, and those that it could buy.</summary>
public static class NewRecipes
{
    private const string Untried = "untried-"; // and the dish

    public static void Bought(string dish) => Saved.Set(Untried + dish, 1);

    public static void Cooked(string dish) => Saved.Remove(Untried + dish);

    public static bool HasBoughtAny() =>
        Menu.Today.Recipes.pages.Any(page =>
            page.items.Any(item => item.price >= 1 && RecipeBook.CheckUnlock(item.dishName))
        );

    /// <summary>One that there is room for on the counter: what was bought comes first, then the cheapest.</summary>
    public static string? Find()
    {
        var recipes = Menu.Today.Recipes;
        if (!recipes.pages.Any(page => page.items.Any(IsNew)))
            return null; // the usual case: the host needn't be asked what is offered here
        return recipes
            .Offered()
            .SelectMany(page => page.items)
            .Where(IsNew)
            .MinBy(item => IsUntried(item) ? 0 : item.price)
            ?.dishName;
    }

    private static bool IsNew(RecipeConfigPageItem item) =>
        (IsUntried(item) || (!RecipeBook.CheckUnlock(item.dishName) && GlobalIns.store.Money >= item.price))
        && item.price >= 1
        && DropFAareaManage.Instance.HasRoom(KeyConfigureManager.Instance.GetKeyByName(item.dishName));

    private static bool IsUntried(RecipeConfigPageItem item) => Saved.Has(Untried + item.dishName);
}
