using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>
/// Leads through a dish at the wok: one step after the other comes when the fire has burnt long enough. While the child is
/// busy with a step, the cooking clock waits.
/// </summary>
public sealed class StirFryDragFoodIndex : Component, IstirFryInterface
{
    private const float LastSizzle = 2; // seconds after the last step

    public required StirFryTimeControl timer { get; init; }
    public required StirFryProcedureConfig config { get; init; }
    public required SceneObject foodParent { get; init; } // pieces in the pan are its children
    public required SceneObject foodCollider { get; init; } // a finger over it is over the pan

    public DishesType type { get; set; }
    public int stepIndex { get; set; }
    public int index { get; private set; } // of the step that comes next
    public float nextStepTime { get; private set; }

    private readonly List<SceneObject> made = [];
    private StirFryProcedureStep[] steps = [];
    private StirFryController stirFryController = null!;
    private StirFryFireButton? button;
    private Action? complete;

    protected override void Destroyed()
    {
        if (button != null)
            button.FireStateChanged -= OnFireStateChanged;
        foreach (var step in made)
            step.Alive()?.Destroy(); // whatever still stands around
    }

    public void SetFireButton(StirFryFireButton btn)
    {
        if (button != null)
            button.FireStateChanged -= OnFireStateChanged;
        button = btn;
        button.FireStateChanged += OnFireStateChanged;
    }

    public void StartSteps(Action OnComplete)
    {
        timer.StartTimer();
        complete = OnComplete;
        Init();
    }

    public void Init()
    {
        stirFryController = Scene.First<StirFryController>()!;
        if (Procedure is not { } procedure)
        {
            Log.Error($"food procedure not found, name: {type}");
            return;
        }
        steps = procedure.steps;
        timer.targetTime = steps.Sum(step => step.time) + LastSizzle;
        ProgressBar.Instance?.SetSlider(stirFryController.sliderPosition.WorldAt, 0, 1);
        InitFood();
    }

    /// <summary>The one for this visit to the wok, else the dish's first.</summary>
    private StirFryProcedureData? Procedure =>
        Array.Find(config.dataList, one => one.dishName == type && one.stepIndex == stepIndex)
        ?? config.GetProcedure(type);

    /// <summary>While nobody sees anything yet: reads and cuts all that the steps will show. What it builds for that is thrown away.</summary>
    public void Prepare()
    {
        var cuts = CutAhead.For(Object);
        foreach (var step in Procedure?.steps ?? [])
            cuts.Prepare(step.prefab());
    }

    /// <summary>The clock goes on, and what is new in the pan begins to cook.</summary>
    private void InitFood()
    {
        timer.Resume();
        stirFryController.foodCooking.ReStartFoodCooking();
        if (index >= steps.Length)
            Log.Info($"{steps.Length}食物总量");
        else
            nextStepTime += steps[index].time;
    }

    protected override void Update()
    {
        if (complete == null)
            return;
        if (timer.targetTime > 0)
            ProgressBar.Instance?.SetSlider(timer.currentTime / timer.targetTime);
        if (!timer.isRunning)
            return;
        if (index < steps.Length)
        {
            if (timer.currentTime >= nextStepTime)
                BeginStep(steps[index].prefab);
        }
        else if (timer.currentTime >= timer.targetTime)
        {
            timer.StopTimer();
            complete();
        }
    }

    private void BeginStep(Func<SceneObject> prefab)
    {
        var thing = Templates.Create(prefab);
        made.Add(thing);
        timer.Pause();
        index++;
        if (thing.Get<IstirFryInterface>() is not { } step)
        {
            Log.Error($"{thing.Name} is no step for the wok.");
            InitFood();
            return;
        }
        if (step is IParentToPan)
            thing.MoveUnder(Object);
        step.StartSteps(InitFood);
    }

    public bool IsBelow(SceneObject thing) => thing.HangsOver(foodCollider.Get<Collider>()!);

    private void OnFireStateChanged(object? sender, EventArgs args) => timer.isFireOn = button!.IsFireOn;
}
