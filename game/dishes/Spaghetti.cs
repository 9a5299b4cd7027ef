using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Spaghetti with tomato sauce and meatballs.</summary>
internal static class Spaghetti
{
    public static readonly Dish Dish = new(DishesType.yidalimian, RecipeCategory.WesternFood)
    {
        Page = 2,
        Recipe = 50,
        IsDiamond = false,
        Earns = 55,
        Takes = (121, 218),
        Portion = new(65, 95),
        Sticker = "tomato",
        Likes = 4,
        Voice = Lines.Spaghetti,
        Stages =
        [
            new("noodles"),
            new("boil"),
            new("cut"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, OilStep.Create),
                    (1, () => DishSteps.Pieces("plate_leaf", Lines.PutInTheMeatballs, PanFoods.Meatballs)),
                    (
                        1,
                        () => DishSteps.Pieces("plate_teal", Lines.PutInTheTomatoes, PanFoods.Tomato with { Count = 5 })
                    ),
                    (1, () => CondimentSteps.Jug(0xE0361C, Lines.PourInTheTomatoSauce, Sauce())),
                    (1, NoodleSteps.Spaghetti),
                    (1, PanSteps.MayMove),
                    (2, NoodleSteps.Twirl),
                    (3, PanSteps.Praise),
                ],
            },
        ],
    };

    private static StirFryWaterChanger Sauce() =>
        new()
        {
            level = 0.32f,
            color = Colour.Hex(0xE0361C, 0.92f),
            changeTime = 1.5f,
            oilAlpha = 0,
        };
}
