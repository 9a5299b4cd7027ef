using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Fried rice with carrots, sausage and spring onions.</summary>
internal static class FriedRice
{
    public static readonly Dish Dish = new(DishesType.ChaoFan, RecipeCategory.ChineseFood)
    {
        Page = 0,
        Recipe = 30,
        IsDiamond = false,
        Earns = 15,
        Takes = (131, 307),
        Portion = new(60, 105),
        Likes = 4,
        Voice = Lines.FriedRice,
        Stages =
        [
            new("cut"),
            new("egg"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Create),
                    (1, EggStep.Create),
                    (1, RiceSteps.Ball),
                    (1, RiceSteps.RubInEgg),
                    (1, DishSteps.Vegetables),
                    (1, RiceSteps.RubInVegetables),
                    (1, PanSteps.MayMove),
                    (6, CondimentSteps.SoySauce),
                    (1, RiceSteps.RubInSoySauce),
                    (3, PanSteps.Praise),
                ],
            },
        ],
    };
}
