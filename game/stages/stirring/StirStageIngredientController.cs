using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>On a plate: the finger takes all that lies on it, but not the plate.</summary>
public sealed class StirStageIngredientController : SlideInputDetector
{
    private const float Nearer = 0.8f; // of the way from the camera
    private const float Quickness = 14; // the larger, the sooner it is where the finger has it
    private const float Hair = 0.0005f;

    public string voiceKey { get; set; } = "";

    private float distanceToCamera;
    private Vector3 originalPosition; // on the plate, which may still be coming
    private Vector3 behind; // so far one still sees the food from there
    private Camera targetCamera = null!;
    private Collider dropTargetCollider = null!;
    private SceneObject ingredientParent = null!;

    public void SetCamera(Camera camera) => targetCamera = camera;

    public void SetDropTargetCollider(Collider collider) => dropTargetCollider = collider;

    protected override void Created() => ingredientParent = Object[SlidingTray.Food];

    public override void OnPointerDown(Touch touch)
    {
        if (isPointerDown)
            return;
        base.OnPointerDown(touch);
        originalPosition = ingredientParent.At;
        distanceToCamera = Nearer * Vector3.Distance(ingredientParent.WorldAt, targetCamera.Object.WorldAt);
        Sounds.Answer(voiceKey);
        Sounds.Take();
    }

    public override void OnDrag(Touch touch)
    {
        if (IsMine(touch))
            Carry(targetCamera.FromScreen(new(touch.At, distanceToCamera)));
    }

    public override void OnPointerUp(Touch touch)
    {
        if (!IsMine(touch))
            return;
        base.OnPointerUp(touch);
        if (dropTargetCollider.Hit(targetCamera.Ray(touch.At), targetCamera.Far, out _))
        {
            Drop();
            return;
        }
        Carry(Object.ToWorld(originalPosition));
        Sounds.GoesHome();
    }

    /// <summary>All of it, also what is still seen on its way after a quick finger.</summary>
    private void Drop()
    {
        (SceneObject Piece, Vector3 Seen)[] pieces =
        [
            .. ingredientParent.Children.Select(piece => (piece, piece.WorldAt)),
        ];
        Shift(-behind);
        behind = default;
        StirStageSubMainController.instance!.DropIngredientToContainer(ingredientParent);
        foreach (var (piece, seen) in pieces)
            piece.FlyFrom(seen);
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
    }

    protected override void AfterUpdate()
    {
        base.AfterUpdate();
        if (behind == Vector3.Zero)
            return;
        var step = behind.Length() < Hair ? behind : behind * (1 - MathF.Exp(-Quickness * Time.Delta));
        behind -= step;
        Shift(-step);
    }

    /// <summary>It is there at once, and seen flying there.</summary>
    private void Carry(Vector3 to)
    {
        var way = ingredientParent.WorldAt - to;
        ingredientParent.WorldAt = to;
        behind += way;
        Shift(way);
    }

    private void Shift(Vector3 way)
    {
        foreach (var piece in ingredientParent.Children)
            piece.WorldAt += way;
    }
}
