using Kitchen.Dishes;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.CuttingBoard;
using Kitchen.Stages.Egg;
using Kitchen.Stages.Wok;

namespace Kitchen.DishRun;

/// <summary>All kinds of stage, a line for each.</summary>
public static class KitchenStages
{
    public static readonly KitchenStage[] All =
    [
        CuttingBoardMainController.Stage,
        EggStirMainController.Stage,
        StirFryControllerWrapper.Stage,
    ];

    public static KitchenStage? Find(string id) => Array.Find(All, stage => stage.Id == id);

    /// <summary>A dish is on offer as soon as all of its stages stand here and know it.</summary>
    public static bool CanCook(DishesType name) =>
        Array.Find(AllDishes.InTheBook, dish => dish.Name == name) is { } dish
        && dish.Stages.GroupBy(visit => visit.Id)
            .All(visits =>
                Find(visits.Key) is { } stage
                && Enumerable.Range(0, visits.Count()).All(visit => stage.Cooks?.Invoke(name, visit) != false)
            );
}
