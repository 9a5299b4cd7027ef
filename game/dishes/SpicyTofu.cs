using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>Tofu in a spicy sauce with minced pork.</summary>
internal static class SpicyTofu
{
    public static readonly Dish Dish = new(DishesType.doufu, RecipeCategory.ChineseFood)
    {
        Page = 5,
        Recipe = 350,
        IsDiamond = false,
        Earns = 30,
        Takes = (132, 258),
        Portion = new(68, 95),
        Title = "麻婆豆腐",
        Likes = 4,
        Voice = Lines.SpicyTofu,
        Stages =
        [
            new("cut"),
            new("mixer"),
            new("stir"),
            new("wok")
            {
                Steps =
                [
                    (0, PanSteps.Rests),
                    (1, TofuSteps.Oil),
                    (1, TofuSteps.Mince),
                    (1, PanSteps.MayMove),
                    (6, TofuSteps.BeanPaste),
                    (1, TofuSteps.Tofu),
                    (1, TofuSteps.Water),
                    (1, () => CondimentSteps.Bowl("sky", PanFoods.ScallionRings, Lines.AddTheSpringOnion)),
                    (1, PanSteps.Praise),
                ],
            },
        ],
    };
}
