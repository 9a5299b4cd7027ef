namespace Engine;

/// <summary>
/// What a finger does to an object. `At` and `Way` (since the last event) in pixels; `Point` is the spot in the world.
/// </summary>
public readonly record struct Touch(int Finger, Vector2 At, Vector2 Way, SceneObject Object, Vector3 Point, Vector2 PressedAt = default);

// A touch goes to the object hit or to the nearest one above it with a handler of that kind. Whoever took the press keeps
// drag and release, wherever the finger goes.
public interface IPressed { void Pressed(Touch touch); }
public interface IReleased { void Released(Touch touch); }
public interface IClicked { void Clicked(Touch touch); }
public interface ISelected { void Selected(Touch touch); }
public interface IDragBegun { void DragBegun(Touch touch); }
public interface IDragged { void Dragged(Touch touch); }
public interface IDragEnded { void DragEnded(Touch touch); }
public interface IEntered { void Entered(Touch touch); }
public interface ILeft { void Left(Touch touch); }

/// <summary>Binds touches of its object to operations. `Rubbed` is called each frame while a finger moves over it.</summary>
public sealed class TouchArea : Component, IPressed, IReleased, IClicked, IDragBegun, IDragged, IDragEnded, IEntered, ILeft
{
    public Action<Touch>? Pressed { get; set; }
    public Action<Touch>? Released { get; set; }
    public Action<Touch>? Clicked { get; set; }
    public Action<Touch>? DragBegun { get; set; }
    public Action<Touch>? Dragged { get; set; }
    public Action<Touch>? DragEnded { get; set; }
    public Action<Touch>? Entered { get; set; }
    public Action<Touch>? Left { get; set; }
    public Action? Rubbed { get; set; }

    void IPressed.Pressed(Touch touch) => Pressed?.Invoke(touch);
    void IReleased.Released(Touch touch) => Released?.Invoke(touch);
    void IClicked.Clicked(Touch touch) => Clicked?.Invoke(touch);
    void IDragBegun.DragBegun(Touch touch) => DragBegun?.Invoke(touch);
    void IDragEnded.DragEnded(Touch touch) => DragEnded?.Invoke(touch);
    void IEntered.Entered(Touch touch) => Entered?.Invoke(touch);
    void ILeft.Left(Touch touch) => Left?.Invoke(touch);

    void IDragged.Dragged(Touch touch)
    {
        Dragged?.Invoke(touch);
        Rubbed?.Invoke();
    }
}
