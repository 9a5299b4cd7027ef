using Kitchen.Foundation.Sound;

namespace Kitchen.Foundation.Stage;

/// <summary>
/// One run of a stage: the steps one after the other, each a routine, then the fanfare. A stage says what its steps are in
/// `LoadStageStepList`; what the child plays with lies below "GeneralParent".
/// </summary>
public abstract class CookingStageBaseController : Component
{
    public delegate Routine StageStepDelegate();

    public const string EndEffect = "Kitchen/EndEffect";

    public Func<SceneObject>? uiTemplate { get; set; }
    public Func<SceneObject>? endEffectTemplate { get; set; } = () => Templates.Create(EndEffect)!;
    public float endEffectDisplayTime { get; set; } = 1.5f;

    public DishesType dishType { get; private set; }
    public int stepIndex { get; private set; } // the stage's place in the dish
    public bool isFinalStage { get; private set; }
    public int currentStepIndex { get; protected set; }

    protected SceneObject? generalParent { get; private set; }
    protected CookingStageCameraBaseController? mainCameraController { get; set; }
    protected CookingStageBaseUIMainController? uiController { get; private set; }
    protected SceneObject? endEffect { get; private set; }

    /// <summary>One entry for each step of the procedure; null where a step needs no routine.</summary>
    protected List<StageStepDelegate?> stageStepList { get; set; } = [];

    private Running? stageProcedureIEnumerator,
        stepProcedureIEnumerator;
    private Action? onCompleteCallBack,
        onStageStartsAction,
        onStageEndsAction;

    protected override void Created() => generalParent = Object.Find("GeneralParent");

    public void StartStageInSubController(
        DishesType dish,
        Action onComplete,
        Action? onStarts,
        Action? onEnds,
        int stepIndex,
        bool isFinalStage
    )
    {
        (this.isFinalStage, onCompleteCallBack, onStageStartsAction, onStageEndsAction) = (
            isFinalStage,
            onComplete,
            onStarts,
            onEnds
        );
        (dishType, this.stepIndex) = (dish, stepIndex);
        StartStageProcedure(CommonFunctions.DishTypeToString(dish));
    }

    /// <summary>From the beginning, also if it runs already.</summary>
    public virtual void StartStageProcedure(string dishName)
    {
        stageProcedureIEnumerator?.Stop();
        stepProcedureIEnumerator?.Stop();
        stageProcedureIEnumerator = Run(StageProcedure());
    }

    private Routine StageProcedure()
    {
        Log.Info($"*******************************************Starting new stage: {GetType().Name}");
        ResetStage();
        SwitchGeneralParent(true);
        SwitchMainCamera(true);
        yield return StartStepProcedure(LoadStageStepList);
        yield return StartStepProcedure(OnProcedureStart);
        foreach (var step in stageStepList)
        {
            yield return StartStepProcedure(step);
            uiController.Alive()?.SwitchAllUICollection(false);
            currentStepIndex++;
        }
        GKitchen.FoodIsDone();
        yield return StartStepProcedure(DisplayEndEffect);
        yield return StartStepProcedure(OnProcedureEnd);
        OnCleanUp();
    }

    /// <summary>Answers what to wait for: nothing, a frame, where there is no step.</summary>
    public Running? StartStepProcedure(StageStepDelegate? step)
    {
        stepProcedureIEnumerator?.Stop();
        return step == null ? null : stepProcedureIEnumerator = Run(step());
    }

    // ---- what each stage does in its own way

    protected virtual void ResetStage() => currentStepIndex = 0;

    protected virtual Routine LoadStageStepList()
    {
        yield break;
    }

    protected virtual Routine OnProcedureStart()
    {
        Log.Info($"{GetType().Name}OnProcedureStart is called");
        onStageStartsAction?.Invoke();
        if (uiTemplate != null)
        {
            uiController.Alive()?.Object.Destroy();
            uiController = Templates.Create(uiTemplate).Get<CookingStageBaseUIMainController>();
            if (uiController == null)
                Log.Error("UIController was not instantiated successfully");
        }
        if (endEffectTemplate != null)
        {
            endEffect.Alive()?.Destroy();
            endEffect = Templates.Create(endEffectTemplate, generalParent);
        }
        SwitchEndEffect(false);
        yield return null;
    }

    protected virtual Routine DisplayEndEffect()
    {
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        SwitchEndEffect(true);
        yield return Wait.Seconds(endEffectDisplayTime);
    }

    protected virtual Routine OnProcedureEnd()
    {
        mainCameraController.Alive()?.Destroy();
        yield return null;
    }

    protected virtual void SwitchEndEffect(bool state) => endEffect.Alive()?.IsOn = state;

    // ---- coming and going

    /// <summary>Tells whoever waits for the stage that they can go on, once.</summary>
    public void OnCleanUp()
    {
        var complete = onCompleteCallBack;
        onCompleteCallBack = null;
        complete?.Invoke();
    }

    public void SwitchGeneralParent(bool state) => generalParent.Alive()?.IsOn = state;

    public void SwitchMainCamera(bool state)
    {
        if (mainCameraController == null)
            Log.Error("mainCameraController is null");
        else
            mainCameraController.SwitchCamera(state);
    }

    /// <summary>Also in the middle of a run.</summary>
    public virtual void DestroyAll()
    {
        onStageEndsAction?.Invoke();
        uiController.Alive()?.DestroyUIController();
        mainCameraController.Alive()?.DestroyController();
        SwitchGeneralParent(false);
        Object.Destroy();
    }
}
