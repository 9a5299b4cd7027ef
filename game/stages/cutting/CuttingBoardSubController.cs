using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// One visit to the cutting board. The steps of a procedure are operations of this class, a file for each kind; here is
/// what they share: the places on the board and the food that lies there.
/// </summary>
public sealed partial class CuttingBoardSubController : CookingStageBaseController
{
    public const string resourcesParentDirPath = "Kitchen/CuttingBoardStage";

    // they need something of their own
    private const string RoastDuck = "BeiJingKaoYa1";
    private const string Sandwich = "SanMingZhi1";

    private const float Tumbling = 1.5f; // seconds until what has fallen lies still
    private const float EmptyBoard = 1; // seconds before the first food comes; meanwhile the steps are read

    private static readonly Vector3 containerOutside = new(0.8f, -0.017f, 0.082f),
        containerInside = new(0.313f, -0.017f, 0.082f);
    private static readonly Pose duckCamera = new(
        new(0.673f, 1.078f, 0.67f),
        Engine.World.Turn(new(24.649f, -270.57f, 0)),
        Vector3.One
    );
    private static readonly Pose fanfarePlace = new(
        new(-0.017f, 0.068f, -0.026f),
        Engine.World.Turn(new(90, 270, 0)),
        new(0.5f, 0.7f, 0)
    );

    private static readonly PerGame<CuttingBoardSubController?> live = new();
    private static readonly PerGame<List<string>> started = new(() => []);

    public required Collider cutboardCollider { get; init; }

    // ---- the board

    private SceneObject ingredientComponentParent = null!; // the food that is being cut, and its pieces
    private SceneObject ingredientCacher = null!; // parts for later
    private SceneObject ingredientContainer = null!,
        ingredientContainerPlate = null!;
    private SceneObject ingredientGrabPoint = null!;
    private SceneObject ingredientTipTransform = null!,
        ingredientEndTransform = null!; // cuts go from one to the other
    private SceneObject ingredientResultDishParent = null!,
        ingredientResultCacheParent = null!;
    private ObjectSeperator objectSeperatorController = null!;

    // ---- what lies on it

    private string currentDishName = "";
    private float opened; // when the board came into view
    private SceneObject? currentIngredient;
    private MeshCutter? currentMeshCutter;

    public static CuttingBoardSubController? instance
    {
        get => live.Value.Alive();
        private set => live.Value = value;
    }

    /// <summary>The procedures of this visit to the kitchen: a dish that comes back to the board has another one each time.</summary>
    public static List<string> dish => started.Value;

    private CuttingBoardStageUIMainController Screen => (CuttingBoardStageUIMainController)uiController!;
    private XElement Step =>
        ingredientData?.Element($"Step{currentStepIndex}")
        ?? throw new InvalidOperationException($"{currentDishName} has no step {currentStepIndex} here.");
    private string? Prefab => ingredientData?.Element("Step0")?.Attribute("prefab")?.Value; // what the ingredient was made from

    protected override void Created()
    {
        instance?.Object.Destroy();
        instance = this;
        base.Created();
        ingredientComponentParent = generalParent!["IngredientComponentsParent"];
        ingredientCacher = generalParent["IngredientCacher"];
        ingredientContainer = generalParent["IngredientContainer"];
        ingredientContainerPlate = ingredientContainer["IngredientParent"];
        ingredientGrabPoint = generalParent["IngredientGrabPoint"];
        ingredientTipTransform = generalParent["IngredientTipPosition"];
        ingredientEndTransform = generalParent["IngredientEndPosition"];
        ingredientResultDishParent = generalParent["IngredientResultDishParent"];
        ingredientResultCacheParent = generalParent["IngredientResultCacheParent"];
        objectSeperatorController = Object.Get<ObjectSeperator>()!;
        SwitchResultDishParent(false);
        ingredientResultCacheParent.IsOn = false;
        if (ingredientContainer.Get<QPVMTweenPosition>() is { } slide)
            (slide.fromValue, slide.toValue) = (containerOutside, containerInside);
    }

    public override void StartStageProcedure(string dishName)
    {
        currentDishName = NextPass(dishName);
        dish.Add(currentDishName);
        if (currentDishName == "")
            Log.Error("DishName cannot be null");
        base.StartStageProcedure(currentDishName);
        if (currentDishName == RoastDuck)
            LookAtTheDuck();
    }

    /// <summary>"X", then "X1", "X2" and so on.</summary>
    private static string NextPass(string name)
    {
        foreach (string earlier in dish)
        {
            if (earlier != name || name == "")
                continue;
            name = char.IsAsciiDigit(name[^1]) ? $"{name[..^1]}{name[^1] - '0' + 1}" : name + "1";
        }
        return name;
    }

    private void LookAtTheDuck()
    {
        var origin = Object.Parent!.Parent!;
        Camera.Object.WorldAt = origin.ToWorld(duckCamera.At);
        Camera.Object.WorldTurn = origin.WorldTurn * duckCamera.Turn;
    }

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = CuttingBoardCameraController.instance;
        SwitchResultDishParent(false);
        opened = Time.Now;
    }

    protected override Routine OnProcedureStart()
    {
        for (var first = base.OnProcedureStart(); first.MoveNext(); )
            yield return first.Current;
        PrepareCuttingEffect();
        if (endEffect != null)
            endEffect.Pose = fanfarePlace;
        CleanUpResultIngreidnets();
        ingredientComponentParent.Pose = Pose.None;
        yield return Wait.Seconds(opened + EmptyBoard - Time.Now);
    }

    // ---- between the steps

    public void CuttingBoardReset() => currentIngredientResultPlate = null;

    public void SwitchResultDishParent(bool state) => ingredientResultDishParent.IsOn = state;

    public void CleanUpResultIngreidnets() => CommonFunctions.DestroyAllChildren(ingredientContainerPlate);

    public Routine WaitStep()
    {
        yield return Wait.Seconds(Step.Number("time"));
    }

    public Routine RotateStep()
    {
        yield return null;
        var angles = Step.Vector("localRotation");
        foreach (var piece in ingredientComponentParent.Children)
            piece.Angles = angles;
    }

    private Vector3 OnScreen(SceneObject mark) => Camera.ToScreen(mark.WorldAt);

    private static Vector3 MiddleOf(SceneObject piece) => piece.Get<Renderer>()?.Bounds.Middle ?? piece.WorldAt;

    private static void Free(SceneObject piece) => piece.Get<Body>()?.IsHeld = false;

    private static void Hold(SceneObject piece) => piece.Get<Body>()?.IsHeld = true;

    /// <summary>Or nearly: nobody waits for a pea that rolls and rolls.</summary>
    private Routine UntilAllRest(SceneObject parent)
    {
        for (float patience = Tumbling; patience > 0 && !AllRest(); patience -= Time.Delta)
            yield return null;

        bool AllRest()
        {
            foreach (var piece in parent.Children)
                if (piece.Get<Body>() is { IsResting: false })
                    return false;
            return true;
        }
    }
}
