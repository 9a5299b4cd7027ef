using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>Food on a dish that is carried onto the mat; beside it, it is back where it was.</summary>
public sealed class SuShiRollStageIngredientController : Component, IPressed, IDragged, IReleased
{
    private const float FallTime = 0.15f; // seconds
    public static readonly Vector3 OnTheMat = new(1.25f, 1, 1); // its size: its dish is narrower

    public string ingredientVoiceKey { get; set; } = "";
    public bool isDragging => hand.IsHeld;
    public bool isDraggingSuccessful { get; private set; }
    public Vector3 originalPosition => hand.Origin;
    public float distanceToMainCamera => hand.Distance;

    private Collider? selfCollider,
        targetCollider;
    private SceneObject selfIngredientParent = null!; // what moves
    private SceneObject droppingPosition = null!;
    private readonly InHand hand = new();

    private static Camera? View => SuShiRollCameraController.instance?.Object.Get<Camera>();

    /// <summary>From now on it can be taken.</summary>
    public void Reset(Collider target, SceneObject drop)
    {
        selfCollider = Object.Get<Collider>();
        selfIngredientParent = Object[SlidingTray.Food];
        (targetCollider, droppingPosition) = (target, drop);
        target.IsOn = true;
        Pointer.BeginAnew(); // a quick child holds it already
        hand.Leave();
        isDraggingSuccessful = false;
    }

    void IPressed.Pressed(Touch touch)
    {
        if (isDragging || isDraggingSuccessful || selfCollider == null || View is not { } camera)
            return;
        Log.Info($"SuShiRollCameraController.instance.mCamera={camera.Object.Name}");
        if (!selfCollider.Hit(camera.Ray(touch.At), camera.Far, out _))
            return;
        if (ingredientVoiceKey != "")
            AudioManager.Play(Sounds.WholeKey(ingredientVoiceKey));
        AudioManager.Play(Sfx.FillingIsTaken, AudioPlayMode.Multiple);
        foreach (var piece in selfIngredientParent.Children)
            piece.Get<Body>()?.IsHeld = true;
        hand.Take(selfIngredientParent, touch);
    }

    void IDragged.Dragged(Touch touch) => hand.Follow(touch);

    void IReleased.Released(Touch touch)
    {
        if (!hand.LetGo(touch, targetCollider!))
            return;
        selfCollider!.IsOn = false;
        if (selfIngredientParent.Children is [var first, ..] && first.Get<Animator>() is { } acts)
        {
            selfIngredientParent.MoveUnder(droppingPosition.Parent);
            selfIngredientParent.WorldAt = droppingPosition.WorldAt;
            acts.Trigger("set");
        }
        else
        {
            selfIngredientParent.MoveTo(droppingPosition.WorldAt, FallTime);
            selfIngredientParent.ScaleTo(OnTheMat, FallTime);
        }
        isDraggingSuccessful = true;
    }
}
