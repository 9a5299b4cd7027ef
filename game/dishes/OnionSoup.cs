using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Onion soup under bread and melted cheese.</summary>
internal static class OnionSoup
{
    public static readonly Dish Dish = new(DishesType.yancongtan, RecipeCategory.WesternFood)
    {
        Page = 4,
        Recipe = 300,
        Earns = 85,
        Likes = 4,
        Stages = [new("cut"), new("wok"), new("bowl"), new("oven")],
    };
}
