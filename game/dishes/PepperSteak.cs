using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Steak with pepper sauce and a fried egg.</summary>
internal static class PepperSteak
{
    public static readonly Dish Dish = new(DishesType.HeiJiaoNiuPai, RecipeCategory.WesternFood)
    {
        Page = 4,
        Recipe = 100,
        IsDiamond = true,
        Earns = 75,
        Takes = (128, 265),
        Portion = new(100, 100),
        Sticker = "fried_egg",
        Likes = 5,
        Voice = Lines.PepperSteak,
        Stages =
        [
            new("pounding"),
            new("stir"),
            new("fat"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, SteakSteps.PutIn),
                    (1, PanSteps.MayMove),
                    (7, () => CondimentSteps.Shaker(Bottles.Pepper, Lines.ALittlePepper)),
                    (1, SteakSteps.FryEgg),
                    (4, PanSteps.Praise),
                ],
            },
            new("bowl"),
        ],
    };
}
