/*
 * Sets up the grill under its station and provides each visit with skewers. ReceiveIngredients can
 * be called before the stage exists: it keeps a sleeping copy of the tray in a value per game.
 * Prepare later hands that copy to the sub controller, or creates ready skewers if there is
 * nothing left to grill. The camera and screen classes at the end bind the shared base classes to
 * this stage.
 */
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Barbecue;

/// <summary>The grill: it gets the very skewers that the child has made.</summary>
public sealed class BarbecueStageMainController
    : StageMainController<BarbecueStageMainController, BarbecueCameraController>
{
    public static readonly KitchenStage Stage = new("barbecue", "barbecue", PutInto)
    {
        Cooks = (dish, _) => dish == DishesType.shaokao,
        Register = BarbecueTemplate.Register,
    };

    private static readonly Vector3 viewpoint = new(-1.265f, 2.397f, 1.393f);
    private static readonly PerGame<SceneObject?> ingredients = new(); // a tray with skewers, asleep

    public required Func<SceneObject> testIngredientPrefab { get; init; } // if nobody has made any

    protected override string Template => BarbecueTemplate.Path;
    protected override Vector3 Place => new(-1.049f, 0.9418f, -0.2139f);

    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station["origin_barbecue"].Add("BarbecueStage");
        stage.Add(
            new BarbecueStageMainController
            {
                zoomOutCamera = station["camera_barbecue"].Get<Camera>(),
                testIngredientPrefab = BarbecueTemplate.ReadySkewers,
            }
        );
        return stage;
    }

    /// <summary>The station may not stand in the kitchen yet: a copy waits for it.</summary>
    public static void ReceiveIngredients(SceneObject ingre)
    {
        // Only one tray waits at a time, so the one before it goes.
        ingredients.Value.Alive()?.Destroy();
        var copy = ingre.Copy();
        // Without a parent the copy outlives the place that the original stands in.
        copy.MoveUnder(null);
        copy.IsOn = false;
        ingredients.Value = copy;
    }

    protected override void Created()
    {
        base.Created();
        // The viewpoint is given relative to the stage, so both cameras follow wherever the
        // station puts it.
        zoomOutCamera.Alive()?.Object.WorldAt = Object.ToWorld(viewpoint);
        zoomInCamera.Alive()?.Object.WorldAt = Object.ToWorld(viewpoint);
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        DisableHiddenObjects();
        base.StartStage(
            dish,
            stepIndex,
            () =>
            {
                // The caller is told first; then what should be hidden is switched off once more,
                // as at the start.
                onComplete();
                DisableHiddenObjects();
            }
        );
    }

    /// <summary>A tray whose skewers have been grilled before is empty.</summary>
    protected override void Prepare(CookingStageBaseController sub)
    {
        // LoadIngredientStep moves the skewers out and destroys the tray, so a used tray is dead
        // or has no child "0". Both cases, and a tray that never came, lead to the ready skewers.
        var skewers = ingredients.Value.Alive();
        if (skewers?.Find("0") == null)
            skewers = Templates.Create(testIngredientPrefab, sub.Object);
        skewers.IsOn = false;
        ((BarbecueStageSubController)sub).ingredients = skewers;
    }
}

public sealed class BarbecueCameraController : StageCameraController<BarbecueCameraController>;

public sealed class BarbecueStageUIMainController : StageScreenController<BarbecueStageUIMainController>
{
    public BarbecueStageMainController? barbecueController { get; private set; }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        barbecueController = BarbecueStageMainController.instance;
    }
}
