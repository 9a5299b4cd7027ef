/*
 * Leads one visit to the grill from the falling skewers to the dying fire. ResetStage creates the
 * bowl and brush and restores the effects, then the steps run in the order that LoadStageStepList
 * gives them. Update counts currentBarbecueTime while isBeingBarbecued is set; GrillUntil sets it,
 * waits for a third of the whole time in each grilling step and colours the food from the same
 * clock. The steps for sauce and spices come in between and stop that clock.
 */
using Kelvo.Product;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Barbecue;

/// <summary>
/// One visit to the grill. The skewers brown as long as they are over the fire, and the child turns them. Twice they wait: for
/// sauce and for spices.
/// </summary>
public sealed partial class BarbecueStageSubController : StageRun<BarbecueStageSubController>
{
    private const string BBQIngredientName = "BBQIngredientName"; // a piece of food that hasn't been brushed

    private const int Skewers = 5;
    private const float SkewerSize = 1.4f;
    private const float GrateMarks = 0.6f; // so dark: each food stays what it is

    // seconds
    private const float DropTime = 0.7f;
    private const float DropApart = 0.5f;
    private const float AllHaveLanded = 3;
    private const float BeforeTheClock = 1;
    private const float TrayTime = 0.5f;
    private const float FireSinks = 5;
    private const float SmokeClears = 10;

    /// <summary>
    /// One place for each skewer. LoadIngredientStep uses the number of the skewer as index, so
    /// there must be at least as many places as Skewers.
    /// </summary>
    private static readonly Vector3[] ingredientLocalPositions =
    [
        new(0.178f, -0.369f, 0.502f),
        new(0.036f, -0.369f, 0.502f),
        new(-0.108f, -0.369f, 0.502f),
        new(-0.251f, -0.369f, 0.502f),
        new(-0.398f, -0.369f, 0.502f),
    ];
    private static readonly Vector3 drop = new(0, 1, 0),
        trayOutside = new(-1.1f, -0.46f, 0.453f),
        trayPlace = new(-0.6f, -0.46f, 0.468f),
        bowlAngles = new(0, -90, 0),
        brushAngles = new(-0.005f, -24, 16),
        fireSize = new(3, 3, 1),
        fireSunk = new(3, 3, 0.1f);
    private static readonly Pose party = new(new(-0.146f, -0.271f, 0.45f), Quaternion.Identity, new(2, 2, 0.1f));

    public required SceneObject ProgressBarPosition { get; init; }
    public required BoxCollider barbecueCollider { get; init; } // the brush follows it
    public required SceneObject ingredientParent { get; init; } // of the skewers on the grill, "0" to "4"
    public required SceneObject condimentParent { get; init; } // slides in beside the grill
    public required Func<SceneObject> condimentBowlPrefab { get; init; }
    public required Func<SceneObject> condimentBrushPrefab { get; init; }
    public required Func<SceneObject> brushToolEffectPrefab { get; init; }
    public required Func<AnimatorStates> condimentBrushAnimatorController { get; init; }
    public required SceneObject condimentPlate { get; init; } // its children are the bottles
    public required SceneObject fireEffect { get; init; }
    public required SceneObject smokeSmallEffect { get; init; }
    public required SceneObject smokeMediumEffect { get; init; }
    public required SceneObject smokeLargeEffect { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; } // the first: turn a skewer
    /// <summary>
    /// The three grilling steps end at a third, two thirds and the whole of it: at 10, 20 and 30
    /// seconds.
    /// </summary>
    public float targetBarbecueTime { get; init; } = 30; // seconds over the fire

    private readonly LoopedSound sizzle = new(Sfx.GrillSizzles);

    public SceneObject? ingredients { get; set; } // what the child has threaded
    public bool canIngredientFreeRotate { get; set; }
    public float currentBarbecueTime { get; private set; }
    public int brushedCount { get; private set; }

    private readonly List<Renderer> seen = []; // of one skewer
    private SceneObject condimentBrush = null!;
    private bool isBeingBarbecued;

    public bool AsksToTurn => indicationUISetController.isDisplayCountingDown;

    /// <summary>The brush or bottle that waits beside the grill: who taps the food is shown that.</summary>
    public SceneObject? WaitingTool { get; private set; }

    /// <summary>
    /// The bottles stay hidden until CondimentStep switches them on.
    /// </summary>
    protected override void FirstFrame() => condimentPlate.IsOn = false;

    protected override void Update()
    {
        if (isBeingBarbecued && currentBarbecueTime < targetBarbecueTime)
            currentBarbecueTime += Time.Delta;
    }

