using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>A sandwich, layer by layer, of bread that the child has baked.</summary>
internal static class Sandwich
{
    public static readonly Dish Dish = new(DishesType.SanMingZhi, RecipeCategory.WesternFood)
    {
        Page = 4,
        Recipe = 220,
        IsDiamond = false,
        Earns = 80,
        Takes = (120, 276),
        Portion = new(95, 100),
        Sticker = "sausage",
        Likes = 4,
        Voice = Lines.Sandwich,
        Stages = [new("cut"), new("oven"), new("cut"), new("bowl")],
    };
}
