namespace Kitchen.Foundation.Stage;

/// <summary>
/// What stays of a stage in the kitchen. For each run its `StartStage` makes a new sub-controller with everything that the
/// child plays with, and ends with the one here.
/// </summary>
public abstract class CookingStageMainControllerBase : Component, CookingStageInterface
{
    /// <summary>Things of the kitchen that would be in the way.</summary>
    public SceneObject[]? hiddenObjects { get; set; }
    public Camera? zoomOutCamera { get; set; }
    public Camera? zoomInCamera { get; set; }
    public bool isFinalStage { get; set; }

    protected CookingStageBaseController? subController { get; set; }

    protected override void Created()
    {
        EnableHiddenObjects();
        Object.Pose = Pose.None with { Scale = Object.Scale }; // the stage's numbers count from where it hangs
    }

    public virtual void StartStage(DishesType dish, int stepIndex, Action onComplete) =>
        subController!.StartStageInSubController(
            dish,
            () => Util.StageComplete(onComplete, isFinalStage),
            DisableHiddenObjects,
            EnableHiddenObjects,
            stepIndex,
            isFinalStage
        );

    public void CleanUp() => subController.Alive()?.DestroyAll();

    public void EnableHiddenObjects() => Show(true);

    public void DisableHiddenObjects() => Show(false);

    private void Show(bool state)
    {
        foreach (var thing in hiddenObjects ?? [])
            if (thing != null)
                thing.IsOn = state;
    }
}
