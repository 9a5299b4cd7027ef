using Kitchen.Dishes;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Bake;
using Kitchen.Stages.Barbecue;
using Kitchen.Stages.Boiling;
using Kitchen.Stages.BowlFilling;
using Kitchen.Stages.Cookies;
using Kitchen.Stages.CuttingBoard;
using Kitchen.Stages.Egg;
using Kitchen.Stages.Fat;
using Kitchen.Stages.Freeze;
using Kitchen.Stages.Fryer;
using Kitchen.Stages.Mixer;
using Kitchen.Stages.Mould;
using Kitchen.Stages.Noodles;
using Kitchen.Stages.Pot;
using Kitchen.Stages.Pounding;
using Kitchen.Stages.Shape;
using Kitchen.Stages.Skewers;
using Kitchen.Stages.Stirring;
using Kitchen.Stages.Sushi;
using Kitchen.Stages.Wok;
using Kitchen.Stages.Wrap;

namespace Kitchen.DishRun;

/// <summary>All kinds of stage, a line for each.</summary>
public static class KitchenStages
{
    public static readonly KitchenStage[] All =
    [
        CuttingBoardMainController.Stage,
        EggStirMainController.Stage,
        StirFryControllerWrapper.Stage,
        StirStageMainController.Stage,
        BeatBeefMainController.Stage,
        DoughStageMainControllerV2.Stage,
        DoughStageMainController.Stage,
        BowlFillingTemplate.Stage,
        FryerStageMainController.Stage,
        ToothpickControl.Stage,
        BarbecueStageMainController.Stage,
        MixerMainController.Stage,
        CookieStage.Stage,
        PotStageMainController.Stage,
        SteakCookingStageController.Stage,
        BakeStageControl.Stage,
        FreezingStageController.Stage,
        NoodlePressingStageController.Stage,
        NoodlePressMainController.Stage,
        BoilingStageController.Stage,
        SuShiRollMainController.Stage,
        MoldFillingStageController.Stage,
    ];

    public static KitchenStage? Find(string id) => Array.Find(All, stage => stage.Id == id);

    /// <summary>A dish is on offer as soon as all of its stages stand here and know it.</summary>
    public static bool CanCook(DishesType name) =>
        AllDishes.Find(name) is { } dish && Enumerable.Range(0, dish.Stages.Length).All(place => CanCook(name, place));

    /// <summary>Only one of its stages, counted from 0.</summary>
    public static bool CanCook(DishesType name, int place)
    {
        var stages = AllDishes.Find(name)!.Stages;
        int visit = stages[..place].Count(before => before.Id == stages[place].Id);
        return Find(stages[place].Id) is { } stage && stage.Cooks?.Invoke(name, visit) != false;
    }
}
