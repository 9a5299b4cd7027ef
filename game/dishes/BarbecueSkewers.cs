using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Skewers that the child threads, brushes and turns over the coals.</summary>
internal static class BarbecueSkewers
{
    public static readonly Dish Dish = new(DishesType.shaokao, RecipeCategory.ChineseFood)
    {
        Page = 0,
        Recipe = 40,
        IsDiamond = false,
        Earns = 20,
        Takes = (117, 265),
        Portion = new(70, 65),
        Title = "烧烤",
        Likes = 4,
        Voice = Lines.Barbecue,
        Stages = [new("cut"), new("skewers"), new("barbecue")],
    };
}
