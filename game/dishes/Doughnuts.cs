using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Doughnuts with a glaze in three colours.</summary>
internal static class Doughnuts
{
    public static readonly Dish Dish = new(DishesType.TianTianQuan, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 80,
        Earns = 60,
        Likes = 4,
        Stages = [new("stir"), new("mould"), new("oven"), new("wok"), new("shape")],
    };
}
