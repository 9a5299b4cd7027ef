using Kitchen.Foundation.Stage;
using Kitchen.Stages.CuttingBoard;
using Kitchen.Stages.Egg;
using Kitchen.Stages.Wok;

namespace Kitchen.DishRun;

/// <summary>
/// A stage of cooking as the kitchen knows it. `Place` puts it into its station, asleep, and answers the object that
/// carries the <see cref="CookingStageInterface"/>; `Cooks` says which dishes it has data for.
/// </summary>
public sealed record KitchenStage(
    string Id,
    string Station,
    Func<SceneObject, SceneObject> Place,
    Func<DishesType, bool>? Cooks = null
);

/// <summary>All stages that exist, a line for each. A dish is on offer as soon as all of its stages stand here and know it.</summary>
public static class KitchenStages
{
    public static readonly KitchenStage[] All =
    [
        new("cut", "cut", CuttingBoardMainController.Place, CuttingBoardSubController.Knows),
        new("egg", "egg", EggStirMainController.Place),
        new("wok", "wok", WokTemplate.Place, WokProcedures.Know),
    ];

    private static readonly GProcessDict dishes = GProcessDict.Release();

    public static bool CanCook(DishesType dish) =>
        dishes.Find(dish) is { } way
        && way.stepIdList.All(id => All.Any(stage => stage.Id == id && stage.Cooks?.Invoke(dish) != false));
}
