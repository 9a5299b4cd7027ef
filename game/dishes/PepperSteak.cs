using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Steak with pepper sauce and a fried egg.</summary>
internal static class PepperSteak
{
    public static readonly Dish Dish = new(DishesType.HeiJiaoNiuPai, RecipeCategory.WesternFood)
    {
        Page = 2,
        Recipe = 140,
        Earns = 75,
        Likes = 5,
        Stages = [new("pounding"), new("stir"), new("fat"), new("wok"), new("bowl")],
    };
}