    /// <summary>Also when the child leaves in the middle.</summary>
    protected override void Destroyed()
    {
        sizzle.IsHeard = false;
        // Pause may have left the bar at speed 0, and the bar is shared beyond this visit.
        ProgressBar.Instance?.SetSpeed(1);
    }

    // ---- the procedure

    protected override void ResetStage()
    {
        mainCameraController = BarbecueCameraController.instance;
        base.ResetStage();
        var bowl = Templates.Create(condimentBowlPrefab, condimentParent);
        (bowl.At, bowl.Angles) = (default, bowlAngles);
        condimentBrush = Templates.Create(condimentBrushPrefab, condimentParent);
        (condimentBrush.At, condimentBrush.Angles) = (BarbecueStageBrushController.OnTheBowl, brushAngles);
        condimentBrush.Get<Animator>()!.States = condimentBrushAnimatorController();
        // It takes hold of the Animator when it is created, so the brush prefab must bring one.
        condimentBrush.Add<BarbecueStageBrushController>();

        condimentParent.Angles = default;
        // The tray starts outside. A tween that is already there is used again, so another reset
        // doesn't put a second one on it.
        condimentParent.At = trayOutside;
        (condimentParent.Get<QPVMTweenPosition>() ?? condimentParent.Add<QPVMTweenPosition>()).Init(
            trayOutside,
            trayPlace,
            TrayTime,
            0
        );
        brushedCount = 0;
        // BarbecueStep3 shrinks the medium and large smoke to nothing and flattens the fire.
        // Without these sizes another run would start with smoke that can't be seen.
        foreach (var smoke in (SceneObject[])[smokeSmallEffect, smokeMediumEffect, smokeLargeEffect])
        {
            smoke.IsOn = false;
            smoke.Scale = Vector3.One;
        }
        smokeSmallEffect.Scale = new(2, 2, 1);
        fireEffect.Scale = fireSize;
    }

    protected override Routine LoadStageStepList()
    {
        stageStepList = [LoadIngredientStep, BarbecueStep1, BrushStep, BarbecueStep2, CondimentStep, BarbecueStep3];
        yield return null;
    }

    protected override Routine OnProcedureStart()
    {
        sizzle.IsHeard = true;
        yield return Run(base.OnProcedureStart());
        // The effect is placed only after the base procedure has run, and is left out if there is
        // none.
        endEffect.Alive()?.Pose = party;
    }

    protected override Routine OnProcedureEnd()
    {
        sizzle.IsHeard = false;
        yield return Run(base.OnProcedureEnd());
    }

    // ---- grilling

    private Routine LoadIngredientStep()
    {
        BannerAD.Hide();
        Log.Info("LoadIngredientStep is called");
        // The skewers are found by name, and the first gap ends the loop: with "0", "1" and "3"
        // only two are loaded. Without a tray none are.
        for (int i = 0; i < Skewers && ingredients.Alive()?.Find($"{i}") is { } skewer; i++)
        {
            skewer.MoveUnder(ingredientParent);
            (skewer.Scale, skewer.Angles) = (new(SkewerSize), default);
            // The swipe detector added below brings its own, wider zone.
            skewer.Get<BoxCollider>()?.Destroy();
            foreach (var piece in skewer.Children)
            {
                if (piece.Get<Renderer>() is { } food)
                {
                    // The name must be read before it is overwritten below, for it alone tells
                    // which food this is.
                    float fresh = StaysFresh(piece.Name);
                    food.SetLook(Material.Food);
                    food.Material.Set(LookValue.Fresh, fresh);
                    // Pepper gets 0.6 / 0.5 = 1.2, squid 0.6 / 0.6 = 1 and the others 0.6.
                    // Multiplied by what isn't fresh, each comes to 0.6 again.
                    food.Material.Set(LookValue.Stripes, GrateMarks / (1 - fresh)); // as dark on each of them
                }
                piece.Name = BBQIngredientName;
            }
            skewer.Add<BarbecueStageRotateToothpick>();
            var place = ingredientLocalPositions[i];
            // Later skewers wait for their turn to fall, so they are put above the grill at once
            // instead of lying there already.
            skewer.At = place + drop;
            skewer
                .Add<QPVMTweenPosition>()
                .InitAutoDestroyComponent(place + drop, place, DropTime, i * DropApart, autoPlay: true);
            AudioManager.Play(Sfx.SlidesOut, AudioPlayMode.Multiple, delay: i * DropApart);
        }
        // By now the skewers hang under ingredientParent, so only the tray and what was left on it
        // go.
        ingredients.Alive()?.Destroy();
        // The fifth skewer starts after 4 * 0.5 = 2 seconds and lands at 2.7, within this wait.
        yield return Wait.Seconds(AllHaveLanded);
    }

