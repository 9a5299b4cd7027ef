using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>The cut roll is carried onto its plate, which grows meanwhile.</summary>
public sealed class DragController : Component
{
    private const float ResizeTime = 0.12f; // seconds
    private const float Nearer = 0.9f; // while it is carried, of the point's distance from the camera

    // sizes
    private const float Grabbed = 0.5f; // the roll on the finger
    public const float Eager = 0.9f; // the plate that waits for it
    public const float Calm = 0.61f; // the plate otherwise

    public required SceneObject ingredientComponentParent { get; init; } // the mat with the roll
    public required SceneObject DragPoint { get; init; } // a little nearer to the camera than this the roll is carried
    public required SceneObject Served { get; init; } // appears instead of both
    public SceneObject ingredientContainer { get; set; } = null!; // the plate, as soon as it comes
    public SlideInputReceiver Finger { get; set; } = null!; // that carries it

    public bool isGrabbingIngredient => hand.IsHeld;
    public float ingredientGrabDistance => hand.Distance / Nearer;
    public Vector3 oriPos => hand.Home;

    private readonly InHand hand = new();
    private Vector3 oriScale;

    public void GrabIngredient()
    {
        Log.Info("寿司");
        if (isGrabbingIngredient)
            return;
        Log.Info("点击寿司");
        Sounds.Take();
        var roll = ingredientComponentParent;
        Tweens.Stop(roll, complete: true); // it may still be growing back
        oriScale = roll.Scale;
        roll.ScaleTo(Grabbed, ResizeTime);
        hand.Take(roll, Finger.pointerDownPosition, Nearer * hand.DistanceTo(DragPoint));
        ingredientContainer.ScaleTo(Eager, ResizeTime);
    }

    public void DragIngredient() => hand.Follow(Finger.currentPointerPosition);

    public void DropIngredient()
    {
        if (!isGrabbingIngredient)
            return;
        ingredientContainer.Scale = new(Eager); // all of it counts, however quick the finger was
        if (hand.LetGo(Finger.pointerUpPosition, ingredientContainer.Get<Collider>()!))
        {
            AudioManager.Play(Sfx.TumblesIn, AudioPlayMode.Multiple);
            ingredientComponentParent.IsOn = ingredientContainer.IsOn = false;
            Served.IsOn = true;
            return;
        }
        ingredientComponentParent.ScaleTo(oriScale, ResizeTime);
        ingredientContainer.ScaleTo(Calm, ResizeTime);
    }
}
