using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Sushi;

/// <summary>Rice on seaweed, something in the middle, rolled in a mat and cut into slices.</summary>
public sealed class SuShiRollMainController : StageMainController<SuShiRollMainController, SuShiRollCameraController>
{
    public static readonly KitchenStage Stage = new("sushi", "sushi", Place)
    {
        Cooks = (dish, _) => StageProcedure.Knows(SuShiRollSubController.Procedure, dish),
        Register = SushiTemplate.Register,
    };

    private static readonly Vector3 facing = new(0, 90, 0);

    protected override string Template => SushiTemplate.Path;

    private static new SceneObject Place(SceneObject station)
    {
        var stage = station["origin_sushi"].Add("SuShiRollStage");
        stage.Add(
            new SuShiRollMainController
            {
                zoomOutCamera = station["camera_sushi"].Get<Camera>(),
                zoomInCamera = station["camera_sushi_close"].Get<Camera>(),
                hiddenObjects = [station["sushi_mat"], station["sushi_cords"]],
            }
        );
        return stage;
    }

    protected override void Created()
    {
        base.Created();
        Object.WorldAngles = facing;
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        Log.Info("SuShiRoll main controller.start stage is called");
        base.StartStage(dish, stepIndex, onComplete);
    }
}

public sealed class SuShiRollCameraController : StageCameraController<SuShiRollCameraController>;
