using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Fryer;

/// <summary>
/// One visit to the fryer. The basket comes up, the child fills it and pulls it down into the oil, where the food browns while
/// a bar fills.
/// </summary>
public sealed partial class FryerStageSubController : StageSubController<FryerStageSubController>
{
    public const string Procedure = resourcesDirPath + "/FryerSetting";

    private const string resourcesDirPath = "Kitchen/FryerStage";

    // seconds
    private const float BasketTime = 0.5f;
    private const float SettleTime = 1;
    private const float ComeTime = 1;
    private const float Tick = 0.2f;
    private const float SmokeAfter = 1;

    private const float Depth = 0.076f; // of the lowered basket's bottom below the oil
    private const float Sunk = 0.55f; // so much of a piece is covered

    private static readonly Vector3 basketRaisePosition = new(0, -0.012f, -0.646f);
    private static readonly Vector3 basketLowerPosition = new(0, -0.148f, -0.646f);
    private static readonly Vector3 overTheOil = new(0, -0.098f, -0.502f);
    private static readonly Pose party = new(
        new(-0.055f, 0.186f, -0.371f),
        World.Turn(new(-90, 0, 0)),
        new(0.5f, 0.5f, 0.15f)
    );

    public required SceneObject ProgressBarPosition { get; init; }
    public required SceneObject ingredientParent { get; init; } // the plate hangs below it and slides along
    public required SceneObject resultParent { get; init; }
    public required SceneObject fryerBasket { get; init; }
    public required BoxCollider fryerBasketCollider { get; init; } // where food is dropped
    public required SceneObject fryerBasketIngredientParent { get; init; }
    public required Func<SceneObject> smokeEffectPrefab { get; init; }
    public required Func<SceneObject> generalSmallBoilEffectPrefab { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; } // while it fries

    public SceneObject? generalSmallBoilEffect { get; private set; }

    private readonly LoopedSound simmering = new(Sfx.OilSimmers),
        frying = new(Sfx.FoodFries);
    private readonly List<SceneObject> effectList = [];
    private SceneObject smokeEffect = null!;
    private float currentTime; // seconds fried

