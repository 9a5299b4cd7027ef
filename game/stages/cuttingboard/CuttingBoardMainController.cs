using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The cutting board's place in the kitchen. It hangs below `origin_cut`; all numbers of the stage count from there.</summary>
public sealed class CuttingBoardMainController
    : StageMainController<CuttingBoardMainController, CuttingBoardCameraController>
{
    internal const float Height = 0.068f; // of the stage's origin above the station's mark

    public static readonly KitchenStage Stage = new("cut", "cut", PutInto)
    {
        Cooks = CuttingBoardSubController.Knows,
        PassOver = dish => CuttingBoardSubController.Begin(CommonFunctions.DishTypeToString(dish)),
        Register = BoardTemplate.Register,
    };

    protected override string Template => $"{CuttingBoardSubController.resourcesParentDirPath}/SubController";
    protected override Vector3 Place => new(-0.664f, 0.598f, 1.643f);

    /// <summary>Into its station, still asleep.</summary>
    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station["origin_cut"].Add("CuttingBoardStage", new(0, Height, 0));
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
        base.Created();
        if (instance == this)
            Object.Angles = new(0, 90, 0);
    }

    /// <summary>The child has left the kitchen: the next dish begins with its first visit to the board.</summary>
    protected override void Destroyed()
    {
        if (instance == this)
            CuttingBoardSubController.dish.Clear();
    }
}

/// <summary>Holds the main camera above the board.</summary>
public sealed class CuttingBoardCameraController : StageCameraController<CuttingBoardCameraController>;
