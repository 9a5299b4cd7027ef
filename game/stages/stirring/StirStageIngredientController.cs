/*
 * Lets one finger carry the food from a plate to the bowl. OnPointerDown puts the food's parent
 * into the hand, OnDrag lets it follow, and OnPointerUp asks the hand whether it was let go over
 * the target; if so, Drop gives it to the sub controller. The camera and the target collider have
 * to be set before the first touch.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>On a plate: the finger takes all that lies on it, but not the plate.</summary>
public sealed class StirStageIngredientController : SlideInputDetector
{
    public string voiceKey { get; set; } = "";

    public float distanceToCamera => hand.Distance;
    public Vector3 originalPosition => hand.Origin;
    public Camera targetCamera => hand.Eye;

    private readonly InHand hand = new();
    private Collider dropTargetCollider = null!;
    private SceneObject ingredientParent = null!;

    public void SetCamera(Camera camera) => hand.Eye = camera;

    public void SetDropTargetCollider(Collider collider) => dropTargetCollider = collider;

    protected override void Created() => ingredientParent = Object[SlidingTray.Food];

    public override void OnPointerDown(Touch touch)
    {
        if (isPointerDown)
            return;
        base.OnPointerDown(touch);
        hand.Take(ingredientParent, touch.At);
        Sounds.Answer(voiceKey);
        Sounds.Take();
    }

    public override void OnDrag(Touch touch)
    {
        if (IsMine(touch))
            hand.Follow(touch.At);
    }

    public override void OnPointerUp(Touch touch)
    {
        if (!IsMine(touch))
            return;
        base.OnPointerUp(touch);
        if (hand.LetGo(touch.At, dropTargetCollider))
            Drop();
    }

    /// <summary>
    /// The places are noted before the hand-over, because afterwards the pieces may have another
    /// parent and stand elsewhere. Each one then flies from where the player last saw it.
    /// </summary>
    private void Drop()
    {
        (SceneObject Piece, Vector3 Seen)[] pieces =
        [
            .. ingredientParent.Children.Select(piece => (piece, piece.WorldAt)),
        ];
        StirStageSubMainController.instance!.DropIngredientToContainer(ingredientParent);
        foreach (var (piece, seen) in pieces)
            piece.FlyFrom(seen);
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
    }
}
