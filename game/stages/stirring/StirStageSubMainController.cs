/*
 * Leads the bowl station through the steps that the procedure data lists for a dish. The base
 * class loads them, and StepFor finds the method for each type. Around that, ResetStage puts the
 * tray and the colliders back to their start, LoadStageStepList builds the models once in advance,
 * and OnProcedureStart moves the end effect to the bowl. The required members are the scene
 * objects that the steps share; Load and Ask are helpers for those steps.
 */
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>One run: food comes from the right, goes into the bowl and is stirred.</summary>
public sealed partial class StirStageSubMainController : StageSubController<StirStageSubMainController>
{
    /// <summary>
    /// The main controller builds the path of its SubController template from this, and ReadModels
    /// puts it before model names, so a change here moves both.
    /// </summary>
    public const string resourcesDirPath = "Kitchen/StirStage";
    public const string File = resourcesDirPath + "/StirStageSetting";

    private static readonly Vector3 trayAtFirst = new(-0.82f, 0.51f, 2.48f);

    public required IndicationUISetController indicationUISetController { get; init; } // the hand that stirs
    public required SceneObject beefInputReceiver { get; init; }
    public required SceneObject dragPlane { get; init; }
    public required Whisk Whisk { get; init; }

    // the bowl, what lies in it, and what becomes of that
    public required SceneObject container { get; init; }
    /// <summary>
    /// ColorTransferToTarget searches the children here by name, and the garlic step moves its
    /// pieces here and then takes the body from each child. Anything added as a child is met by
    /// both.
    /// </summary>
    public required SceneObject containerIngredientParent { get; init; }
    public required SceneObject containerResultParent { get; init; }
    public required Collider dropCollider { get; init; } // food is dropped there
    public required Collider condimentCollider { get; init; } // bottles pour there

    // what comes in: bottles on a tray, everything else
    public required StirStageCondimentController condimentContainerController { get; init; }
    public required SceneObject ingredientParent { get; init; }
    public SceneObject? currentIngredientPlate { get; private set; }

    public required StirStageStirrerController stirrerController { get; init; }
    public SceneObject stirTool => stirrerController.Object;
    public required SceneObject stirInputReceiver { get; init; }

    protected override string ProcedureFile => File;

    /// <summary>
    /// The names have to match the procedure data letter for letter, capitals included. An unknown
    /// one gives null, so a new kind of step needs a line here as well as its method.
    /// </summary>
    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "InitialIngredient" => InitialIngredientStep,
            "InitialIngredientWithPlate" => InitialIngredientWithPlate,
            "AddIngredient" => AddIngredientStep,
            "AddIngredientAnimation" => AddIngredientAnimationStep,
            "AddLiquidIngredient" => AddLiquidIngredientStep,
            "AddCondiments" => AddCondimentsStep,
            "AddCondimentTween" => AddCondimentTweenStep,
            "Stir" => StirStep,
            "TurnOff" => TurnOffStep,
            "CommonStep" => CommonStep,
            "MoveContainer" => MoveContainerStep,
            "JumpToZoomOutCamera" => JumpToZoomOutCameraStep,
            "TweenToZoomOutCamera" => TweenToZoomOutCameraStep,
            "TweenToZoomInCamera" => TweenToZoomInCameraStep,
            _ => null,
        };

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = StirStageCameraController.instance;
        // Both targets begin closed, and a step opens the one it needs: the garlic step switches
        // dropCollider on when it starts and off after the drop.
        dropCollider.IsOn = condimentCollider.IsOn = false;
        condimentContainerController.Object.At = trayAtFirst;
    }

    protected override Routine LoadStageStepList()
    {
        if (dishType == DishesType.quqi)
            BannerComponent.ShowBanner(false);
        ReadModels();
        yield return Run(base.LoadStageStepList());
        // This has to wait for the base routine, which loads the steps. Without procedure data the
        // comparison is null == true, which is false, and the whisk stays hidden just as for a
        // dish without stirring.
        Whisk.Object.IsOn = dishProcedureData?.Elements().Any(step => step.Text("type") == "Stir") == true; // in a close view only its shadow would be seen
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        // A run may have no end effect; then nothing is moved.
        endEffect.Alive()?.WorldAt = container.WorldAt;
    }

    /// <summary>Behind the closed iris: later the child would wait for them.</summary>
    private void ReadModels()
    {
        // The shelf is switched off, so that what is built on it does not appear in the scene.
        var shelf = Object.Add(new SceneObject("shelf") { IsOn = false });
        // Elements at any depth count; those without the attribute give null, which OfType drops,
        // and a dish without a procedure gives an empty list. A name x is tried as x,
        // Kitchen/StirStage/x, Kitchen/StirStage/Result/x and behind the bottles' folder, and
        // whichever of these exist are built.
        foreach (
            var prefab in StageProcedure
                .Of(File, currentDishName)
                ?.Descendants()
                .Select(one => one.Attribute("prefab")?.Value)
                .OfType<string>()
                ?? []
        )
        foreach (string folder in (string[])["", $"{resourcesDirPath}/", $"{resourcesDirPath}/Result/", Bottles.Folder])
            if (Templates.Exists(folder + prefab))
                Templates.Create(folder + prefab, shelf);
        // The copies have done their work by being built, and none should be left when the steps
        // begin.
        shelf.DestroyNow();
    }

    public void SwitchStirInputReceiver(bool state) => stirInputReceiver.IsOn = state;

    // ---- what several steps do

    /// <summary>Without its template a step is left out.</summary>
    private static SceneObject? Load(string path, SceneObject parent)
    {
        var thing = Templates.Create(path, parent);
        // The caller gets null and has to check for it before using the thing.
        if (thing == null)
            Log.Error($"\"{path}\" is missing.");
        return thing;
    }

    /// <summary>A hand and a line, and the thing beckons, until somebody destroys the answer.</summary>
    private SceneObject Ask(SceneObject thing, SceneObject hand, string voice, bool speaks = true)
    {
        var prompt = Object.Add(Prompt.Create(hand, voice, speaks));
        // Beckon hangs on the prompt and not on the thing, so destroying the prompt ends both.
        prompt.Add(new Beckon { Thing = thing });
        return prompt;
    }
}