    protected override string ProcedureFile => Procedure;

    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "RaiseBasket" => RaiseFryerBasketStep,
            "LowerBasket" => LowerFryerBasketStep,
            "DragIngredient" => DragIngredientStep,
            "Wait" => WaitForSeconds,
            "MainProcedure" => MainProcedureStep,
            _ => null,
        };

    protected override void ResetStage()
    {
        mainCameraController = FryerStageCameraController.instance;
        mainCameraController.Alive()?.JumpToZoomOutCamera();
        fryerBasket.At = basketLowerPosition;
        foreach (var holder in (SceneObject[])[resultParent, ingredientParent, fryerBasketIngredientParent])
            CommonFunctions.DestroyAllChildren(holder);
        foreach (var holder in (SceneObject[])[resultParent, ingredientParent])
            holder.At = holder.Get<QPVMTweenPosition>()!.fromValue;
        effectList.Clear();
        base.ResetStage();
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        generalSmallBoilEffect = AddEffect(generalSmallBoilEffectPrefab, "SmallBoilEffect");
        smokeEffect = AddEffect(smokeEffectPrefab, "SmokeEffect");
        smokeEffect.IsOn = false;
        endEffect.Alive()?.Pose = party;
        SwitchBeforeAddingIngredientBackgroundSound(true);
    }

    /// <summary>Also when the child leaves in the middle.</summary>
    protected override void Destroyed()
    {
        SwitchBeforeAddingIngredientBackgroundSound(false);
        SwitchAfterAddingIngredientBackgroundSound(false);
    }

    public void SwitchBeforeAddingIngredientBackgroundSound(bool state) => simmering.IsHeard = state;

    public void SwitchAfterAddingIngredientBackgroundSound(bool state) => frying.IsHeard = state;

    // ---- the steps

    private Routine RaiseFryerBasketStep()
    {
        MoveBasket(basketLowerPosition, basketRaisePosition);
        fryerBasketIngredientParent.MoveLocalYTo(0, BasketTime);
        yield return Wait.Seconds(BasketTime);
        SwitchBeforeAddingIngredientBackgroundSound(true);
        SwitchAfterAddingIngredientBackgroundSound(false);
        foreach (var effect in effectList)
            effect.IsOn = false;
        smokeEffect.Get<Particles>()!.Stop();
        yield return Wait.Seconds(SettleTime);
        BannerComponent.ShowBanner();
    }

    private Routine LowerFryerBasketStep()
    {
        BannerComponent.ShowBanner(false);
        var screen = (FryerStageUIMainController)uiController!;
        screen.isBasketLowerInputReceived = false;
        screen.SwitchUICollection("LowerBasketStep");
        Refusal.On(fryerBasket).Towards = -Vector2.UnitY;
        yield return Wait.Until(() => screen.isBasketLowerInputReceived);
        GKitchen.FoodIsDone(); // the rest is done by the oil
        screen.SwitchAllUICollection(false);
        MoveBasket(basketRaisePosition, basketLowerPosition);
        Float();
        yield return Wait.Seconds(BasketTime);
        SwitchBeforeAddingIngredientBackgroundSound(false);
        SwitchAfterAddingIngredientBackgroundSound(true);
        yield return Wait.Seconds(BasketTime);
        foreach (var node in Step.Numbered("Effect"))
        {
            string path = $"{resourcesDirPath}/{node.Text("prefab")}";
            if (Templates.Create(path, generalParent) is not { } effect)
            {
                Log.Error($"\"{path}\" is missing.");
                continue;
            }
            effect.Pose = new(
                node.Vector("localPosition"),
                World.Turn(node.Vector("localRotation")),
                node.Vector("localScale")
            );
            effectList.Add(effect);
        }
    }

    private Routine WaitForSeconds()
    {
        yield return Wait.Seconds(Step.Number("time"));
    }

    private Routine MainProcedureStep()
    {
        currentTime = 0;
        float fryTime = Step.Number("time");
        uiController!.SwitchUICollection("ShakeBasketStep");
        Refusal.On(fryerBasket).Towards = default; // to either side
        Sounds.Say(Lines.ShakeTheBasket);
        indicationUISetController.Ask();
        ProgressBar.Instance?.StartMove(ProgressBarPosition.WorldAt, fryTime);
        var food = fryerBasketIngredientParent.Children;
        for (; currentTime < fryTime; currentTime += Tick)
        {
            if (currentTime > SmokeAfter)
                smokeEffect.IsOn = true;
            foreach (var piece in food)
                piece.GetBelow<Renderer>()?.Material.Set(LookValue.Degree, currentTime / fryTime);
            yield return Wait.Seconds(Tick);
        }
        foreach (var piece in food)
            piece.Get<Body>()?.IsHeld = true;
        Refusal.On(fryerBasket).Succeeded(); // whoever still holds it isn't scolded
        indicationUISetController.SwitchIndicationUISetController(false);
    }

    /// <summary>Food swims, or thin pieces would vanish in the oil.</summary>
    private void Float()
    {
        float thick = 0;
        foreach (var piece in fryerBasketIngredientParent.Children)
        {
            piece.Get<Body>()?.IsHeld = true;
            thick = Math.Max(thick, piece.Get<Collider>()?.Bounds.Size.Y ?? 0);
        }
        fryerBasketIngredientParent.MoveLocalYTo(Math.Max(Depth - Sunk * thick, 0), BasketTime);
    }

    private void MoveBasket(Vector3 from, Vector3 to) =>
        fryerBasket.Get<QPVMTweenPosition>()!.Init(from, to, BasketTime, 0, autoPlay: true);

    private SceneObject AddEffect(Func<SceneObject> template, string name)
    {
        var effect = Templates.Create(template, generalParent);
        (effect.Name, effect.At) = (name, overTheOil);
        return effect;
    }
}
