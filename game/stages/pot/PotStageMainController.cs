/*
 * Ties the pot stage to its station: Stage registers the templates and accepts the dishes that the
 * pot's procedure knows, and Place puts the controller there with its two cameras. Template leads
 * to PotTemplate.Create.
 */
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Pot;

/// <summary>A pot of water: food goes in, is stirred and boils under a rattling lid.</summary>
public sealed class PotStageMainController : StageMainController<PotStageMainController, PotCameraController>
{
    public static readonly KitchenStage Stage = new("pot", "pot", Place)
    {
        Cooks = (dish, _) => StageProcedure.Knows(PotStageSubController.Procedure, dish),
        Register = PotTemplate.Register,
    };

    protected override string Template => PotTemplate.Path;

    /// <summary>
    /// The station's pot, flames and tap group are named as hidden because PotTemplate sets up its
    /// own from the same model.
    /// </summary>
    private static new SceneObject Place(SceneObject station)
    {
        var stage = station.Add("PotStage");
        stage.Add(
            new PotStageMainController
            {
                zoomOutCamera = station["camera_pot"].Get<Camera>(),
                zoomInCamera = station["camera_pot_close"].Get<Camera>(),
                hiddenObjects = [station["pot"], station["pot_flames"], station["for_pot_too"]],
            }
        );
        return stage;
    }
}

public sealed class PotCameraController : StageCameraController<PotCameraController>;
