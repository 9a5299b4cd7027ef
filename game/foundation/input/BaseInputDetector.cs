namespace Kitchen.Foundation.Input;

/// <summary>Notices what a finger does on its rectangle.</summary>
public class BaseInputDetector : Component, IPressed, IReleased, IDragged, IEntered, ILeft
{
    public int inputDetectorID { get; set; }
    public Action? onPointerEnterAction { get; set; }
    public Action? onPointerExitAction { get; set; }
    public Action? onPointerDownAction { get; set; }
    public Action? onPointerUpAction { get; set; }
    public Action? onDragAction { get; set; }

    protected Element? mRectTransform { get; private set; }

    public void InitActions(Action? pointerDown, Action? pointerUp, Action? drag) =>
        (onPointerDownAction, onPointerUpAction, onDragAction) = (pointerDown, pointerUp, drag);

    protected override void Created() => mRectTransform = Object.Get<Element>();

    /// <summary>Where the receiver usually is: on the object above.</summary>
    protected T? OfParent<T>()
        where T : class => Object.Parent?.Get<T>();

    public virtual void OnPointerDown(Touch touch) => onPointerDownAction?.Invoke();

    public virtual void OnPointerUp(Touch touch) => onPointerUpAction?.Invoke();

    public virtual void OnDrag(Touch touch) => onDragAction?.Invoke();

    public virtual void OnPointerEnter(Touch touch) => onPointerEnterAction?.Invoke();

    public virtual void OnPointerExit(Touch touch) => onPointerExitAction?.Invoke();

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    void IEntered.Entered(Touch touch) => OnPointerEnter(touch);

    void ILeft.Left(Touch touch) => OnPointerExit(touch);
}
