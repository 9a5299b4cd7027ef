using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Spring rolls: minced, wrapped and fried.</summary>
internal static class SpringRolls
{
    public static readonly Dish Dish = new(DishesType.chunjuan, RecipeCategory.ChineseFood)
    {
        Page = 0,
        Recipe = 90,
        IsDiamond = false,
        Earns = 25,
        Takes = (134, 331),
        Portion = new(60, 80),
        Title = "春卷",
        Likes = 4,
        Voice = Lines.SpringRolls,
        Stages = [new("cut"), new("mixer"), new("stir"), new("wrap"), new("fryer")],
    };
}
