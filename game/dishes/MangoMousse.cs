using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Mango mousse: a cake in layers, frozen by a crank.</summary>
internal static class MangoMousse
{
    public static readonly Dish Dish = new(DishesType.MangGuoMuSi, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 80,
        IsDiamond = true,
        Earns = 70,
        Takes = (144, 246),
        Portion = new(80, 100),
        Likes = 5,
        Voice = Lines.MangoMousse,
        Stages = [new("mixer"), new("oven"), new("cut"), new("stir"), new("bowl"), new("freezer")],
    };
}
