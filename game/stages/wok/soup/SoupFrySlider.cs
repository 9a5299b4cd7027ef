namespace Kitchen.Stages.Wok;

/// <summary>A soup is stirred: the pan gets a spoon for the finger, and rests from now on.</summary>
public sealed class SoupFrySlider : Component, IstirFryInterface
{
    private const float Pause = 1;

    public required SceneObject child { get; init; } // the spoon, with its `StirFryStirrer`

    private StirFryDragFoodIndex foodindex = null!;

    /// <summary>A pan that has a tool already gets this one instead.</summary>
    protected override void Created()
    {
        foodindex = Scene.First<StirFryDragFoodIndex>()!;
        if (foodindex.Object.GetBelow<DragPan>() is { } hand)
            hand.Take(child);
        else
            foodindex.Object.Add(new DragPan { colliderObj = child });
    }

    public void StartSteps(Action OnComplete)
    {
        var stove = foodindex.Object.GetAbove<StirFryController>()!;
        stove.foodCooking.StartCooking();
        stove.moveDisabled = true;
        After(Pause, OnComplete);
    }

    public static void DisableShakeObject(SceneObject obj) => SpinManager.DisableShakeObject(obj);
}
