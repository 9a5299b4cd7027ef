using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Mixer;

/// <summary>A plate of food. The finger takes all that lies on it and lets it fall into the jar.</summary>
public sealed class MixerIngredientController : Component, IPressed, IReleased, IDragged
{
    private const float Nearer = 0.7f; // carried food, of its distance from the camera
    private static readonly Vector3 outOfSight = new(100);

    public string ingredientVoiceKey { get; set; } = "";

    public Collider selfCollider { get; private set; } = null!;
    public SceneObject selfIngredientParent { get; private set; } = null!;
    public Collider targetCollider { get; private set; } = null!;
    public SceneObject targetIngredientParent { get; private set; } = null!;
    public SceneObject droppingPosition { get; private set; } = null!;
    public bool isDragging { get; private set; }
    public bool isDraggingSuccessful { get; private set; }
    public Vector3 originalPosition { get; private set; }
    public float distanceToMainCamera { get; private set; }

    private Vector3 place; // on the plate, which may still be on its way
    private int finger;

    public void Reset(Collider target, SceneObject targetIngredientP, SceneObject dropPoint)
    {
        selfCollider = Object.Get<Collider>()!;
        selfIngredientParent = Object[SlidingTray.Food];
        (targetCollider, targetIngredientParent, droppingPosition) = (target, targetIngredientP, dropPoint);
        isDragging = isDraggingSuccessful = false;
    }

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    public void OnPointerDown(Touch touch)
    {
        if (isDragging || isDraggingSuccessful || !IsHit(selfCollider, touch))
            return;
        Sounds.Take();
        Sounds.Answer(ingredientVoiceKey);
        (isDragging, finger) = (true, touch.Finger);
        (originalPosition, place) = (selfIngredientParent.WorldAt, selfIngredientParent.At);
        distanceToMainCamera = Nearer * Vector3.Distance(originalPosition, Camera.Object.WorldAt);
        foreach (var piece in selfIngredientParent.Children)
            piece.Get<Body>()?.IsHeld = true;
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (isDragging && touch.Finger == finger)
            selfIngredientParent.WorldAt = Camera.FromScreen(new(touch.At, distanceToMainCamera));
    }

    public void OnPointerUp(Touch touch)
    {
        if (!isDragging || touch.Finger != finger)
            return;
        isDragging = false;
        if (IsHit(targetCollider, touch))
            Drop();
        else
            selfIngredientParent.FlyBack(place);
    }

    private void Drop()
    {
        isDraggingSuccessful = true;
        selfIngredientParent.WorldAt = droppingPosition.WorldAt;
        selfCollider.IsOn = targetCollider.IsOn = false;
        for (int i = selfIngredientParent.Children.Count - 1; i >= 0; i--)
        {
            var piece = selfIngredientParent.Children[i];
            if (piece.Get<Body>() is { } body)
            {
                body.IsHeld = false;
                continue;
            }
            piece.MoveUnder(null);
            piece.WorldAt = outOfSight;
        }
    }

    private bool IsHit(Collider collider, Touch touch) => collider.Hit(Camera.Ray(touch.At), Camera.Far, out _);
}
