using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Cocoa cookies, piped one by one.</summary>
internal static class CocoaCookies
{
    public static readonly Dish Dish = new(DishesType.quqi, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 30,
        IsDiamond = false,
        Earns = 50,
        Takes = (103, 211),
        Portion = new(90, 82),
        Title = "可可曲奇",
        Likes = 4,
        Voice = Lines.ChocolateCookies,
        Stages = [new("mixer"), new("stir"), new("cookies"), new("oven")],
    };
}
