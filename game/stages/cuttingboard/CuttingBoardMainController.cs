using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The cutting board's place in the kitchen. It hangs below `origin_cut`; all numbers of the stage count from there.</summary>
public sealed class CuttingBoardMainController : CookingStageMainControllerBase
{
    internal const float Height = 0.068f; // the numbers of the stage end so far below our board
    private static readonly Vector3 board = new(-0.664f, 0.598f, 1.643f);

    public static readonly KitchenStage Stage = new("cut", "cut", Place)
    {
        Cooks = CuttingBoardSubController.Knows,
        PassOver = dish => CuttingBoardSubController.Begin(CommonFunctions.DishTypeToString(dish)),
        Register = BoardTemplate.Register,
    };

    private static readonly PerGame<CuttingBoardMainController?> live = new();

    public static CuttingBoardMainController? instance
    {
        get => live.Value.Alive();
        private set => live.Value = value;
    }

    /// <summary>Into its station, still asleep.</summary>
    public static SceneObject Place(SceneObject station)
    {
        var stage = station["origin_cut"].Add(new SceneObject("CuttingBoardStage") { At = new(0, Height, 0) });
        stage.Add(
            new CuttingBoardMainController
            {
                zoomOutCamera = station["camera_cut"].Get<Camera>(),
                hiddenObjects = [station["knife"]],
            }
        );
        return stage;
    }

    protected override void Created()
    {
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.Angles = new(0, 90, 0);
    }

    protected override void Destroyed()
    {
        if (live.Value != this)
            return;
        instance = null;
        CuttingBoardSubController.dish.Clear();
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        var stage = Templates.Create($"{CuttingBoardSubController.resourcesParentDirPath}/SubController", Object)!;
        stage.At = board;

        var lens = Camera.Object.Add(
            new CuttingBoardCameraController { zoomOutCamera = zoomOutCamera, zoomInCamera = zoomInCamera }
        );
        lens.JumpToZoomOutCamera();
        subController = stage.Get<CuttingBoardSubController>();
        base.StartStage(dish, stepIndex, onComplete);
    }
}

/// <summary>Holds the main camera above the board.</summary>
public sealed class CuttingBoardCameraController : CookingStageCameraBaseController
{
    private static readonly PerGame<CuttingBoardCameraController?> live = new();

    public static CuttingBoardCameraController? instance
    {
        get => live.Value.Alive();
        private set => live.Value = value;
    }

    protected override void Created()
    {
        instance = this;
        base.Created();
    }
}
