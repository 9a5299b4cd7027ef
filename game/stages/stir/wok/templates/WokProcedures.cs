using Kitchen.Foundation.Stage;
using static Kitchen.Foundation.Stage.DishesType;

namespace Kitchen.Stages.Wok;

/// <summary>What happens at the wok, dish by dish. The first number is how long the fire burns before the step comes.</summary>
internal static class WokProcedures
{
    public static readonly StirFryProcedureConfig All = new()
    {
        dataList =
        [
            For(
                chaodan,
                stage: 2,
                (0, PanSteps.Rests),
                (1, OilStep.Create),
                (2, EggStep.Create),
                (2, DishSteps.Tomato),
                (1, PanSteps.MayMove),
                (10, CondimentSteps.Salt),
                (8, PanSteps.PraiseWithGreen)
            ),
            For(
                ChaoFan,
                stage: 2,
                (0, PanSteps.Rests),
                (1, OilStep.Create),
                (2, EggStep.Create),
                (2, RiceSteps.Ball),
                (1, RiceSteps.RubInEgg),
                (1, DishSteps.Vegetables),
                (1, RiceSteps.RubInVegetables),
                (1, PanSteps.MayMove),
                (6, CondimentSteps.SoySauce),
                (1, RiceSteps.RubInSoySauce),
                (3, PanSteps.Praise)
            ),
        ],
    };

    public static bool Know(DishesType dish) => All.GetProcedure(dish) != null;

    /// <summary>`stage`: the wok's place among the stages of the dish, from 0.</summary>
    private static StirFryProcedureData For(
        DishesType dish,
        int stage,
        params (float Time, Func<SceneObject> Step)[] steps
    ) =>
        new()
        {
            dishName = dish,
            stepIndex = stage,
            steps = [.. steps.Select(one => new StirFryProcedureStep { time = one.Time, prefab = one.Step })],
        };
}
