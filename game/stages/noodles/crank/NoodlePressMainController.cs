using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Noodles;

/// <summary>The press that works as long as somebody keeps cranking.</summary>
public sealed class NoodlePressMainController
    : StageMainController<NoodlePressMainController, NoodlePressCameraController>
{
    public static readonly KitchenStage Stage = new("press", "noodles", Place)
    {
        Register = () => Templates.Add(PressTemplate.Path, PressTemplate.Create),
    };

    // in the end only the noodles count
    private const float Closer = 1.7f;
    private static readonly Vector3 toThePlate = new(0, 0, 0.31f);

    protected override string Template => PressTemplate.Path;

    /// <summary>Each run brings its own moving parts: those of the station make room.</summary>
    private static new SceneObject Place(SceneObject station)
    {
        var stage = station["origin_noodles"].Add("NoodlePressStage");
        var view = station["camera_noodles"].Get<Camera>()!;
        stage.Add(
            new NoodlePressMainController
            {
                zoomOutCamera = view,
                zoomInCamera = CameraUtil.Nearer(view, station, Closer, toThePlate),
                hiddenObjects = [.. PressTemplate.Moving.Select(part => station[part])],
            }
        );
        return stage;
    }
}

public sealed class NoodlePressCameraController : StageCameraController<NoodlePressCameraController>;

public sealed class NoodlePressStageUIMainController : StageScreenController<NoodlePressStageUIMainController>;
