using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A dish with food slides in beside the pan. Once it is empty it rises out of the picture.</summary>
public sealed class StirFryDragFoodControl : Component, IstirFryInterface
{
    private const float Way = 1;
    private const float SlideTime = 1;
    private const float RiseTime = 0.5f;

    private Action? OnComplete;

    public void StartSteps(Action OnComplete)
    {
        this.OnComplete = OnComplete;
        Sounds.Slide();
        var rest = Scene.First<StirFryController>()!.dishStartPoint.WorldAt;
        Object.WorldAt = rest - Way * Vector3.UnitX;
        var food = this.GetComponentOnlyInChildren<IStirFryDragFood>()!;
        food.OnComplete += OnFoodComplete;
        Object.MoveTo(rest, SlideTime).With(ended: () => ((IstirFryInterface)food).StartSteps(() => { }));
    }

    private void OnFoodComplete(object? sender, EventArgs args)
    {
        Sounds.PutAway();
        ((IStirFryDragFood)sender!).OnComplete -= OnFoodComplete;
        Object.MoveTo(Object.WorldAt + Way * Vector3.UnitY, RiseTime).With(ended: () => Object.Destroy());
        OnComplete?.Invoke();
    }
}
