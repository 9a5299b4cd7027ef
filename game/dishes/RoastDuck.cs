using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Roast duck, carved and folded into pancakes.</summary>
internal static class RoastDuck
{
    public static readonly Dish Dish = new(DishesType.BeiJingKaoYa, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 420,
        IsDiamond = true,
        Earns = 35,
        Takes = (143, 280),
        Portion = new(65, 90),
        Sticker = "spring_onion",
        Likes = 5,
        Voice = Lines.RoastDuck,
        Stages = [new("cut"), new("bowl"), new("oven"), new("cut"), new("shape")],
    };
}
