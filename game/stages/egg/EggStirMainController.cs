using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Egg;

/// <summary>The station where eggs are cracked and whisked.</summary>
public sealed class EggStirMainController : StageMainController<EggStirMainController, EggStirCameraController>
{
    private const string Path = "Kitchen/EggStirStage/SubController";

    public static readonly KitchenStage Stage = new("egg", "egg", PutInto)
    {
        Register = () => Templates.Add(Path, EggStirTemplate.Create),
    };

    protected override string Template => Path;

    /// <summary>The station's own bowl and whisk make room for those that the child plays with.</summary>
    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station.Add("egg stage");
        stage.Add(
            new EggStirMainController
            {
                zoomOutCamera = station["camera_egg"].Get<Camera>(),
                zoomInCamera = station["camera_egg_close"].Get<Camera>(),
                hiddenObjects = [station["egg_bowl"], station["whisk"], station["egg_cup"]],
            }
        );
        return stage;
    }
}

/// <summary>On the main camera while eggs are whisked.</summary>
public sealed class EggStirCameraController : StageCameraController<EggStirCameraController>;
