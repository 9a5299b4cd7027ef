using Kitchen.Foundation.Interface;

namespace Kitchen.Foundation.Input;

/// <summary>Tells a receiver each step of one finger. Another finger changes nothing.</summary>
public class SlideInputDetector : Component, IPressed, IReleased, IDragged, IEntered, ILeft
{
    public SlideInputReceiver? slideInputReceiver { get; set; } // the one on the object above unless given
    public int inputDetectorID { get; set; }
    public bool useLooseSlide { get; set; } // a finger may also come in from outside, and ends when it leaves

    protected Vector3 slideStartPosition { get; private set; }
    protected bool isPointerDown { get; private set; }

    private int pointerID;
    private bool isCurrentlyLooseSlide;
    private Vector3 lastPointerPosition;

    protected override void Created() => slideInputReceiver ??= Object.Parent?.Get<SlideInputReceiver>();

    /// <summary>A child may be at it already.</summary>
    protected override void SwitchedOn() => Pointer.BeginAnew();

    /// <summary>Nobody will tell it when the finger lifts.</summary>
    protected override void SwitchedOff()
    {
        if (isPointerDown)
            OnPointerUp(new(pointerID, lastPointerPosition.AsVector2(), default, Object, default));
    }

    public virtual void OnPointerDown(Touch touch)
    {
        if (isPointerDown)
        {
            isCurrentlyLooseSlide &= !IsMine(touch); // a press begins with an entry, which looked like a finger from beside
            return;
        }
        (isPointerDown, pointerID) = (true, touch.Finger);
        slideStartPosition = lastPointerPosition = new(touch.At, 0);
        slideInputReceiver.Alive()?.OnTouchInputReceived(true, touch, Object, inputDetectorID);
    }

    public virtual void OnDrag(Touch touch)
    {
        if (!IsMine(touch))
            return;
        var step = new Vector3(touch.At, 0) - lastPointerPosition;
        lastPointerPosition = new(touch.At, 0);
        slideInputReceiver.Alive()?.OnSlideInputReceived(touch, step.Y, step.X, Object, inputDetectorID);
    }

    public virtual void OnPointerUp(Touch touch)
    {
        if (!IsMine(touch))
            return;
        slideInputReceiver.Alive()?.OnTouchInputReceived(false, touch, Object, inputDetectorID);
        isPointerDown = isCurrentlyLooseSlide = false;
    }

    public virtual void OnPointerEnter(Touch touch)
    {
        if (!useLooseSlide || isPointerDown)
            return;
        isCurrentlyLooseSlide = true;
        OnPointerDown(touch);
    }

    public virtual void OnPointerExit(Touch touch)
    {
        if (isCurrentlyLooseSlide && IsMine(touch))
            OnPointerUp(touch);
    }

    protected override void AfterUpdate()
    {
        if (isPointerDown)
            slideInputReceiver.Alive()?.ForgetStep();
    }

    protected bool IsLoose => isCurrentlyLooseSlide;

    /// <summary>From now on this finger counts instead of the one before.</summary>
    protected void Follow(int finger, bool isLoose) => (pointerID, isCurrentlyLooseSlide) = (finger, isLoose);

    protected bool IsMine(Touch touch) => isPointerDown && touch.Finger == pointerID;

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    void IEntered.Entered(Touch touch) => OnPointerEnter(touch);

    void ILeft.Left(Touch touch) => OnPointerExit(touch);
}

/// <summary>What a stage learns of a slide, in pixels.</summary>
public class SlideInputReceiver : BaseUIController
{
    public Action? onSlideInputReceivedCallBack { get; set; }
    public Action? onPointerDownInputRecievedCallBack { get; set; }
    public Action? onPointerUpInputReceivedCallBack { get; set; }

    public Vector2 pointerDownPosition { get; private set; }
    public Vector2 pointerUpPosition { get; private set; }
    public Vector2 currentPointerPosition { get; private set; }
    public Vector2 lastDragDistance { get; private set; } // its y only within the callback
    public Vector2 accumulatedDistance { get; private set; } // of all slides
    public bool isPointerDown { get; private set; }

    public virtual void OnSlideInputReceived(
        Touch eventData,
        float verticalDistance,
        float horizontalDistance,
        SceneObject sender,
        int inputID
    )
    {
        lastDragDistance = new(horizontalDistance, verticalDistance);
        accumulatedDistance += lastDragDistance;
        currentPointerPosition = eventData.At;
        onSlideInputReceivedCallBack?.Invoke();
    }

    public virtual void OnTouchInputReceived(bool isDown, Touch eventData, SceneObject sender, int inputID)
    {
        isPointerDown = isDown;
        if (isDown)
            pointerDownPosition = eventData.At;
        else
            pointerUpPosition = eventData.At;
        (isDown ? onPointerDownInputRecievedCallBack : onPointerUpInputReceivedCallBack)?.Invoke();
    }

    internal void ForgetStep() => lastDragDistance = lastDragDistance with { Y = 0 };
}
