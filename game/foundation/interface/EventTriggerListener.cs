namespace Kitchen.Foundation.Interface;

/// <summary>Tells one listener for each kind of touch which object was meant.</summary>
public sealed class EventTriggerListener : Component, IClicked, IPressed, IReleased, IEntered, ILeft, ISelected
{
    public delegate void VoidDelegate(SceneObject thing);

    public VoidDelegate? onClick { get; set; }
    public VoidDelegate? onDown { get; set; }
    public VoidDelegate? onUp { get; set; }
    public VoidDelegate? onEnter { get; set; }
    public VoidDelegate? onExit { get; set; }
    public VoidDelegate? onSelect { get; set; }
    public VoidDelegate? onUpdateSelect { get; set; } // each frame, until something else is chosen

    /// <summary>The object's own; it gets one if it has none.</summary>
    public static EventTriggerListener Get(SceneObject thing) =>
        thing.Get<EventTriggerListener>() ?? thing.Add<EventTriggerListener>();

    protected override void Update()
    {
        if (onUpdateSelect != null && Pointer.Selected == Object)
            onUpdateSelect(Object);
    }

    void IClicked.Clicked(Touch touch) => onClick?.Invoke(Object);

    void IPressed.Pressed(Touch touch) => onDown?.Invoke(Object);

    void IReleased.Released(Touch touch) => onUp?.Invoke(Object);

    void IEntered.Entered(Touch touch) => onEnter?.Invoke(Object);

    void ILeft.Left(Touch touch) => onExit?.Invoke(Object);

    void ISelected.Selected(Touch touch) => onSelect?.Invoke(Object);
}
