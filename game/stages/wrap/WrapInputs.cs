using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Wrap;

/// <summary>On the wrapper: tells of the slides that fold it, and when it is rolled up.</summary>
public sealed class WrapSpringRollModelController : Component
{
    public required SceneObject mianTuanSlideInputDetector { get; init; }

    public void Reset()
    {
        SwitchMianTuanSlideInputDetector(false);
        mianTuanSlideInputDetector.Get<Canvas>()?.View = Camera;
    }

    public void SwitchMianTuanSlideInputDetector(bool state) => mianTuanSlideInputDetector.IsOn = state;

    public void OnWrapAnimationCallback(SlideInputReceiver slide) =>
        WrapSpringRollSubController.instance?.OnWrapSlidePointerUp(slide);

    public void OnWrapFinishedAnimationCallback() => WrapSpringRollSubController.instance?.OnWrappingCompleted();
}

/// <summary>On the bowl of filling. What is taken out can't be carried over some places.</summary>
public sealed class WrapSpringRollRouJiangController : Component, IPressed, IReleased, IDragged
{
    public required Collider[] forbiddenRegionColliders { get; init; }

    private bool isDragging;

    void IPressed.Pressed(Touch touch)
    {
        if (isDragging || !IsOn)
            return;
        isDragging = true;
        WrapSpringRollSubController.instance?.OnDragIngredientPointerDownInputReceived(touch.At.X, touch.At.Y);
    }

    void IReleased.Released(Touch touch)
    {
        if (!isDragging)
            return;
        isDragging = false;
        WrapSpringRollSubController.instance?.OnDragIngredientPointerUpInputReceived(touch.At.X, touch.At.Y);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (!isDragging)
            return;
        foreach (var region in forbiddenRegionColliders)
            if (region.Hit(Camera.Ray(touch.At), Camera.Far, out _))
                return;
        WrapSpringRollSubController.instance?.OnDragIngredientSlideInputReceived(touch.At.X, touch.At.Y);
    }
}

/// <summary>On a finished roll, until it lies on the tray.</summary>
public sealed class WrapSpringRollResultController : Component, IPressed, IReleased, IDragged
{
    private bool isDragging;

    void IPressed.Pressed(Touch touch)
    {
        if (isDragging)
            return;
        isDragging = true;
        WrapSpringRollSubController.instance?.OnDragResultPointerDownInputReceived(touch.At.X, touch.At.Y);
    }

    void IReleased.Released(Touch touch)
    {
        if (!isDragging)
            return;
        isDragging = false;
        WrapSpringRollSubController.instance?.OnDragResultPointerUpInputReceived(touch.At.X, touch.At.Y);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (isDragging)
            WrapSpringRollSubController.instance?.OnDragResultSlideInputReceived(touch.At.X, touch.At.Y);
    }
}
