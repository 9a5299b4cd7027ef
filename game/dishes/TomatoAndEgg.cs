using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Scrambled eggs with tomatoes: what every child can cook from the start.</summary>
internal static class TomatoAndEgg
{
    public static readonly Dish Dish = new(DishesType.chaodan, RecipeCategory.ChineseFood)
    {
        Page = 0,
        Recipe = 0,
        IsDiamond = false,
        Earns = 10,
        Takes = (100, 168),
        Portion = new(50, 90),
        Title = "西红柿炒鸡蛋",
        Likes = 3,
        Voice = Lines.TomatoesAndEggs,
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
                    (1, DishSteps.Tomato),
                    (1, PanSteps.MayMove),
                    (7, CondimentSteps.Salt),
                    (4, PanSteps.PraiseWithGreen),
                ],
            },
        ],
    };
}
