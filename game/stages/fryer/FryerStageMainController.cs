using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Fryer;

/// <summary>A basket over hot oil: food is dropped in, lowered, and comes up golden.</summary>
public sealed class FryerStageMainController : StageMainController<FryerStageMainController, FryerStageCameraController>
{
    public static readonly KitchenStage Stage = new("fryer", "fryer", Place)
    {
        Cooks = (dish, _) => StageProcedure.Knows(FryerStageSubController.Procedure, dish),
        Register = FryerTemplate.Register,
    };

    protected override string Template => FryerTemplate.Path;

    private static new SceneObject Place(SceneObject station)
    {
        var stage = station["origin_fryer"].Add("FryerStage");
        stage.Add(
            new FryerStageMainController
            {
                zoomOutCamera = station["camera_fryer"].Get<Camera>(),
                zoomInCamera = station["camera_fryer_close"].Get<Camera>(),
                hiddenObjects = [station["fryer_basket"]],
            }
        );
        return stage;
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        Log.Info($"FryerStage: {isFinalStage}");
        base.StartStage(dish, stepIndex, onComplete);
    }
}

public sealed class FryerStageCameraController : StageCameraController<FryerStageCameraController>;
