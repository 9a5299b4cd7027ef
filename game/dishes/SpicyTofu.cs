using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Tofu in a spicy sauce with minced pork.</summary>
internal static class SpicyTofu
{
    public static readonly Dish Dish = new(DishesType.doufu, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 350,
        Earns = 30,
        Likes = 4,
        Stages = [new("cut"), new("mixer"), new("stir"), new("wok")],
    };
}
