/*
 * Holds the recipes of the wok as a table: for each dish a list of steps, each with a time and the
 * method that builds its scene object. The methods are only named in the table, so a step's
 * objects are made when its method is called, not when the table is. Most of them are in WokSteps;
 * those for the pan's gestures and the praise stand below the table.
 */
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
                // The order matters: the pan rests while the food comes in, and may be moved only
                // after the last dish, before the salt.
                dishName = chaodan,
                stepIndex = 2,
                steps =
                [
                    new() { time = 0, prefab = PanRests },
                    new() { time = 1, prefab = WokSteps.Oil },
                    new() { time = 2, prefab = WokSteps.Egg },
                    new() { time = 2, prefab = WokSteps.Tomato },
                    new() { time = 1, prefab = PanMayMove },
                    new() { time = 10, prefab = WokSteps.Salt },
                    new() { time = 8, prefab = SmellsGood },
                ],
            },
            new()
            {
                dishName = ChaoFan,
                stepIndex = 2,
                steps =
                [
                    new() { time = 0, prefab = PanRests },
                    new() { time = 1, prefab = WokSteps.Oil },
                    new() { time = 2, prefab = WokSteps.Egg },
                    new() { time = 2, prefab = WokSteps.Rice },
                    new() { time = 1, prefab = WokSteps.RubInEgg },
                    new() { time = 1, prefab = WokSteps.Vegetables },
                    new() { time = 1, prefab = WokSteps.RubInVegetables },
                    new() { time = 1, prefab = PanMayMove },
                    new() { time = 6, prefab = WokSteps.SoySauce },
                    new() { time = 1, prefab = WokSteps.RubInSoySauce },
                    new() { time = 3, prefab = SmellsGood },
                ],
            },
        ],
    };

    /// <summary>
    /// Relies on GetProcedure giving null for a dish that has no row in the table.
    /// </summary>
    public static bool Know(DishesType dish) => All.GetProcedure(dish) != null;

    private static SceneObject PanRests() => Pan(mayMove: false);
    public static SceneObject PanMayMove() => Pan(mayMove: true);

    private static SceneObject SmellsGood()
    {
        var step = new SceneObject("praise");
        step.Add(new StirFrySlider());
        step.Add(new Says { Voice = "02022" });
        return step;
    }

    private static SceneObject Pan(bool mayMove)
    {
        var step = new SceneObject("pan gestures");
        // The toss lesson is made only for a pan that may move. Create also hangs it under this
        // step, switched off, so a resting pan has neither lesson nor hand.
        step.Add(new DragPanEnabler { enableDrag = mayMove, shakeTour = mayMove ? TossLesson.Create(step) : null });
        return step;
    }
}
