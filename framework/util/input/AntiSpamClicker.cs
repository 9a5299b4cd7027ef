namespace Kelvo.Zanbo;

public enum AntiSpamClickMode
{
    MouseDown = 0,
    MouseClick = 1,
}

/// <summary>Lets through one click in a while, however fast a finger taps. The first second of the game is such a while.</summary>
public abstract class ClickGate : Component
{
    private float lastClickRealTime;

    public event EventHandler? Click;

    public Action? clickEvent { get; set; }
    public AntiSpamClickMode clickMode { get; set; } = AntiSpamClickMode.MouseClick;

    internal float _interval { get; set; } = 1; // seconds
    private protected bool IsClosed => _interval > Time.Real - lastClickRealTime;

    private protected void Fire()
    {
        if (IsClosed)
            return;
        lastClickRealTime = Time.Real;
        Click?.Invoke(this, EventArgs.Empty);
        clickEvent?.Invoke();
    }
}

/// <summary>For a part of the interface. With a button beside it, the button decides what a click is.</summary>
public sealed class AntiSpamClicker : ClickGate
{
    protected override void Created()
    {
        if (Object.Get<Button>() is { } button)
            button.Clicked += Fire;
        else if (clickMode == AntiSpamClickMode.MouseClick)
            Object.Add(new TouchArea { Clicked = _ => Fire() });
        else
            Object.Add(new TouchArea { Pressed = _ => Fire() });
    }
}

/// <summary>For a thing in the world that a finger can reach.</summary>
public sealed class AntiSpamClicker3D : ClickGate
{
    private bool isMouseDown;
    private Vector2 lastMousePoint;

    protected override void Update()
    {
        if (IsClosed || !(Pointer.WentDown || Pointer.WentUp) || !UniversalRaycaster.IsOnTop(Object))
            return;
        if (Pointer.WentDown && clickMode == AntiSpamClickMode.MouseDown)
            Fire();
        else if (Pointer.WentDown)
            (isMouseDown, lastMousePoint) = (true, Pointer.At);
        else if (isMouseDown)
        {
            isMouseDown = false;
            if (Vector2.Distance(Pointer.At, lastMousePoint) < Pointer.DragThreshold)
                Fire();
        }
    }
}

/// <summary>Tells a button's clicks with their sender.</summary>
public sealed class ButtonEvent : Component
{
    public event EventHandler? Click;

    public Button Button { get; private set; } = null!;

    protected override void Created()
    {
        Button = Object.Get<Button>() ?? Object.Add<Button>();
        Button.Clicked += () => Click?.Invoke(this, EventArgs.Empty);
    }
}
