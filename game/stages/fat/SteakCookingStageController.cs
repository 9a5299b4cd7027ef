using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Fat;

/// <summary>What a dish does in the pan before anything is fried, step by step.</summary>
public sealed class SteakCookingProcedureData
{
    public required SteakCookingDish[] dishes { get; init; }
}

public sealed class SteakCookingDish
{
    public required DishesType dishName { get; init; }
    public required Func<SceneObject>[] steps { get; init; }
}

/// <summary>Gets the pan ready: it stands where the wok does, and leaves it what has melted.</summary>
public sealed class SteakCookingStageController : Component, CookingStageInterface
{
    public static readonly KitchenStage Stage = new("fat", "wok", FatTemplate.Place)
    {
        Cooks = (dish, _) => FatTemplate.Data.dishes.Any(one => one.dishName == dish),
    };

    private const string View = "炒锅";
    private const float Admire = 1; // seconds after each step

    public required SteakCookingProcedureData config { get; init; }
    public required SceneObject foodParent { get; init; } // the middle of the pan
    public required SceneObject[] Hidden { get; init; } // lies in the pan otherwise
    public required SceneObject Knob { get; init; } // of the stove, which burns from the beginning
    public required Quaternion Lit { get; init; }
    public bool isFinalStage { get; set; }

    private Quaternion off;
    private StirFryControllerWrapper? stirFry; // the wok itself, if it stands there already
    private SteakCookingDish? currentDish;
    private int currentIndex;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        stirFry = Scene.First<StirFryControllerWrapper>(withInactive: true);
        stirFry.Alive()?.Object.IsOn = false;
        Show(false);
        (off, Knob.Turn) = (Knob.Turn, Lit);
        currentIndex = 0;
        currentDish = Array.Find(config.dishes, one => one.dishName == dish);
        if (currentDish == null)
        {
            onComplete();
            return;
        }
        GKitchen.Look(View);
        Run(Cook(onComplete));
    }

    /// <summary>The wok is back, with the fat in it.</summary>
    public void CleanUp()
    {
        Show(true);
        Knob.Turn = off;
        stirFry.Alive()?.Object.IsOn = true;
        var pan = stirFry.Alive()?.sfc.Object["wok"] ?? Object.Parent!["wok"];
        foreach (var layer in foodParent.Children.ToArray())
            layer.MoveUnder(pan);
        Object.IsOn = false;
    }

    private void Show(bool state)
    {
        foreach (var thing in Hidden)
            thing.IsOn = state;
    }

    private Routine Cook(Action onComplete)
    {
        for (; currentIndex < currentDish!.steps.Length; currentIndex++)
        {
            var thing = Templates.Create(currentDish.steps[currentIndex]);
            var step = thing.Get<ICommonStep>()!;
            step.StartStep(this);
            while (!step.StepCompleted)
                yield return null;
            yield return Wait.Seconds(Admire);
            thing.Destroy();
        }
        yield return null;
        Util.StageComplete(onComplete, isFinalStage);
    }
}

/// <summary>A step of this stage.</summary>
public abstract class SteakCookingStep : Component, ICommonStep
{
    public bool StepCompleted { get; protected set; }
    protected SteakCookingStageController? ctrl { get; private set; }
    protected bool stepStarted { get; private set; }

    public virtual void StartStep(object controller) =>
        (stepStarted, ctrl) = (true, controller as SteakCookingStageController);
}
