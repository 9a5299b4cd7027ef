/*
 * Plays a dish's procedure at the pot. StepFor turns the type of a step into a routine, which
 * reads its values from Step and yields until its time is over or the child has done the work.
 * ResetStage first puts out the effects and empties the pot of water. Steps that wait for the
 * child show their part of the screen and then look at currentIngredientParent or
 * accumulatedStirRotation at intervals, while the touch methods change them.
 */
using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Pot;

/// <summary>One visit to the pot: what its procedure says, step by step.</summary>
public sealed partial class PotStageSubController : StageSubController<PotStageSubController>
{
    /// <summary>
    /// The same key serves for registering the procedure and for asking whether it knows a dish.
    /// </summary>
    public const string Procedure = resourcesParentDirPath + "/PotStageSetting";

    private const string resourcesParentDirPath = "Kitchen/PotStage";

    // seconds
    private const float WaterTime = 3;
    /// <summary>
    /// Longer than the 0.9 seconds of the lid's clips in PotTemplate, so the lid has landed before
    /// the next step.
    /// </summary>
    private const float LidTime = 1;
    /// <summary>
    /// Must outlast the plate's slide of 0.6 seconds, since the distance to the camera is measured
    /// right after it.
    /// </summary>
    private const float ComeTime = 1.2f;
    private const float LeaveTime = 1;
    private const float Look = 0.5f; // between two looks at what the child does

    private static readonly Vector3 party = new(-0.017f, -0.015f, -0.026f);

    public CookingStageObjectCollection[] stepObjectCollections { get; init; } = [];
    /// <summary>
    /// PotTemplate sets 1080, three turns, in place of this default of ten.
    /// </summary>
    public float stirRotationLimit { get; init; } = 3600; // degrees
    public required SceneObject addWaterEffect { get; init; }
    public required SceneObject fireEffect { get; init; }
    public required SceneObject smallBoilEffect { get; init; }
    public required SceneObject bigBoilEffect { get; init; }
    public required SceneObject steamEffect { get; init; }
    public required SceneObject stirEffect { get; init; }

    public required SceneObject Middle { get; init; } // of the water

    public required SceneObject Water { get; init; }
    public required SceneObject DropPosition { get; init; }
    public required Animator potModelAnimator { get; init; }
    public required SceneObject potIngredientParent { get; init; } // the plate beside the pot
    public required SceneObject stirrerParent { get; init; }
    public required SceneObject dropIngredientRaycastTarget { get; init; }
    /// <summary>
    /// Its object is the parent of the dropped pieces, so they turn together when it plays.
    /// </summary>
    public required QPVMTweenRotation resultingIngredientParentTR { get; init; }

    public SceneObject potModel => potModelAnimator.Object;
    public SceneObject potParent => Water.Parent!;
    private SceneObject resultingIngredientParent => resultingIngredientParentTR.Object; // what lies in the pot

    protected override string ProcedureFile => Procedure;
    protected override string MissingDish => $"Invalid Dish Name: {currentDishName}!";

    protected override string UnknownStep(int number, string type) =>
        $"Invalid procedure: {currentDishName}.Step{number}-{type}";

