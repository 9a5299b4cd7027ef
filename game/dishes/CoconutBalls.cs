using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Golden balls, rolled in coconut.</summary>
internal static class CoconutBalls
{
    public static readonly Dish Dish = new(DishesType.yerongqiu, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 380,
        IsDiamond = true,
        Earns = 90,
        Takes = (84, 173),
        Portion = new(100, 125),
        Title = "黄金椰蓉球",
        Likes = 5,
        Voice = Lines.CoconutBalls,
        Stages = [new("mixer"), new("shape")],
    };
}
