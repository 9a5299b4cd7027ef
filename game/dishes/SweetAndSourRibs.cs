using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Ribs that shine with their sweet and sour sauce.</summary>
internal static class SweetAndSourRibs
{
    public static readonly Dish Dish = new(DishesType.TangCuPaiGu, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 400,
        IsDiamond = true,
        Earns = 35,
        Takes = (95, 157),
        Portion = new(65, 80),
        Likes = 5,
        Voice = Lines.SweetAndSourRibs,
        Stages =
        [
            new("cut"),
            new("fryer"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Create),
                    (1, () => CondimentSteps.Sugar(Lines.AddTheRockSugar)),
                    (1, () => DishSteps.Pieces("plate_sun", Lines.PutInTheRibs, PanFoods.Ribs)),
                    (1, PanSteps.MayMove),
                    (4, () => CondimentSteps.Jug(0xC8401E, Lines.PourInTheSweetSauce, Sauce())),
                    (1, () => PanSteps.Changes(BoilsDown())),
                    (5, () => CondimentSteps.Shaker(Bottles.Sesame, Lines.SprinkleSesame)),
                    (1, PanSteps.Praise),
                ],
            },
        ],
    };

    private static StirFryWaterChanger Sauce() =>
        new()
        {
            level = 0.5f,
            color = Colour.Hex(0xD04A22, 0.85f),
            foodColor = Colour.Hex(0xFFBE9C),
            changeTime = 1.5f,
            stopPanMoving = true,
            oilAlpha = 0,
        };

    private static StirFryWaterChanger BoilsDown() =>
        new()
        {
            level = 0.22f,
            color = Colour.Hex(0xA82C12, 0.95f),
            foodColor = Colour.Hex(0xF2A884),
            changeTime = 3,
        };
}
