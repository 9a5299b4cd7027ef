using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Onion soup under bread and melted cheese.</summary>
internal static class OnionSoup
{
    public static readonly Dish Dish = new(DishesType.yancongtan, RecipeCategory.WesternFood)
    {
        Page = 4,
        Recipe = 310,
        IsDiamond = false,
        Earns = 85,
        Takes = (124, 212),
        Portion = new(80, 110),
        Title = "法式洋葱汤",
        Likes = 4,
        Voice = Lines.OnionSoup,
        Stages =
        [
            new("cut"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Butter),
                    (1, () => DishSteps.Pieces("plate_coral", Lines.PutInTheOnions, PanFoods.OnionRings)),
                    (1, PanSteps.MayMove),
                    (6, CondimentSteps.Salt),
                    (1, () => CondimentSteps.Jug(0xC8823C, Lines.PourInTheSoup, Stock())),
                    (1, SoupSteps.Stir),
                    (4, PanSteps.Praise),
                ],
            },
            new("bowl"),
            new("oven"),
        ],
    };

    private static StirFryWaterChanger Stock() =>
        new()
        {
            level = 0.72f,
            color = Colour.Hex(0xC27A34, 0.8f),
            changeTime = 1.5f,
            stopPanMoving = true,
            oilAlpha = 0,
        };
}
