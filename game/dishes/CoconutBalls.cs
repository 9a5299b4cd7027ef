using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Golden balls, rolled in coconut.</summary>
internal static class CoconutBalls
{
    public static readonly Dish Dish = new(DishesType.yerongqiu, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 380,
        Earns = 90,
        Likes = 5,
        Voice = "01006",
        Stages = [new("mixer"), new("shape")],
    };
}