    /// <summary>
    /// A type that is not listed, or is written in another case, gives null. The three switches
    /// share one routine and differ only in the effect they hold.
    /// </summary>
    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "Wait" => WaitStep,
            "SwitchStove" => () => Switch(fireEffect),
            "SwitchSmallBoil" => () => Switch(smallBoilEffect),
            "SwitchBigBoil" => () => Switch(bigBoilEffect),
            "Stir" => StirStep,
            "Boil" => Boil,
            "AddIngredient" => AddIngredientStep,
            "CloseTop" => CloseTop,
            "OpenTop" => OpenTop,
            "AddWater" => AddWater,
            _ => null,
        };

    public override void StartStageProcedure(string dishName)
    {
        Log.Info($"StartStageProcedure is called: {dishName}");
        base.StartStageProcedure(dishName);
    }

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = PotCameraController.instance;
        // The running water is not in this list because AddWaterReset turns it off.
        foreach (
            var thing in (SceneObject[])
                [
                    fireEffect,
                    smallBoilEffect,
                    bigBoilEffect,
                    steamEffect,
                    stirEffect,
                    stirrerParent,
                    dropIngredientRaycastTarget,
                ]
        )
            thing.IsOn = false;
        AddWaterReset();
    }

    protected override Routine OnProcedureStart()
    {
        // The base routine runs to its end before the closing effect is moved; there may be no
        // such effect.
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.At = party;
    }

    public void SwitchCookingStep(string stepName)
    {
        Log.Info($"SwitchCookingStep is called: {stepName}");
        // Things of the named step go on and those of other steps off. With no collections, only
        // the screen changes.
        foreach (var things in stepObjectCollections)
            things.SwitchAllObjects(things.stageName == stepName);
        PotStageUIMainController.instance?.SwitchUICollection(stepName);
    }

    // ---- the steps

    private Routine WaitStep()
    {
        yield return Engine.Wait.Seconds(Step.Number("time"));
    }

    private Routine Switch(SceneObject effect)
    {
        // Case and outer blanks do not matter, so " On " turns the effect on. Any other word than
        // the four known ones throws a FormatException.
        effect.IsOn = IsTrue(Step);
        yield return null;
    }

    /// <summary>A state may be written as "True" or as "On".</summary>
    private static bool IsTrue(XElement step) =>
        step.Text("state").Trim().ToLowerInvariant() switch
        {
            "true" or "on" => true,
            "false" or "off" => false,
            var state => throw new FormatException($"A state is True or False, not \"{state}\"."),
        };

    /// <summary>
    /// A scale of zero keeps the water unseen until AddWater lets it grow.
    /// </summary>
    public void AddWaterReset()
    {
        addWaterEffect.IsOn = false;
        (Water.At, Water.Scale) = (new(0, 0.01f, 0), default);
    }

    private Routine AddWater()
    {
        // The reset must come first: the rise starts from Water.At, which would otherwise still be
        // the height of an earlier filling.
        AddWaterReset();
        addWaterEffect.IsOn = true;
        Water.Get<QPVMTweenPosition>()!.Init(Water.At, new(0, 0.078f, 0), 2, 1, autoPlay: true);
        Water.Get<QPVMTweenRotation>()!.Init(default, new(0, 1080, 0), WaterTime, 0, autoPlay: true);
        // The final 0.03 must match PotTemplate.WaterSize, by which the model was enlarged: 0.03
        // times 1 / 0.03 gives its own size again.
        Water.Get<QPVMTweenScale>()!.Init(default, new(0.03f), 2, 0, autoPlay: true);
        yield return Engine.Wait.Seconds(WaterTime);
        addWaterEffect.IsOn = false;
    }

    private Routine AddIngredientStep()
    {
        // Plates come one after another, each only when the one before is empty and gone. A
        // missing template is logged and skipped, so the rest of the dish still comes.
        foreach (var node in Step.Numbered("Ingredient"))
        {
            uiController!.SwitchAllUICollection(false);
            // A prefab "Cong" gives "Kitchen/PotStage/Cong", which must be a key that PotTemplate
            // registers.
            string path = $"{resourcesParentDirPath}/{node.Text("prefab")}";
            if (Templates.Create(path, potIngredientParent) is not { } ingredient)
            {
                Log.Error($"\"{path}\" is missing.");
                continue;
            }
            (ingredient.At, ingredient.Scale) = (default, Vector3.One);
            potIngredientParent.SlideIn();
            yield return Engine.Wait.Seconds(ComeTime);

            // Set only after the slide, because from now on the touch receivers can take the food.
            currentIngredientParent = ingredient[SlidingTray.Food];
            currentIngredientParentDistanceToCamera = Vector3.Distance(
                Camera.Object.WorldAt,
                currentIngredientParent.WorldAt
            );
            uiController.SwitchUICollection("DragStep");
            // DropIngredient empties the node; this is noticed up to half a second later.
            while (currentIngredientParent.Children.Count > 0)
                yield return Engine.Wait.Seconds(Look);

            potIngredientParent.SlideOut();
            yield return Engine.Wait.Seconds(LeaveTime);
            ingredient.Destroy();
            // With null the touch receivers and the hint find no food until the next plate has
            // come.
            currentIngredientParent = null;
        }
        uiController!.SwitchAllUICollection(false);
        yield return null;
    }

    private Routine StirStep()
    {
        // Cleared before the screen is shown, so turns from an earlier stirring do not count.
        accumulatedStirRotation = 0;
        uiController!.SwitchUICollection("StirStep");
        yield return null;
        while (accumulatedStirRotation < stirRotationLimit)
            yield return Engine.Wait.Seconds(Look);
        yield return null;
    }

    private Routine Boil()
    {
        // The delay is part of the time. With time 10 and steamDelay 2, steam comes after 2
        // seconds and the food cooks over the other 8.
        float time = Step.Number("time"),
            steamDelay = Step.Number("steamDelay");
        potModelAnimator.Trigger("FeiTeng");
        yield return Engine.Wait.Seconds(steamDelay);
        steamEffect.IsOn = true;
        // Degree rises from 0 towards 1: with 8 seconds in all and 4 left it is 0.5. If the delay
        // is as long as the time or longer, the loop never runs, so nothing is divided by zero and
        // the food keeps its look.
        for (float left = time - steamDelay; left > 0; left -= Time.Delta)
        {
            foreach (var piece in resultingIngredientParent.Children)
                piece.GetBelow<Renderer>()?.Material.Set(LookValue.Degree, 1 - left / (time - steamDelay));
            yield return null;
        }
    }

    private Routine OpenTop() => MoveLid("OpenTop");

    private Routine CloseTop() => MoveLid("CloseTop");

    /// <summary>
    /// The trigger must be one that PotTemplate.LidActs knows.
    /// </summary>
    private Routine MoveLid(string trigger)
    {
        potModelAnimator.Trigger(trigger);
        AudioManager.Play(Sfx.PotLidMoves, AudioPlayMode.Multiple);
        yield return Engine.Wait.Seconds(LidTime);
        yield return null;
    }
}
