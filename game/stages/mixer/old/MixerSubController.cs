using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>
/// The mixer as it was before `MixerSubControllerV2`, which the game uses: silent, and it follows the same procedures in its own
/// way. The power button tells it when it is pressed and released.
/// </summary>
public sealed partial class MixerSubController : StageSubController<MixerSubController>
{
    private static readonly Pose party = new(
        new(0.181f, 0.613f, 2.349f),
        World.Turn(new(0, -34, 0)),
        new(0.5f, 0.1f, 0.5f)
    );

    public required SceneObject powerButtonInputDetector { get; init; }
    public required MixerModelController modelController { get; init; }
    public required SceneObject ingredientParent { get; init; } // slides in beside the jar
    public required SceneObject containerParent { get; init; } // holds what is in the jar
    public required SceneObject resultParent { get; init; }
    public required Collider condimentDroppingCollider { get; init; }

    public SceneObject? ingredientPlate { get; private set; }
    public Particles? mixingEffect { get; private set; }
    public bool isDragging { get; private set; }
    public bool isMixingAnimationPlaying { get; private set; }
    public float targetMixingTime { get; private set; } = 5;
    public float accumulatedTargetMixingTime { get; private set; }

    protected override string ProcedureFile => MixerStores.Folder + "/MixerStageSetting";

    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "Wait" => WaitStep,
            "SetStirType" => SetMixerTypeStir,
            "SetCutType" => SetMixerTypeCut,
            "ResetAnimation" => ResetAnimation,
            "SwitchOverhead" => SwitchOverhead,
            "AddIngredient" => AddIngredientStep,
            "AddLiquidIngredient" => AddLiquidIngredientStep,
            "AddIngredientAnimation" => AddIngredientAnimationStep,
            "AddCondimentTween" => AddCondimentTweenStep,
            "AddPowderCondiment" => AddPowderCondimentStep,
            "EggShellModel" => EggShellModelStep,
            "MoveResultToIContainerParent" => MoveResultToContainerParentStep,
            "Animation" => AnimationStep,
            _ => null,
        };

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = MixerCameraController.instance;
        SwitchPowerButtonInputDetector(false);
        isMixingAnimationPlaying = false;
        CommonFunctions.DestroyAllChildren(containerParent);
        CommonFunctions.DestroyAllChildren(resultParent);
        modelController.Reset();
        AddIngredientReset();
        condimentDroppingCollider.IsOn = false;
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.Pose = party;
    }

    // ---- the power button

    public void OnPowerButtonPressDown()
    {
        isMixingAnimationPlaying = true;
        modelController.SetIsPressedDown(true);
        modelController.SetStartMixing();
    }

    public void OnPowerButtonPressUp()
    {
        isMixingAnimationPlaying = false;
        modelController.SetIsPressedDown(false);
    }

    public void SwitchPowerButtonInputDetector(bool state) => powerButtonInputDetector.IsOn = state;

    // ---- the holder beside the jar

    public void AddIngredientReset()
    {
        isDragging = false;
        CommonFunctions.DestroyAllChildren(ingredientParent);
        CommonFunctions.DestroyAllChildren(containerParent);
        AddCondimentReset();
        containerParent.Scale = Vector3.One;
    }

    public void AddCondimentReset() => ingredientParent.At = Slide.fromValue;

    private QPVMTweenPosition Slide => ingredientParent.Get<QPVMTweenPosition>()!;

    // ---- simple steps

    private Routine WaitStep()
    {
        yield return Wait.Seconds(Step.Number("time"));
    }

    private Routine SetMixerTypeStir()
    {
        modelController.SetStirMode();
        yield return null;
    }

    private Routine SetMixerTypeCut()
    {
        modelController.SetCutMode();
        yield return null;
    }

    private Routine ResetAnimation()
    {
        modelController.Reset();
        yield return null;
    }

    /// <summary>Today's procedures don't say which way: then it comes down.</summary>
    private Routine SwitchOverhead()
    {
        const float Way = 0.5f; // seconds
        bool rises = Step.Has("state") && Step.Flag("state");
        if (rises)
            modelController.Reset();
        modelController.SwitchModelOverhead(rises);
        yield return Wait.Seconds(Way);
    }
}