    /// <summary>Brown sauce and heat would make two of them look burnt.</summary>
    private static float StaysFresh(string food) =>
        food switch
        {
            "on_stick_pepper" => 0.5f,
            "on_stick_squid" => 0.4f,
            _ => 0,
        };

    private Routine BarbecueStep1()
    {
        canIngredientFreeRotate = true;
        Run(AskToTurn());
        Sounds.Say(Lines.SwipeToTurnThemOver);
        smokeSmallEffect.IsOn = smokeMediumEffect.IsOn = true;
        // Only the first grilling step resets the clock; the other two go on from where it
        // stopped.
        currentBarbecueTime = 0;
        // The bar and the clock of the food both start after this second, so that they run side by
        // side.
        yield return Wait.Seconds(BeforeTheClock);
        ProgressBar.Instance?.SetSpeed(1);
        ProgressBar.Instance?.StartMove(
            ProgressBarPosition.WorldAt,
            targetBarbecueTime,
            cam: mainCameraController!.Object.Get<Camera>()
        );
        yield return Run(GrillUntil(targetBarbecueTime / 3));
    }

    private Routine BarbecueStep2()
    {
        Run(AskToTurn());
        smokeLargeEffect.IsOn = true;
        // The limit counts from the start of the grilling, so this step adds only the second
        // third, 10 to 20 seconds.
        yield return Run(GrillUntil(2 * targetBarbecueTime / 3));
    }

    private Routine BarbecueStep3()
    {
        Run(AskToTurn());
        smokeLargeEffect.IsOn = true;
        yield return Run(GrillUntil(targetBarbecueTime));
        // Nothing waits for these tweens: the step ends at once while the fire sinks for 5 seconds
        // and the smoke clears for 10.
        Sink(fireEffect, fireSunk, FireSinks);
        Sink(smokeMediumEffect, Vector3.Zero, SmokeClears);
        Sink(smokeLargeEffect, Vector3.Zero, SmokeClears);
        canIngredientFreeRotate = false;
    }

    /// <summary>At once, for there is little time. But after the brush they still turn by themselves, and take no swipe.</summary>
    private Routine AskToTurn()
    {
        indicationUISetController.UpdateIndex(0);
        indicationUISetController.SwitchIndicationUISetController(true);
        // One resting skewer is enough to go on, for then there is something to swipe.
        while (AllAreTurning())
            yield return null;
        // The flag is read after the wait, because GrillUntil may have ended meanwhile and
        // switched the hint off.
        if (indicationUISetController.isDisplayCountingDown)
            indicationUISetController.DisplayIndicationUI();
    }

    private bool AllAreTurning()
    {
        // Children without a swipe detector are passed over.
        foreach (var skewer in ingredientParent.Children)
            if (skewer.Get<BarbecueStageRotateToothpick>() is { IsTurning: false })
                return false;
        return true;
    }

    private static void Sink(SceneObject effect, Vector3 to, float time) =>
        effect.Add<QPVMTweenScale>().InitAutoDestroyComponent(effect.Scale, to, time, 0, autoPlay: true);

    /// <summary>One skewer after the other shows how far it is.</summary>
    private Routine GrillUntil(float time)
    {
        isBeingBarbecued = true;
        while (currentBarbecueTime < time)
        {
            for (int i = 0; i < ingredientParent.Children.Count; i++)
            {
                seen.Clear();
                ingredientParent.Children[i].AllBelow(seen);
                // The share is taken of the whole time, not of this step's limit, so the colour
                // goes on evenly over all three steps: 15 of 30 seconds give 0.5.
                foreach (var part in seen)
                    part.Material.Set(LookValue.Degree, currentBarbecueTime / targetBarbecueTime);
                // One skewer is coloured per picture, which spreads the work; with five a round
                // takes six pictures.
                yield return null;
            }
            // Without this the loop would never give way if no skewer lay on the grill, and the
            // clock would stand still.
            yield return null;
        }
        isBeingBarbecued = false;
        // The request to turn a skewer ends with the step, even if the child hasn't followed it,
        // so that it doesn't reach into the sauce or the spices.
        indicationUISetController.SwitchIndicationUISetController(false);
        indicationUISetController.HideCurrentIndicationUI();
    }
}
