using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A bowl or plate stands in the middle, and one thing after the other comes to be put into it.</summary>
public sealed class BowlFillingStageController : Component, CookingStageInterface
{
    // seconds
    private const float SpeaksAfter = 1;
    private const float BeginsAfter = 1.5f;
    private const float CelebrationTime = 2;

    public required SceneObject centerTransform { get; init; } // holds the bowl and each step's things
    public required BowlFillingData dataModel { get; init; }
    public required SceneObject draggingPlane { get; init; }
    public bool isFinalStage { get; set; }

    private BowlFillingDataDish? currentDish;
    private IBowl? bowl;
    private int currentStep;
    private SceneObject? stepObj;
    private IGeneralOperation? currentStepOperation;
    private Action? OnComplete;
    private DishesType type;
    private Dictionary<string, Vector3> tempDic = [];
    private Finale finale = null!;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        Log.Fixed("一开始");
        (type, OnComplete, currentStep) = (dish, onComplete, 0);
        if (dish == DishesType.yancongtan)
            BannerComponent.ShowBanner(false);
        tempDic = StepSizes.Create();
        Look();
        currentDish = Array.Find(dataModel.dishes, one => one.dishName == dish);
        bowl = currentDish == null ? null : Templates.Create(currentDish.bowlTemplate, centerTransform)?.Get<IBowl>();
        finale = new(Object);
        if (bowl != null)
        {
            Tweens.Call(BeginsAfter, NextStep, Object);
            return;
        }
        Log.Error($"\"{dish}\" has no bowl: {currentDish?.bowlTemplate ?? "nobody knows which"}.");
        Util.StageComplete(OnComplete, isFinalStage);
    }

    private void Look()
    {
        bool isSandwich = type == DishesType.SanMingZhi;
        if (isSandwich)
            Tweens.Call(SpeaksAfter, () => Sounds.Say(Lines.BuildASandwich), Object);
        Log.Info($" GKitchen.Instance={GKitchen.Instance}");
        GKitchen.Look(isSandwich ? GKitchen.DoughMatClose : GKitchen.DoughMat);
    }

    // ---- step by step

    /// <summary>A step that can't be done is left out.</summary>
    private void NextStep()
    {
        for (; currentStep < currentDish!.steps.Length; currentStep++)
            if (StartStep(currentDish.steps[currentStep]))
                return;
        Run(Complete());
    }

    private bool StartStep(string template)
    {
        if (stepObj != null && stepObj.Name != CutSanMingZhi.Dressing)
            stepObj.Destroy();
        stepObj = Templates.Create(template, centerTransform);
        if (stepObj == null || stepObj.Get<IGeneralOperation>() is not { } operation)
        {
            Log.Error($"\"{template}\" is missing or can't be started.");
            return false;
        }
        StepSizes.KeepClear(stepObj, tempDic, type);
        foreach (var part in stepObj.Components.ToArray())
        {
            (part as IBowlFiller)?.SetBowl(bowl!);
            (part as IPlaneDragging)?.SetDraggingPlane(draggingPlane);
        }
        currentStepOperation = operation;
        operation.StartOperation();
        return true;
    }

    protected override void Update()
    {
        if (currentStepOperation is FoodPlate { IsEmpty: true } && currentStep == currentDish!.steps.Length - 1)
            GKitchen.FoodIsDone();
        if (currentStepOperation is not { OperationCompleted: true })
            return;
        currentStepOperation = null;
        currentStep++;
        NextStep();
    }

    private Routine Complete()
    {
        GKitchen.FoodIsDone();
        stepObj.Alive()?.Destroy();
        bowl!.CompletePresentation();
        finale.ShowPobbi(centerTransform.WorldAt);
        yield return Wait.Seconds(CelebrationTime);
        Util.StageComplete(OnComplete, isFinalStage);
    }

    /// <summary>Also in the middle of a step.</summary>
    public void CleanUp()
    {
        StopRoutines();
        currentStepOperation = null;
        finale.CleanUp();
        foreach (var thing in centerTransform.Children)
            thing.Destroy();
    }
}
