using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The cut sandwich: the child carries its halves onto the plate, which wiggles and grows meanwhile.</summary>
public sealed class DragSanMingZhi : Component
{
    private const string Rattles = "audio/sfx/CJ03_03";
    private const string TumblesIn = "audio/sfx/CJ03_04";
    private const float Reach = 1000;

    // sizes: of the sandwich on the finger; of the plate while it waits, and at rest
    private const float Grabbed = 0.5f;
    private const float Eager = 0.9f;
    private const float Calm = 0.715f;

    private bool isGrabbingIngredient,
        isDrop;
    private SceneObject ingredientContainer = null!, // the plate
        ingredientComponentParent = null!; // the sandwich
    private float ingredientGrabDistance;
    private Vector3 oriPos,
        oriScale;

    private QPVMTweenRotation? Wiggle => ingredientContainer.Get<QPVMTweenRotation>();

    protected override void FirstFrame()
    {
        var board = Object.Parent!.Parent!;
        ingredientContainer = board["tusipian2(Clone)"];
        ingredientComponentParent = board.Parent!.Children[1];
    }

    public void GrabIngredient()
    {
        if (isGrabbingIngredient || isDrop)
            return;
        isGrabbingIngredient = true;
        var sandwich = ingredientComponentParent;
        (oriPos, oriScale) = (sandwich.At, sandwich.Scale);
        sandwich.Scale = new(Grabbed);
        ingredientGrabDistance = Vector3.Distance(Camera.Object.WorldAt, sandwich.WorldAt);
        Log.Info(Camera.Object.Name);
        Log.Info($"{sandwich.Name},{sandwich.WorldAt}");
        Wiggle?.Play();
        AudioManager.Play(Rattles, AudioPlayMode.Multiple, loop: true);
        DragIngredient();
        ingredientContainer.Scale = new(Eager);
    }

    public void DragIngredient()
    {
        if (isGrabbingIngredient && !isDrop)
            ingredientComponentParent.WorldAt = Camera.FromScreen(new(Pointer.At, ingredientGrabDistance));
    }

    public void DropIngredient()
    {
        if (!isGrabbingIngredient || isDrop)
            return;
        if (ingredientContainer.Get<Collider>()?.Hit(Camera.Ray(Pointer.At), Reach, out _) == true)
        {
            isDrop = true;
            AudioManager.Play(TumblesIn, AudioPlayMode.Multiple);
            ingredientComponentParent.IsOn = false;
            ingredientContainer.Scale = Vector3.Zero;
            Object.Parent!.Find("sanmingzhi")?.IsOn = true;
        }
        else
        {
            isGrabbingIngredient = false;
            (ingredientComponentParent.At, ingredientComponentParent.Scale) = (oriPos, oriScale);
            ingredientContainer.Scale = new(Calm);
        }
        Wiggle?.PauseTweener();
        AudioManager.Stop(Rattles, true);
    }
}
