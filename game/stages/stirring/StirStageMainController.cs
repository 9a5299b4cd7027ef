using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>The station where food is put into a bowl and stirred.</summary>
public sealed class StirStageMainController : StageMainController<StirStageMainController, StirStageCameraController>
{
    private const string SubController = StirStageSubMainController.resourcesDirPath + "/SubController";

    public static readonly KitchenStage Stage = new("stir", "egg", PutInto)
    {
        Cooks = (dish, _) => StageProcedure.Knows(StirStageSubMainController.File, dish),
        Register = () =>
        {
            StageProcedure.Register(StirStageSubMainController.File);
            Templates.Add(SubController, StirTemplate.Create);
            StirFoods.Register();
        },
    };

    protected override string Template => SubController;
    protected override Vector3 Place => new(-0.03f, 0, -0.15f);

    /// <summary>Numbers count from the station's mark. What the egg needs there makes room.</summary>
    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station["origin_egg"].Add("stir stage");
        stage.Add(
            new StirStageMainController
            {
                zoomOutCamera = station["camera_stir"].Get<Camera>(),
                zoomInCamera = station["camera_stir_close"].Get<Camera>(),
                hiddenObjects = [station["egg_bowl"], station["whisk"], station["egg_cup"]],
            }
        );
        return stage;
    }
}

/// <summary>On the main camera during a run.</summary>
public sealed class StirStageCameraController : StageCameraController<StirStageCameraController>;
