using Kitchen.Foundation.Native;

namespace Kitchen.Foundation.Stage;

/// <summary>
/// Stands for a stage that is made anew, as a whole, for each run. The game's main controllers stay and make a
/// sub-controller.
/// </summary>
public sealed class StageControllerLoader : Component, CookingStageInterface
{
    public required Func<SceneObject> controllerTemplate { get; init; }
    public bool isFinalStage { get; set; }

    private CookingStageInterface? controller;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        controller = Templates.Create(controllerTemplate, Object).Get<CookingStageInterface>()!;
        controller.isFinalStage = isFinalStage;
        controller.StartStage(dish, stepIndex, onComplete);
    }

    public void CleanUp()
    {
        BannerComponent.ShowBanner(true);
        controller?.CleanUp();
    }
}
