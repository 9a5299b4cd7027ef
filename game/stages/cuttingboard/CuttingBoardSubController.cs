using System.Xml.Linq;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// One visit to the cutting board: the places on it and the food that lies there. What can be done with the food are the
/// crafts beside it, each a class of its own.
/// </summary>
public sealed partial class CuttingBoardSubController : StageRun<CuttingBoardSubController>
{
    public const string resourcesParentDirPath = "Kitchen/CuttingBoardStage";

    // they need something of their own
    internal const string RoastDuck = "BeiJingKaoYa1";
    internal const string BoiledPork = "SuanNiBaiRou1";
    internal const string Sandwich = "SanMingZhi1";

    private const float Tumbling = 1.5f; // seconds until what has fallen lies still
    private const float EmptyBoard = 1; // seconds before the first food comes; meanwhile the steps are read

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

    private static readonly PerGame<List<string>> started = new(() => []);

    public required Collider cutboardCollider { get; init; }

    private float opened; // when the board came into view

    // ---- the board

    internal SceneObject Things => generalParent!;
    public required SceneObject ingredientComponentParent { get; init; } // the food that is being cut, and its pieces
    public required SceneObject ingredientCacher { get; init; } // parts for later
    public required SceneObject ingredientContainer { get; init; } // the bowl, with its walls
    public required SceneObject ingredientContainerPlate { get; init; } // holds what lies in it
    public required SceneObject ingredientGrabPoint { get; init; }
    public required SceneObject ingredientTipTransform { get; init; } // where a cut begins
    public required SceneObject ingredientEndTransform { get; init; } // where it ends
    public required SceneObject ingredientResultDishParent { get; init; }
    public required SceneObject ingredientResultCacheParent { get; init; } // the full bowls

    // ---- what lies on it

    internal SceneObject? currentIngredient { get; set; }
    internal MeshCutter? currentMeshCutter { get; set; }
    internal SceneObject? currentIngredientResultPlate { get; set; } // a finished model that takes the place of the child's pieces
    internal SceneObject? kaoYaPlate { get; set; } // of the roast duck
    internal int cutCount { get; set; } // pieces are numbered by it

    /// <summary>The procedures of this visit to the kitchen: a dish that comes back to the board has another one each time.</summary>
    public static List<string> dish => started.Value;

    internal string currentDishName { get; private set; } = "";
    internal CuttingBoardStageUIMainController Screen => (CuttingBoardStageUIMainController)uiController!;
    internal XElement Step =>
        ingredientData?.Element($"Step{currentStepIndex}")
        ?? throw new InvalidOperationException($"{currentDishName} has no step {currentStepIndex} here.");
    internal string? Prefab => ingredientData?.Element("Step0")?.Attribute("prefab")?.Value; // what the ingredient was made from

    protected override void Created()
    {
        base.Created();
        SwitchResultDishParent(false);
        ingredientResultCacheParent.IsOn = false;
        The<BoardBowl>().StandOutside();
    }

    private T The<T>()
        where T : Craft => Object.Get<T>()!;

    public override void StartStageProcedure(string dishName)
    {
        currentDishName = Begin(dishName);
        if (currentDishName == "")
            Log.Error("DishName cannot be null");
        base.StartStageProcedure(currentDishName);
        if (currentDishName == RoastDuck)
            LookAtTheDuck();
    }

    /// <summary>One more visit: "X", then "X1", "X2" and so on.</summary>
    internal static string Begin(string name)
    {
        foreach (string earlier in dish)
        {
            if (earlier != name || name == "")
                continue;
            name = char.IsAsciiDigit(name[^1]) ? $"{name[..^1]}{name[^1] - '0' + 1}" : name + "1";
        }
        dish.Add(name);
        return name;
    }

    private void LookAtTheDuck()
    {
        var origin = Object.Parent!.Parent!;
        Camera.Object.WorldAt = origin.ToWorld(duckCamera.At + CuttingBoardMainController.Height * Vector3.UnitY);
        Camera.Object.WorldTurn = origin.WorldTurn * duckCamera.Turn;
        origin.Parent?.Find("salt_decor")?.IsOn = false; // the duck would seem to hold it in its feet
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
        The<SwipeTrail>().Prepare();
        if (endEffect != null)
            endEffect.Pose = fanfarePlace;
        CleanUpResultIngreidnets();
        ingredientComponentParent.Pose = Pose.None;
        The<Landing>().CallNext(opened + EmptyBoard - Time.Now);
        yield return Wait.Seconds(opened + EmptyBoard - Time.Now);
    }

    internal void LetAllFall()
    {
        foreach (var piece in ingredientComponentParent.Children)
        {
            Tweens.Stop(piece, complete: true);
            LetFall(piece);
        }
    }

    /// <summary>Round skin reaches a little into the board: a small die would be thrown out, or pulled through.</summary>
    internal void LetFall(SceneObject piece)
    {
        if (piece.Get<Body>() is not { IsHeld: true } body)
            return;
        float ground = cutboardCollider.Bounds.High.Y;
        piece.WorldAt += Math.Max(ground - (piece.Around?.Low.Y ?? ground), 0) * Vector3.UnitY;
        body.IsHeld = false;
    }

    /// <summary>Waits until nothing moves any more, but not for a pea that rolls and rolls.</summary>
    internal Routine UntilAllRest(SceneObject parent)
    {
        for (float patience = Tumbling; patience > 0 && !AllRest(); patience -= Time.Delta)
            yield return null;

        bool AllRest()
        {
            foreach (var piece in parent.Children)
                if (piece.Get<Body>() is { IsHeld: false, IsResting: false })
                    return false;
            return true;
        }
    }

    internal void PlaceFanfare(Vector3 place) => endEffect.Alive()?.At = place;

    internal SceneObject? BringTool(XElement tool) => Bring(tool, Things);

    /// <summary>A thing as the step describes it.</summary>
    internal static SceneObject? Bring(XElement described, SceneObject parent)
    {
        if (Load(described.Text("prefab"), parent) is not { } thing)
            return null;
        thing.Pose = new(
            described.Vector("localPosition", thing.At),
            Engine.World.Turn(described.Vector("localRotation")),
            described.Vector("localScale")
        );
        return thing;
    }

    /// <summary>Null, and the name in the log, for what can't be made.</summary>
    internal static SceneObject? Load(string prefab, SceneObject parent)
    {
        try
        {
            var thing = Templates.Create($"{resourcesParentDirPath}/{prefab}", parent);
            if (thing == null)
                Log.Error($"The board doesn't know \"{prefab}\": food to cut needs a line in BoardFood.");
            return thing;
        }
        catch (Exception error)
        {
            Log.Error($"\"{prefab}\" can't be made: {error.Message}");
            Log.Escaped(error);
            return null;
        }
    }
}
