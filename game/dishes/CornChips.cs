using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Corn chips under melted cheese.</summary>
internal static class CornChips
{
    public static readonly Dish Dish = new(DishesType.YuMiPian, RecipeCategory.WesternFood)
    {
        Page = 2,
        Recipe = 60,
        IsDiamond = false,
        Earns = 55,
        Takes = (102, 202),
        Portion = new(105, 100),
        Likes = 3,
        Voice = Lines.CornChips,
        Stages = [new("cut"), new("fryer"), new("bowl"), new("oven")],
    };
}
