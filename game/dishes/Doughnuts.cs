using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Doughnuts with a glaze in three colours.</summary>
internal static class Doughnuts
{
    public static readonly Dish Dish = new(DishesType.TianTianQuan, RecipeCategory.Dessert)
    {
        Page = 1,
        Recipe = 70,
        IsDiamond = false,
        Earns = 60,
        Takes = (146, 213),
        Portion = new(93, 100),
        Likes = 4,
        Voice = Lines.Doughnuts,
        Stages =
        [
            new("stir"),
            new("mould"),
            new("oven"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, () => CondimentSteps.Jug(0x9FD8F0, Lines.PourInTheWater, Water())),
                    (1, MeltingSteps.PutIn),
                    (1, MeltingSteps.Melt),
                    (1, MeltingSteps.Milk),
                    (1, MeltingSteps.StirInMilk),
                    (1, PanSteps.Praise),
                ],
            },
            new("shape"),
        ],
    };

    private static StirFryWaterChanger Water() =>
        new()
        {
            level = 0.6f,
            color = Colour.Hex(0x8FD0EC, 0.55f),
            changeTime = 1.5f,
        };
}
