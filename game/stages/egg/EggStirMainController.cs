using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Egg;

/// <summary>The station where eggs are cracked and whisked.</summary>
public sealed class EggStirMainController : CookingStageMainControllerBase
{
    private const string Template = "Kitchen/EggStirStage/SubController";

    public static readonly KitchenStage Stage = new("egg", "egg", Place)
    {
        Register = () => Templates.Add(Template, EggStirTemplate.Create),
    };

    private static readonly PerGame<EggStirMainController?> registered = new();

    public static EggStirMainController? instance => registered.Value.Alive();

    /// <summary>Puts the stage into its station. The station's own bowl and whisk make room for those that the child plays with.</summary>
    public static SceneObject Place(SceneObject station)
    {
        var stage = station.Add(new SceneObject("egg stage"));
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

    protected override void Created()
    {
        if (instance != null)
        {
            Destroy();
            return;
        }
        registered.Value = this;
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        subController = Templates.Create(Template, Object)!.Get<EggStirSubController>();
        var view = Camera.Object.Add(
            new EggStirCameraController { zoomOutCamera = zoomOutCamera, zoomInCamera = zoomInCamera }
        );
        view.JumpToZoomOutCamera();
        base.StartStage(dish, stepIndex, onComplete);
    }
}

/// <summary>On the main camera while eggs are whisked.</summary>
public sealed class EggStirCameraController : CookingStageCameraBaseController
{
    private static readonly PerGame<EggStirCameraController?> registered = new();

    public static EggStirCameraController? instance => registered.Value.Alive();

    protected override void Created()
    {
        instance?.Destroy();
        registered.Value = this;
        base.Created();
    }
}
