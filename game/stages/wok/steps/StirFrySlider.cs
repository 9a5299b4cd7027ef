namespace Kitchen.Stages.Wok;

/// <summary>What is in the pan begins to cook, and that is all.</summary>
public sealed class StirFrySlider : Component, IstirFryInterface
{
    public void StartSteps(Action OnComplete) => Run(Cook(OnComplete));

    private Routine Cook(Action complete)
    {
        Scene.First<StirFryFoodCooking>()!.StartCooking();
        yield return null;
        complete();
    }
}
