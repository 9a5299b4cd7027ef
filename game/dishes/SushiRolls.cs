using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Sushi: rolled in a mat and cut into slices.</summary>
internal static class SushiRolls
{
    public static readonly Dish Dish = new(DishesType.shousi, RecipeCategory.WesternFood)
    {
        Page = 2,
        Recipe = 70,
        IsDiamond = false,
        Earns = 60,
        Takes = (122, 241),
        Portion = new(80, 100),
        Sticker = "carrot",
        Likes = 4,
        Voice = Lines.Sushi,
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
                    (1, EggStep.Pour),
                    (0, EggStep.Spread),
                    (0, EggStep.Omelette),
                    (1, PanSteps.Praise),
                ],
            },
            new("sushi"),
        ],
    };
}
