using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The cut sandwich: the child carries its halves onto the plate, which wiggles and grows meanwhile.</summary>
public sealed class DragSanMingZhi : Component
{
    private const float Lifted = 0.1f; // towards the child, so that it doesn't sink into the plate
    private const float ResizeTime = 0.12f; // seconds

    // sizes
    private const float Grabbed = 0.5f; // the sandwich on the finger
    private const float Eager = 0.9f; // the plate that waits for it
    internal const float Calm = 0.715f; // the plate otherwise

    public required CutSanMingZhi Cutter { get; init; }
    public required SceneObject Served { get; init; } // appears where the plate was
    public SlideInputReceiver Finger { get; set; } = null!; // that carries it

    public bool isGrabbingIngredient => hand.IsHeld;
    public float ingredientGrabDistance => hand.Distance;
    public Vector3 oriPos => hand.Home;

    private readonly InHand hand = new();
    private bool isDrop;
    private SceneObject ingredientContainer = null!; // the plate
    private Vector3 oriScale;

    private SceneObject ingredientComponentParent => Cutter.sanmingzhi;
    private QPVMTweenRotation? Wiggle => ingredientContainer.Get<QPVMTweenRotation>();

    protected override void FirstFrame()
    {
        ingredientContainer = Object.Parent!.Parent![CutSanMingZhi.Plate];
        oriScale = ingredientComponentParent.Scale;
    }

    public void GrabIngredient()
    {
        if (isGrabbingIngredient || isDrop)
            return;
        var sandwich = ingredientComponentParent;
        Resize(sandwich, new(Grabbed));
        Log.Info(Camera.Object.Name);
        Log.Info($"{sandwich.Name},{FFU.ToPreciseString(sandwich.WorldAt)}");
        Wiggle?.Play();
        AudioManager.Play(Sfx.Rattles, AudioPlayMode.Multiple, loop: true);
        hand.Take(sandwich, Finger.pointerDownPosition, Camera.ToScreen(sandwich.WorldAt).Z - Lifted);
        Resize(ingredientContainer, new(Eager));
    }

    public void DragIngredient() => hand.Follow(Finger.currentPointerPosition);

    public void DropIngredient()
    {
        if (!isGrabbingIngredient)
            return;
        if (hand.LetGo(Finger.pointerUpPosition, ingredientContainer.Get<Collider>()!))
        {
            isDrop = true;
            AudioManager.Play(Sfx.TumblesIn, AudioPlayMode.Multiple);
            ingredientComponentParent.IsOn = false;
            Tweens.Stop(ingredientContainer);
            ingredientContainer.Scale = Vector3.Zero;
            Served.IsOn = true;
            GKitchen.FoodIsDone();
        }
        else
        {
            Resize(ingredientComponentParent, oriScale);
            Resize(ingredientContainer, new(Calm));
        }
        Wiggle?.PauseTweener();
        AudioManager.Stop(Sfx.Rattles, true);
    }

    private static void Resize(SceneObject thing, Vector3 size)
    {
        Tweens.Stop(thing);
        thing.ScaleTo(size, ResizeTime);
    }
}
