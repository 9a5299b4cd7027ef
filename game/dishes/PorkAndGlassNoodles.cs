using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Pork and cabbage, stewed with wide glass noodles.</summary>
internal static class PorkAndGlassNoodles
{
    public static readonly Dish Dish = new(DishesType.dunfentiao, RecipeCategory.ChineseFood)
    {
        Page = 3,
        Recipe = 180,
        Earns = 25,
        Likes = 4,
        Stages = [new("press"), new("cut"), new("wok"), new("boil")],
    };
}
