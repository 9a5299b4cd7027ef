using System.Xml.Linq;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>
/// One visit to the mixer. Food, bottles and bags come on a plate and go into the jar; what lies there is a direct child of the
/// jar's content, and its resting movements go on while the mixer runs.
/// </summary>
public sealed partial class MixerSubControllerV2 : StageSubController<MixerSubControllerV2>
{
    public const string Procedure = resourcesParentDirPath + "/MixerStageSetting";

    private const string resourcesParentDirPath = MixerStores.Folder;

    private static readonly Pose party = new(
        new(0.215f, 0.531f, 2.383f),
        World.Turn(new(-90, 0, 0)),
        new(1, 1, 0.395f)
    );

    public SceneObject? containerAlias { get; init; }
    public required Collider ingredientDroppingCollider { get; init; } // its object holds what is in the jar
    public required Collider condimentDroppingCollider { get; init; }
    public required SceneObject ingredientDroppingPosition { get; init; }
    public required SceneObject ingredientPlateTransform { get; init; }
    public required SceneObject resultParentTransform { get; init; }
    public required MixerModelControllerV2 mixerModelController { get; init; }

    public float targetMixingTime { get; private set; }
    public float accumulatedMixingTime { get; private set; }

    private SceneObject Jar => ingredientDroppingCollider.Object;

    protected override string ProcedureFile => Procedure;

    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "Wait" => WaitStep,
            "MoveResultToIContainerParent" => MoveResultToContainerParentStep,
            "Animation" => AnimationStep,
            "SetStirType" => SetToStirTypeStep,
            "AddIngredient" => AddIngredientStep,
            "SetCutType" => SetToCutTypeStep,
            "SwitchOverhead" => SwitchOverheadStep,
            "AddCondimentTween" => AddCondimentTweenStep,
            "EggShellModel" => EggShellModelStep,
            "AddIngredientAnimation" => AddIngredientAnimationStep,
            "AddPowderCondiment" => AddPowderCondimentStep,
            "ResetAnimation" or "AddLiquidIngredient" => NothingStep,
            _ => null,
        };

    protected override void ResetStage()
    {
        base.ResetStage();
        ingredientDroppingCollider.IsOn = condimentDroppingCollider.IsOn = false;
        mainCameraController = MixerCameraController.instance;
    }

    /// <summary>All that the dish needs is read now, while nobody sees it.</summary>
    protected override Routine LoadStageStepList()
    {
        yield return Run(base.LoadStageStepList());
        foreach (var node in dishProcedureData?.Descendants() ?? [])
            if (node.Has("prefab"))
                MixerStores.Make(node)?.DestroyNow();
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.Pose = party;
    }

    // ---- what the steps share

    /// <summary>The movements that a node describes. They add up with those that are there.</summary>
    public static void LoadQPVMTweeners(SceneObject trans, XElement node, bool autoPlay) =>
        CommonFunctions.AddBasicQPVMTweeners(trans, node, autoPlay);

    public void AddIngredientReset() => ParkPlate();

    public void AddCondimentReset() => ParkPlate();

    /// <summary>Out of the picture, without what the last step may have left on it.</summary>
    private void ParkPlate()
    {
        var plate = ingredientPlateTransform.Children[0];
        var from = plate.WorldAt;
        ingredientPlateTransform.At = ingredientPlateTransform.Get<QPVMTweenPosition>()!.fromValue;
        plate.FlyFrom(from); // an empty one is seen fetching what comes next
        for (int i = ingredientPlateTransform.Children.Count - 1; i > 0; i--) // the first is the plate itself
            ingredientPlateTransform.Children[i].DestroyNow();
    }

    /// <summary>A hand that shows what to do until somebody destroys it.</summary>
    private SceneObject Ask(SceneObject hand, string voice, bool speaks = true) =>
        generalParent!.Add(Prompt.Create(hand, voice, speaks && voice != ""));

    private Vector3 Opening => condimentDroppingCollider.Object.WorldAt;

    private static string Voice(XElement step) => step.Has("sound") ? step.Text("sound") : "";
}
