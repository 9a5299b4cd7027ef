using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>
/// The pan on its stove: the child lights the fire, cooks the dish step by step and puts the fire out again. How the pan is
/// pushed and tossed stands in the other half.
/// </summary>
public sealed partial class StirFryController : Component, CookingStageInterface
{
    private const string View = "炒锅";
    private const float Farewell = 1.5f; // seconds, once the fire is out

    private static readonly PerGame<StirFryController?> live = new();

    public required SceneObject panrentObj { get; init; } // what is in the pan hangs below it
    public required Func<SceneObject> InitObj { get; init; } // and is made anew for each run
    public required List<SceneObject> thingsToHide { get; init; }
    public required Camera foodCam { get; init; } // draws what is carried over all else
    public required StirFryFireButton button { get; init; }
    public required SceneObject completeFx { get; init; }
    public required SceneObject sliderPosition { get; init; } // of the cooking bar
    public required SceneObject dishStartPoint { get; init; } // where dishes come to rest

    public SceneObject FoodParent { get; private set; } = null!;
    public StirFryFoodCooking foodCooking { get; private set; } = null!;
    public bool isFinalStage { get; set; }

    private StirFryDragFoodIndex foodIndex = null!;
    private SceneObject? currentObj;
    private Action? onComplete;

    public static StirFryController? instance => live.Value.Alive();

    protected override void Created() => live.Value = this;

    protected override void Destroyed()
    {
        if (live.Value == this)
            live.Value = null;
    }

    public void StartStage(DishesType type, int stepIndex, Action OnCompleteCallBack)
    {
        foreach (var thing in thingsToHide)
            thing.IsOn = false;
        foodCam.Object.IsOn = true;
        onComplete = OnCompleteCallBack;
        GKitchen.Look(View);
        button.IsOn = true;
        button.Flash(true);
        FillPan(type, stepIndex);
        Run(Cook());
    }

    public void CleanUp()
    {
        currentObj.Alive()?.Destroy();
        completeFx.IsOn = false;
        foreach (var thing in thingsToHide)
            thing.IsOn = true;
    }

    private void FillPan(DishesType type, int stepIndex)
    {
        currentObj = Templates.Create(InitObj);
        currentObj.MoveUnder(panrentObj);
        FoodParent = currentObj["foodParent"];
        foodIndex = currentObj.GetBelow<StirFryDragFoodIndex>()!;
        (foodIndex.type, foodIndex.stepIndex) = (type, stepIndex);
        foodIndex.SetFireButton(button);
        foodIndex.Prepare();
        foodCooking = currentObj.GetBelow<StirFryFoodCooking>()!;
        foodCooking.SetFireButton(button);
    }

    private Routine Cook()
    {
        while (!button.IsFireOn)
            yield return null;
        button.reOpenFireHint = true;
        foodIndex.StartSteps(() => Run(Finish()));
    }

    private Routine Finish()
    {
        GKitchen.FoodIsDone();
        foodCam.Object.IsOn = false;
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        completeFx.IsOn = true;
        button.reOpenFireHint = false;
        button.Flash(false);
        while (button.IsFireOn)
            yield return null;

        foreach (var confetti in completeFx.AllBelow<Particles>())
            confetti.Stop();
        completeFx.GetBelow<Celebration>()?.BringPobbi();
        button.IsOn = false;
        yield return Wait.Seconds(Farewell);
        Util.StageComplete(
            () =>
            {
                ProgressBar.Instance?.Hide();
                onComplete?.Invoke();
            },
            isFinalStage
        );
        shakeAnalyticsSessionIsOver = false;
    }
}
