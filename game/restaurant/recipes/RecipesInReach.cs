using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Recipes;

/// <summary>
/// What the child can cook now: the book offers it, the child knows it or has the coins for it, and the counter has room. The
/// hand asks in each frame, so the answer costs no memory.
/// </summary>
public sealed class RecipesInReach
{
    private readonly record struct Recipe(string Owned, int Price, int Group)
    {
        public bool IsKnown => Price < 1 || Saved.Whole(Owned) > 0;
        public bool FindsRoom => DropFAareaManage.Instance.HasRoom(Group);
    }

    private readonly Dictionary<string, Recipe> recipes = [];

    public RecipesInReach()
    {
        foreach (var page in Menu.Today.Recipes.Offered())
        foreach (var (dish, price, _) in page.items)
            recipes[dish] = new(RecipeBook.Owned + dish, price, KeyConfigureManager.Instance.GetKeyByName(dish));
    }

    public bool Contains(string dish) =>
        recipes.TryGetValue(dish, out var recipe)
        && (recipe.IsKnown || GlobalIns.store.Money >= recipe.Price)
        && recipe.FindsRoom;

    /// <summary>Any dish that the child knows and that isn't there yet.</summary>
    public string? FindKnown()
    {
        string[] known =
        [
            .. from one in recipes
            where one.Value is { IsKnown: true, FindsRoom: true } && !GlobalIns.matchList.Match(one.Key)
            select one.Key,
        ];
        return known.Length > 0 ? Chance.Of(known) : null;
    }
}
