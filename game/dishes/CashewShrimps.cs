using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Shrimps with cashews, carrots and cucumber.</summary>
internal static class CashewShrimps
{
    public static readonly Dish Dish = new(DishesType.YaoGuoXiaRen, RecipeCategory.ChineseFood)
    {
        Page = 3,
        Recipe = 260,
        Earns = 30,
        Likes = 4,
        Stages = [new("cut"), new("wok")],
    };
}
