using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>It is dragged over a plane that somebody else knows: the worktop.</summary>
public interface IPlaneDragging
{
    /// <summary>Through the thing's place; its up is the plane's.</summary>
    void SetDraggingPlane(SceneObject trans);
}

/// <summary>Before a drag begins. Who listens may forbid it.</summary>
public sealed class PlaneDragStartEventArgs : EventArgs
{
    public bool Draggaable { get; set; } = true;
}

/// <summary>A thing that follows the finger over a plane and flies back when it is let go, unless somebody takes it.</summary>
public class PlaneDragging : Component, IPlaneDragging, ITaken
{
    private const float FlyBackTime = 0.5f; // seconds
    private const float Reach = 10; // from the camera

    public Vector3 dragOffset { get; set; }
    public SceneObject? colliderObj { get; set; } // touched instead of the thing itself

    /// <summary>Whether others allow it.</summary>
    public bool Draggable
    {
        get;
        set
        {
            if (value && !field)
                BeginListening();
            field = value;
        }
    }
    public bool IsDragging => isDragging;

    /// <summary>A quick child holds it already.</summary>
    protected virtual void BeginListening() => Pointer.BeginAnew();

    public event EventHandler<PlaneDragStartEventArgs>? BeforeDrag;
    public event EventHandler? OnDragStart;
    public event EventHandler? OnMouseUp;

    protected bool isDragging { get; set; }
    protected bool HasWorked { get; set; } // something has come of this drag, though the thing goes home
    protected bool canDragInternally { get; set; } = true; // not while it flies back
    protected Vector3 origin { get; private set; }

    private Vector3 mouseOffset,
        home; // the origin within its parent, which may still be on its way
    private Plane plane = new(Vector3.UnitY, 0);
    private Tween? wayHome;
    private bool isAwaited; // a finger wanted it on that way

    public bool CanDrag => Draggable && canDragInternally;
    bool ITaken.CanBeTaken => CanDrag;

    public virtual void SetDraggingPlane(SceneObject trans)
    {
        var up = Vector3.Transform(Vector3.UnitY, trans.WorldTurn);
        plane = new(up, -Vector3.Dot(up, trans.WorldAt));
    }

    protected override void FirstFrame()
    {
        canDragInternally = true;
        colliderObj ??= Object;
    }

    protected override void Update()
    {
        if (Draggable && Pointer.WentDown && wayHome is { HasEnded: false })
            Await();
        isAwaited &= Pointer.IsDown;
        if (!CanDrag)
            return;
        if (Pointer.WentDown || isAwaited)
            OnMouseButtonDown();
        else if (Pointer.IsDown || (Pointer.WentUp && isDragging))
            OnMouseButton(); // also the last bit of the way
        if (Pointer.WentUp)
            OnMouseButtonUp();
    }

    /// <summary>Who takes it again before it is home has it as soon as it is there.</summary>
    private void Await()
    {
        isAwaited = FFU.IsFirstToTake(colliderObj!, Reach, 1 << colliderObj!.Layer);
        mouseOffset = Aside();
    }

    private bool IsBelowFinger() => FFU.DoRaycastFromMouse(colliderObj!, Reach, 1 << colliderObj!.Layer);

    /// <summary>So far from its middle it is held.</summary>
    private Vector3 Aside() =>
        (Camera.FromScreen(new(Pointer.At, Camera.ToScreen(Object.WorldAt).Z)) - Object.WorldAt) with
        {
            Y = 0,
        };

    protected virtual void OnMouseButtonDown()
    {
        bool wasAwaited = isAwaited;
        isAwaited = false;
        if (isDragging || !(wasAwaited || IsBelowFinger()))
            return;
        Log.Info("点击");
        var start = new PlaneDragStartEventArgs();
        BeforeDrag?.Invoke(this, start);
        if (!start.Draggaable)
            return;
        (isDragging, HasWorked) = (true, false);
        (origin, home) = (Object.WorldAt, Object.At);
        if (!wasAwaited)
            mouseOffset = Aside();
        Move();
        Object.Rise(origin);
        OnStartDrag();
    }

    protected virtual void OnMouseButton()
    {
        if (!isDragging)
            return;
        Move();
        OnDragging();
    }

    protected virtual void OnMouseButtonUp()
    {
        if (!isDragging)
            return;
        (canDragInternally, isDragging) = (false, false);
        wayHome = Object.MoveLocalTo(home, FlyBackTime).With(ended: () => canDragInternally = true);
        OnMouseUp?.Invoke(this, EventArgs.Empty);
        if (!HasWorked && Draggable && !canDragInternally) // or somebody has taken it
            Sounds.GoesHome();
    }

    protected virtual void OnDragging() { }

    protected virtual void OnStartDrag() => OnDragStart?.Invoke(this, EventArgs.Empty);

    private void Move()
    {
        var point = FFU.WorldPointFromRay(plane, Camera.Ray(Pointer.At), out bool success);
        if (success)
            Object.WorldAt = point - mouseOffset + dragOffset;
    }
}
