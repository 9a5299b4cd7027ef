using static Kitchen.DishesType;

namespace Kitchen;

/// <summary>What happens at the wok, dish by dish. The number is how long the fire burns before the step comes.</summary>
internal static class WokProcedures
{
    public static readonly StirFryProcedureConfig All = new()
    {
        dataList =
        [
            new()
            {
                dishName = chaodan,
                stepIndex = 2,
                steps =
                [
                    new() { time = 0, prefab = PanRests },
                    new() { time = 1, prefab = WokSteps.Oil },
                    new() { time = 2, prefab = WokSteps.Egg },
                    new() { time = 2, prefab = WokSteps.Tomato },
                    new() { time = 1, prefab = PanMayMove },
                    new() { time = 6, prefab = WokSteps.Salt },
                ],
            },
        ],
    };

    public static bool Know(DishesType dish) => All.GetProcedure(dish) != null;

    private static SceneObject PanRests() => Pan(mayMove: false);
    private static SceneObject PanMayMove() => Pan(mayMove: true);

    private static SceneObject Pan(bool mayMove)
    {
        var step = new SceneObject("pan gestures");
        step.Add(new DragPanEnabler { enableDrag = mayMove, shakeTour = mayMove ? TossLesson.Create(step) : null });
        return step;
    }
}
