namespace Engine;

/// <summary>
/// What a finger does to an object. `At` and `Way` (since the last event) in pixels; `Point` is the spot in the world,
/// on a drag at the depth where the press met the object. `WasLifted`: on a release, the finger itself has left the glass.
/// </summary>
public readonly record struct Touch(
    int Finger,
    Vector2 At,
    Vector2 Way,
    SceneObject Object,
    Vector3 Point,
    Vector2 PressedAt = default,
    bool WasLifted = false
);

// A touch goes to the object hit or to the nearest one above it with a handler of that kind. Whoever took the press keeps
// drag and release, wherever the finger goes.
public interface IPressed
{
    void Pressed(Touch touch);
}

public interface IReleased
{
    void Released(Touch touch);
}

public interface IClicked
{
    void Clicked(Touch touch);
}

public interface ISelected
{
    void Selected(Touch touch);
}

public interface IDragBegun
{
    void DragBegun(Touch touch);
}

public interface IDragged
{
    void Dragged(Touch touch);
}

public interface IDragEnded
{
    void DragEnded(Touch touch);
}

public interface IEntered
{
    void Entered(Touch touch);
}

public interface ILeft
{
    void Left(Touch touch);
}

/// <summary>A part of the interface that hides the presses it gets from <see cref="Pointer"/>.</summary>
internal interface ITakesPress;

/// <summary>A finger holds it down for a while. Where others would count as a resting hand, that one goes on.</summary>
public interface IHeldDown;

/// <summary>
/// Binds touches of its object to operations; what isn't bound goes on to the objects above. `Rubbed` is called each frame
/// while a finger moves over it, or has been pressed on it and moves anywhere.
/// </summary>
public sealed class TouchArea : Component
{
    public Action<Touch>? Pressed { get; set; }
    public Action<Touch>? Released { get; set; }
    public Action<Touch>? Clicked { get; set; }
    public Action<Touch>? Selected { get; set; }
    public Action<Touch>? DragBegun { get; set; }
    public Action<Touch>? Dragged { get; set; }
    public Action<Touch>? DragEnded { get; set; }
    public Action<Touch>? Entered { get; set; }
    public Action<Touch>? Left { get; set; }
    public Action? Rubbed { get; set; }
}
