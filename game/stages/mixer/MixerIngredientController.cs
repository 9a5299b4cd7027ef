/*
 * Lets a finger carry the whole contents of a plate to the jar, once. Reset has to come first,
 * since it finds the plate's own parts and takes the target. Then press, drag and release go
 * through `hand`, which carries the food's parent and tells whether the release met the target; if
 * so, Drop sets the food at the dropping position and frees it.
 */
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
    public bool isDragging => hand.IsHeld;
    public bool isDraggingSuccessful { get; private set; }
    public Vector3 originalPosition => hand.Origin;
    public float distanceToMainCamera => hand.Distance;

    private readonly InHand hand = new();

    public void Reset(Collider target, SceneObject targetIngredientP, SceneObject dropPoint)
    {
        selfCollider = Object.Get<Collider>()!;
        selfIngredientParent = Object[SlidingTray.Food];
        (targetCollider, targetIngredientParent, droppingPosition) = (target, targetIngredientP, dropPoint);
        hand.Leave();
        isDraggingSuccessful = false;
    }

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    public void OnPointerDown(Touch touch)
    {
        // isDraggingSuccessful bars a second trip until Reset. The ray drops presses that miss
        // this plate's own collider.
        if (isDragging || isDraggingSuccessful || !selfCollider.Hit(Camera.Ray(touch.At), Camera.Far, out _))
            return;
        Sounds.Take();
        Sounds.Answer(ingredientVoiceKey);
        foreach (var piece in selfIngredientParent.Children)
            piece.Get<Body>()?.IsHeld = true;
        // Food that lies 2 away from the camera is carried 1.4 away, so it passes in front of what
        // stands around it.
        hand.Take(selfIngredientParent, touch, Nearer * hand.DistanceTo(selfIngredientParent));
    }

    public void OnDrag(Touch touch) => hand.Follow(touch);

    public void OnPointerUp(Touch touch)
    {
        if (hand.LetGo(touch, targetCollider))
            Drop();
    }

    private void Drop()
    {
        isDraggingSuccessful = true;
        selfIngredientParent.WorldAt = droppingPosition.WorldAt;
        // Both stay off until other code switches them on; Reset doesn't.
        selfCollider.IsOn = targetCollider.IsOn = false;
        // Goes backwards because MoveUnder(null) takes a child out of this list; forwards, the one
        // after it would be skipped.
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
}
