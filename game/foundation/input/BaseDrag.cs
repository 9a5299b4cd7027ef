using Kitchen.Foundation.Helpers;

namespace Kitchen.Foundation.Input;

/// <summary>
/// A thing that a finger takes along, at its own distance from the camera. Where to is decided by whoever derives from it:
/// by itself nothing moves.
/// </summary>
public class BaseDrag : Component, ITaken
{
    public bool raycastAll { get; set; } = true; // also with something else in front of it
    public SceneObject? meshCollider { get; set; } // touched instead of the thing itself
    public bool isCanDrag
    {
        get;
        set
        {
            if (value && !field)
                Pointer.BeginAnew(); // a quick child holds it already
            field = value;
        }
    } = true;

    bool ITaken.CanBeTaken => isCanDrag;
    bool ITaken.IsTakenThroughOthers => raycastAll;

    public bool isDrag { get; protected set; }
    protected Vector3 offset { get; private set; }
    protected SceneObject dragTarget { get; private set; } = null!;

    protected override void FirstFrame() => dragTarget = meshCollider.Alive() ?? Object;

    protected override void SwitchedOff() => isDrag = false;

    protected override void Update()
    {
        if (Pointer.WentDown)
        {
            if (raycastAll ? FFU.DoRaycastFromMouseAll(dragTarget) : FFU.DoRaycastFromMouse(dragTarget))
                OnDowm(Object);
        }
        else if (isDrag)
            OnDrag(); // also the last bit of the way
        if (!Pointer.WentUp)
            return;
        if (isDrag)
            DragOver();
        isDrag = false;
    }

    public void OnDowm(SceneObject obj)
    {
        if (!isCanDrag || FFU.IsTouchCountGreaterOne())
            return;
        isDrag = true;
        offset = BelowFinger() - Object.WorldAt;
        DragBegin(obj);
    }

    public void OnDrag() => OnDraging(BelowFinger() - offset);

    protected virtual void DragBegin(SceneObject obj) { }

    protected virtual void OnDraging(Vector3 posi) { }

    protected virtual void DragOver() { }

    public void SetDragObjLayer(string layeName) => Object.SetLayer(layeName, below: true);

    /// <summary>The same place below the finger, as high as the thing is now.</summary>
    protected Vector3 AtOwnHeight(Vector3 posi)
    {
        var ray = Camera.Ray(Pointer.At);
        return posi + ray.Way * ((Object.WorldAt.Y - posi.Y) / ray.Way.Y);
    }

    private Vector3 BelowFinger() => Camera.FromScreen(new(Pointer.At, Camera.ToScreen(Object.WorldAt).Z));
}

public enum BaseDragDiretionEnum
{
    up,
    left,
    down,
    right,
}

/// <summary>Decides once, after the first part of the way, where a drag leads.</summary>
public class BaseDragDirection : BaseDrag
{
    public float distan { get; set; } = 0.1f; // of the screen
    public BaseDragDiretionEnum direction { get; private set; }
    protected bool thisDirection { get; private set; } // it has been decided

    private Vector2 startMousPosi;

    protected override void DragBegin(SceneObject obj) => (thisDirection, startMousPosi) = (false, Pointer.At);

    protected override void OnDraging(Vector3 posi)
    {
        var way = Pointer.At - startMousPosi;
        if (thisDirection || (way / Window.Size).Length() <= distan)
            return;
        direction =
            MathF.Abs(way.X) > MathF.Abs(way.Y)
                ? way.X < 0
                    ? BaseDragDiretionEnum.left
                    : BaseDragDiretionEnum.right
                : way.Y < 0
                    ? BaseDragDiretionEnum.down
                    : BaseDragDiretionEnum.up;
        thisDirection = true;
        Direction(direction);
    }

    protected virtual void Direction(BaseDragDiretionEnum baseDragDiretionEnum) { }
}
