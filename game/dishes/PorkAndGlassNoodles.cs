using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Pork and cabbage, stewed with wide glass noodles.</summary>
internal static class PorkAndGlassNoodles
{
    public static readonly Dish Dish = new(DishesType.dunfentiao, RecipeCategory.ChineseFood)
    {
        Page = 3,
        Recipe = 120,
        IsDiamond = false,
        Earns = 25,
        Takes = (114, 202),
        Portion = new(65, 115),
        Title = "猪肉炖粉条",
        Likes = 4,
        Voice = Lines.PorkAndNoodles,
        Stages =
        [
            new("press"),
            new("cut"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Create),
                    (1, () => DishSteps.Pieces("plate_sky", Lines.PutInTheMeat, PanFoods.PorkToFry)),
                    (1, DishSteps.Cabbage),
                    (1, () => CondimentSteps.Bottle(Bottles.Soy, Lines.ALittleSoySauce, BrownsTheOil())),
                    (1, NoodleSteps.WideNoodles),
                    (1, PanSteps.MayMove),
                    (7, PanSteps.Praise),
                ],
            },
            new("boil"),
        ],
    };

    private static CondimentWaterOilColorChange BrownsTheOil() =>
        new()
        {
            mode = CondimentWaterOilColorChange.ChangeMode.Oil,
            color = Colour.Hex(0x8A4226, 0.75f),
            changeDuration = 2,
        };
}
