using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>Food on a dish that is carried onto the mat; beside it, it is back where it was.</summary>
public sealed class SuShiRollStageIngredientController : Component, IPressed, IDragged, IReleased
{
    private const float Nearer = 0.8f; // while it is carried, of its distance from the camera

    private const float FallTime = 0.15f; // seconds
    public static readonly Vector3 OnTheMat = new(1.25f, 1, 1); // its size: its dish is narrower

    public string ingredientVoiceKey { get; set; } = "";
    public bool isDragging { get; private set; }
    public bool isDraggingSuccessful { get; private set; }

    private Collider? selfCollider,
        targetCollider;
    private SceneObject selfIngredientParent = null!; // what moves
    private SceneObject droppingPosition = null!;
    private Vector3 originalPosition;
    private float distanceToMainCamera;
    private int finger;
    private Vector3 home; // on its plate, which may still be on its way

    private static Camera? View => SuShiRollCameraController.instance?.Object.Get<Camera>();

    /// <summary>From now on it can be taken.</summary>
    public void Reset(Collider target, SceneObject drop)
    {
        selfCollider = Object.Get<Collider>();
        selfIngredientParent = Object[SlidingTray.Food];
        (targetCollider, droppingPosition) = (target, drop);
        target.IsOn = true;
        Pointer.BeginAnew(); // a quick child holds it already
        (isDragging, isDraggingSuccessful) = (false, false);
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
        (isDragging, finger) = (true, touch.Finger);
        (originalPosition, home) = (selfIngredientParent.WorldAt, selfIngredientParent.At);
        distanceToMainCamera = Nearer * Vector3.Distance(originalPosition, camera.Object.WorldAt);
        foreach (var piece in selfIngredientParent.Children)
            piece.Get<Body>()?.IsHeld = true;
        Follow(touch);
    }

    void IDragged.Dragged(Touch touch) => Follow(touch);

    private void Follow(Touch touch)
    {
        if (isDragging && touch.Finger == finger && View is { } camera)
            selfIngredientParent.WorldAt = camera.FromScreen(new(touch.At, distanceToMainCamera));
    }

    void IReleased.Released(Touch touch)
    {
        if (!isDragging || touch.Finger != finger || View is not { } camera)
            return;
        isDragging = false;
        if (!targetCollider!.Hit(camera.Ray(touch.At), camera.Far, out _))
        {
            selfIngredientParent.FlyBack(home);
            return;
        }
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
