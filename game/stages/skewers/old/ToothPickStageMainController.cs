using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Skewers;

/// <summary>Starts the skewers without a view of its own, so nothing can be dragged. The game uses `ToothpickControl`.</summary>
public sealed class ToothPickStageMainController : CookingStageMainControllerBase
{
    private static readonly PerGame<ToothPickStageMainController?> registered = new();

    public static ToothPickStageMainController? instance => registered.Value.Alive();

    protected override void Created()
    {
        if (instance != null)
            Object.Destroy();
        else
            registered.Value = this;
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        subController = Templates.Create(SkewersTemplate.Path, Object)!.Get<ToothPickStageSubConroller>()!;
        subController.Object.At = new(-0.367f, 0.461f, 2.555f);
        subController.StartStageInSubController(
            dish,
            onComplete,
            DisableHiddenObjects,
            EnableHiddenObjects,
            stepIndex,
            isFinalStage: false
        );
    }
}
