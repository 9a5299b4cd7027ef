namespace Kitchen.Blocks.Dragging;

/// <summary>Food that a press on one thing picks up and a release over another one drops. Each stage of the game has dragging of its own.</summary>
public class DragIngredient : Component, IPressed, IReleased, IDragged
{
    public bool isDraggingFinished { get; private set; }
    public Collider? dragDetectCollider { get; private set; }
    public Collider? dropDetectCollider { get; private set; }
    public SceneObject ingredientParent { get; private set; } = null!; // it moves
    public SceneObject ingredientDropParent { get; private set; } = null!;
    public Vector3 ingredientDropOffset { get; private set; }
    public float draggingDistanceMultiplier { get; private set; } = 1; // of its distance from the camera
    public Camera referenceCamera { get; private set; } = null!;
    public Action? onStartDragEvent { get; private set; }
    public Action? onFinishDropEvet { get; private set; }
    public bool isDragging { get; private set; }
    public Vector3 ingredientParentOriginalPosition { get; private set; }

    private int finger;

    public virtual void Reset(
        Collider drag,
        Collider drop,
        SceneObject ingredient,
        SceneObject dropParent,
        Vector3 dropOffset,
        float dragDistanceMultiplier,
        Camera cam,
        Action startDrag,
        Action finishDrop
    )
    {
        (dragDetectCollider, dropDetectCollider) = (drag, drop);
        (ingredientParent, ingredientDropParent, ingredientDropOffset) = (ingredient, dropParent, dropOffset);
        (draggingDistanceMultiplier, referenceCamera) = (dragDistanceMultiplier, cam);
        (onStartDragEvent, onFinishDropEvet) = (startDrag, finishDrop);
        isDragging = isDraggingFinished = false;
    }

    protected override void SwitchedOff() => isDragging = false; // nobody will tell it when the finger lifts

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    public virtual void OnPointerDown(Touch touch)
    {
        if (isDragging || !IsHit(dragDetectCollider, touch))
            return;
        finger = touch.Finger;
        ingredientParentOriginalPosition = ingredientParent.WorldAt;
        onStartDragEvent?.Invoke();
        isDragging = true;
    }

    public virtual void OnDrag(Touch touch)
    {
        if (!isDragging || touch.Finger != finger)
            return;
        float far = Vector3.Distance(ingredientParentOriginalPosition, referenceCamera.Object.WorldAt);
        ingredientParent.WorldAt = referenceCamera.FromScreen(new(touch.At, far * draggingDistanceMultiplier));
    }

    public virtual void OnPointerUp(Touch touch)
    {
        if (!isDragging || touch.Finger != finger)
            return;
        isDragging = false;
        if (!IsHit(dropDetectCollider, touch))
        {
            ingredientParent.WorldAt = ingredientParentOriginalPosition;
            return;
        }
        ingredientParent.WorldAt = ingredientDropParent.WorldAt + ingredientDropOffset;
        onFinishDropEvet?.Invoke();
        isDraggingFinished = true;
    }

    private bool IsHit(Collider? collider, Touch touch) =>
        collider?.Hit(referenceCamera.Ray(touch.At), referenceCamera.Far, out _) == true;
}
