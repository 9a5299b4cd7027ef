using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Shrimps with cashews, carrots and cucumber.</summary>
internal static class CashewShrimps
{
    public static readonly Dish Dish = new(DishesType.YaoGuoXiaRen, RecipeCategory.ChineseFood)
    {
        Page = 3,
        Recipe = 270,
        IsDiamond = false,
        Earns = 30,
        Takes = (122, 299),
        Portion = new(60, 90),
        Sticker = "carrot",
        Likes = 4,
        Voice = Lines.CashewShrimps,
        Stages =
        [
            new("cut"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Create),
                    (1, () => DishSteps.Pieces("plate_sky", Lines.PutInTheShrimps, PanFoods.Shrimps)),
                    (
                        2,
                        () =>
                            DishSteps.Pieces(
                                "plate_sun",
                                Lines.PutInTheVegetables,
                                PanFoods.CarrotDice,
                                PanFoods.CucumberDice
                            )
                    ),
                    (1, () => CondimentSteps.Bowl("coral", PanFoods.Cashews, Lines.AddTheCashews)),
                    (1, PanSteps.MayMove),
                    (7, CondimentSteps.Salt),
                    (3, PanSteps.Praise),
                ],
            },
        ],
    };
}
