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

    private int? finger; // that carries it

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch)
    {
        if (finger != null || !IsOn)
            return;
        finger = touch.Finger;
        WrapSpringRollSubController.instance?.OnDragIngredientPointerDownInputReceived(touch.At.X, touch.At.Y);
    }

    void IReleased.Released(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        finger = null;
        WrapSpringRollSubController.instance?.OnDragIngredientPointerUpInputReceived(touch.At.X, touch.At.Y);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger != finger)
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
    private int? finger; // that carries it

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch)
    {
        if (finger != null)
            return;
        finger = touch.Finger;
        WrapSpringRollSubController.instance?.OnDragResultPointerDownInputReceived(touch.At.X, touch.At.Y);
    }

    void IReleased.Released(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        finger = null;
        WrapSpringRollSubController.instance?.OnDragResultPointerUpInputReceived(touch.At.X, touch.At.Y);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger == finger)
            WrapSpringRollSubController.instance?.OnDragResultSlideInputReceived(touch.At.X, touch.At.Y);
    }
}
