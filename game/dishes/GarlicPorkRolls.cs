using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Slices of pork, rolled round cucumber, under garlic sauce.</summary>
internal static class GarlicPorkRolls
{
    public static readonly Dish Dish = new(DishesType.SuanNiBaiRou, RecipeCategory.ChineseFood)
    {
        Page = 3,
        Recipe = 110,
        IsDiamond = false,
        Earns = 25,
        Takes = (139, 269),
        Portion = new(60, 95),
        Sticker = "spring_onion",
        Likes = 4,
        Voice = Lines.GarlicPork,
        Stages = [new("cut"), new("pot"), new("cut"), new("stir"), new("shape")],
    };
}
