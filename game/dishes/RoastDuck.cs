using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Roast duck, carved and folded into pancakes.</summary>
internal static class RoastDuck
{
    public static readonly Dish Dish = new(DishesType.BeiJingKaoYa, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 420,
        Earns = 35,
        Likes = 5,
        Voice = "01015",
        Stages = [new("cut"), new("bowl"), new("oven"), new("cut"), new("shape")],
    };
}
