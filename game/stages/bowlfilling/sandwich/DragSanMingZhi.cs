using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The cut sandwich: the child carries its halves onto the plate, which wiggles and grows meanwhile.</summary>
public sealed class DragSanMingZhi : Component
{
    private const float Reach = 1000;
    private const float Lifted = 0.1f; // towards the child, so that it doesn't sink into the plate
    private const float ResizeTime = 0.12f; // seconds

    // sizes
    private const float Grabbed = 0.5f; // the sandwich on the finger
    private const float Eager = 0.9f; // the plate that waits for it
    internal const float Calm = 0.715f; // the plate otherwise

    public required CutSanMingZhi Cutter { get; init; }
    public required SceneObject Served { get; init; } // appears where the plate was
    public SlideInputReceiver Finger { get; set; } = null!; // that carries it

    private bool isGrabbingIngredient,
        isDrop;
    private SceneObject ingredientContainer = null!; // the plate
    private float ingredientGrabDistance;
    private Vector3 oriPos,
        oriScale;

    private SceneObject ingredientComponentParent => Cutter.sanmingzhi;
    private QPVMTweenRotation? Wiggle => ingredientContainer.Get<QPVMTweenRotation>();

    protected override void FirstFrame()
    {
        ingredientContainer = Object.Parent!.Parent![CutSanMingZhi.Plate];
        (oriPos, oriScale) = (ingredientComponentParent.At, ingredientComponentParent.Scale);
    }

    public void GrabIngredient()
    {
        if (isGrabbingIngredient || isDrop)
            return;
        isGrabbingIngredient = true;
        var sandwich = ingredientComponentParent;
        Resize(sandwich, new(Grabbed));
        ingredientGrabDistance = Camera.ToScreen(sandwich.WorldAt).Z - Lifted;
        Log.Info(Camera.Object.Name);
        Log.Info($"{sandwich.Name},{FFU.ToPreciseString(sandwich.WorldAt)}");
        Wiggle?.Play();
        AudioManager.Play(Sfx.Rattles, AudioPlayMode.Multiple, loop: true);
        Follow(Finger.pointerDownPosition);
        Resize(ingredientContainer, new(Eager));
    }

    public void DragIngredient() => Follow(Finger.currentPointerPosition);

    private void Follow(Vector2 finger)
    {
        if (isGrabbingIngredient && !isDrop)
            ingredientComponentParent.WorldAt = Camera.FromScreen(new(finger, ingredientGrabDistance));
    }

    public void DropIngredient()
    {
        if (!isGrabbingIngredient || isDrop)
            return;
        if (ingredientContainer.Get<Collider>()?.Hit(Camera.Ray(Finger.pointerUpPosition), Reach, out _) == true)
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
            isGrabbingIngredient = false;
            Resize(ingredientComponentParent, oriScale);
            ingredientComponentParent.MoveLocalTo(oriPos, ResizeTime);
            Resize(ingredientContainer, new(Calm));
            Sounds.GoesHome();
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
