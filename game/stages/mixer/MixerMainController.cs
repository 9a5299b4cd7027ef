/*
 * Declares the mixer as a kitchen stage and ties it to its place in the station. `Stage` says
 * which dishes are cooked here and what to register, and Stand puts the controller with its two
 * cameras below origin_mixer. Template and Place tell the base class which sub-controller to use
 * and where.
 */
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>A glass jar that is filled, and whirls as long as a finger holds its big button.</summary>
public sealed class MixerMainController : StageMainController<MixerMainController, MixerCameraController>
{
    public static readonly KitchenStage Stage = new("mixer", "mixer", Stand)
    {
        Cooks = (dish, _) => StageProcedure.Knows(MixerSubControllerV2.Procedure, dish),
        Register = MixerTemplate.Register,
    };

    /// <summary>Of the sub-controller below `origin_mixer`.</summary>
    public static readonly Vector3 Corner = new(-0.055f, 0, 0.018f);

    protected override string Template => MixerTemplate.Path;
    protected override Vector3 Place => Corner;

    private static SceneObject Stand(SceneObject station)
    {
        // The nodes are looked up by name, so the station's model has to keep these names.
        var stage = station["origin_mixer"].Add("MixerStage");
        stage.Add(
            new MixerMainController
            {
                zoomOutCamera = station["camera_mixer"].Get<Camera>(),
                zoomInCamera = station["camera_mixer_close"].Get<Camera>(),
                hiddenObjects = [station["mixer"], station["mixer_plate"]],
            }
        );
        return stage;
    }
}

public sealed class MixerCameraController : StageCameraController<MixerCameraController>;
