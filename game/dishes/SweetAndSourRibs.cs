using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Sweet and sour ribs, fried twice.</summary>
internal static class SweetAndSourRibs
{
    public static readonly Dish Dish = new(DishesType.TangCuPaiGu, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 450,
        Earns = 35,
        Likes = 5,
        Stages = [new("cut"), new("fryer"), new("wok")],
    };
}
