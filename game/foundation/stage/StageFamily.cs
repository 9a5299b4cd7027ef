using System.Xml.Linq;

namespace Kitchen.Foundation.Stage;

// What the stages with a procedure file have in common. Each kind has one main controller in the kitchen; for each run it makes
// a sub-controller, a screen and a view. `instance` is the newest of its kind.

/// <summary>Stays in the kitchen. Of two the first one counts.</summary>
public abstract class StageMainController<TSelf, TView> : CookingStageMainControllerBase
    where TSelf : StageMainController<TSelf, TView>
    where TView : StageCameraController<TView>, new()
{
    private static readonly PerGame<TSelf?> registered = new();

    public static TSelf? instance => registered.Value.Alive();

    /// <summary>The template of the sub-controller, and where it stands below this.</summary>
    protected abstract string Template { get; }
    protected virtual Vector3 Place => default;

    protected override void Created()
    {
        if (instance != null)
            Object.Destroy();
        else
            registered.Value = (TSelf)this;
    }

    /// <summary>Without its template the child goes on with the next stage.</summary>
    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        zoomOutCamera.Alive()?.IsOn = false;
        zoomInCamera.Alive()?.IsOn = false;
        if (Templates.Create(Template, Object)?.Get<CookingStageBaseController>() is not { } sub)
        {
            Log.Error($"\"{Template}\" is missing.");
            Util.StageComplete(onComplete, isFinalStage);
            return;
        }
        subController = sub;
        sub.Object.At = Place;
        Prepare(sub);
        Camera
            .Object.Add(new TView { zoomOutCamera = zoomOutCamera, zoomInCamera = zoomInCamera })
            .JumpToZoomOutCamera();
        base.StartStage(dish, stepIndex, onComplete);
    }

    /// <summary>What the run needs before it begins.</summary>
    protected virtual void Prepare(CookingStageBaseController sub) { }
}

/// <summary>On the main camera during a run.</summary>
public abstract class StageCameraController<TSelf> : CookingStageCameraBaseController
    where TSelf : StageCameraController<TSelf>
{
    private static readonly PerGame<TSelf?> registered = new();

    public static TSelf? instance => registered.Value.Alive();

    protected override void Created()
    {
        instance?.Destroy();
        registered.Value = (TSelf)this;
        base.Created();
    }
}

/// <summary>The interface of a run.</summary>
public abstract class StageScreenController<TSelf> : CookingStageBaseUIMainController
    where TSelf : StageScreenController<TSelf>
{
    private static readonly PerGame<TSelf?> registered = new();

    public static TSelf? instance => registered.Value.Alive();

    protected override void Created()
    {
        instance?.Object.Destroy();
        registered.Value = (TSelf)this;
        base.Created();
    }
}

/// <summary>One run of a stage.</summary>
public abstract class StageRun<TSelf> : CookingStageBaseController
    where TSelf : StageRun<TSelf>
{
    private static readonly PerGame<TSelf?> registered = new();

    public static TSelf? instance => registered.Value.Alive();

    protected override void Created()
    {
        instance?.Object.Destroy();
        registered.Value = (TSelf)this;
        base.Created();
    }
}

/// <summary>One run of a stage whose steps stand in a <see cref="StageProcedure"/>.</summary>
public abstract class StageSubController<TSelf> : StageRun<TSelf>
    where TSelf : StageSubController<TSelf>
{
    protected string currentDishName { get; private set; } = "";
    protected XElement? dishProcedureData { get; private set; }

    /// <summary>What the procedure says of the running step.</summary>
    protected XElement Step => dishProcedureData!.Element($"Step{currentStepIndex}")!;

    protected abstract string ProcedureFile { get; }

    /// <summary>Does a step of this type; null if there is no such type.</summary>
    protected abstract StageStepDelegate? StepFor(string type);

    // what the log says of a procedure file with a mistake
    protected virtual string MissingDish =>
        $"Error while loading dish procedure data: {ProcedureFile} has no \"{currentDishName}\"";

    protected virtual string UnknownStep(int number, string type) => $"Invalid step: {type}";

    public override void StartStageProcedure(string dishName)
    {
        currentDishName = dishName;
        if (string.IsNullOrEmpty(dishName))
            Log.Error("DishName cannot be null");
        base.StartStageProcedure(dishName); // without steps it ends soon, and the child goes on
    }

    /// <summary>A step that nobody can do keeps its place, or the others would read their neighbours' elements.</summary>
    protected override Routine LoadStageStepList()
    {
        stageStepList = [];
        dishProcedureData = StageProcedure.Of(ProcedureFile, currentDishName);
        if (dishProcedureData == null)
            Log.Error(MissingDish);
        for (int i = 0; dishProcedureData?.Element($"Step{i}") is { } step; i++)
        {
            string type = step.Attribute("type")?.Value ?? "";
            var routine = StepFor(type);
            if (routine == null)
                Log.Error(UnknownStep(i, type));
            stageStepList.Add(routine);
            yield return null;
        }
    }
}
