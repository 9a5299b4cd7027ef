using System.Xml.Linq;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// Food that a finger moves up and down over the grater. At the bottom a layer goes and shreds fall; then it has to be at the
/// top again. Beyond both the finger slips: wherever it turns back, the food follows. All heights are the world's.
/// </summary>
public sealed class CuttingBoardShredIngredientController : Component, IPressed, IDragged, IReleased
{
    private const float LeaveTime = 0.5f;
    private const float Larger = 1.7f;

    public SceneObject currentIngredient { get; private set; } = null!;
    public bool isShreddingFinished => currentSlideCount >= targetSlideCount;

    private float yUpperBound,
        yLowerBound;
    private int targetShredCount,
        targetSlideCount,
        currentSlideCount;
    private SceneObject ingredientComponentParent = null!,
        cutPointParent = null!;
    private XElement shreds = null!;
    private float ingredientSize; // its height
    private int? finger; // that holds it
    private readonly RubbingAnswer answer = new();
    private bool canShred = true;
    private float distanceToCamera,
        draggingYOffset;

    public void Reset(
        float upper,
        float lower,
        int shredCount,
        int slideCount,
        SceneObject pieces,
        SceneObject cutPoints,
        SceneObject food,
        XElement shreds
    )
    {
        (yUpperBound, yLowerBound, targetShredCount, targetSlideCount) = (upper, lower, shredCount, slideCount);
        (ingredientComponentParent, cutPointParent, currentIngredient, this.shreds) = (pieces, cutPoints, food, shreds);
        food.MoveUnder(pieces.Parent);
        food.Get<Nudge>()?.DestroyNow(); // it would take the press
        ingredientSize = food.Get<MeshCollider>()!.Bounds.Size.Y;
        LetShredsPass(food);
        food.Add(BoxCollider.Zone(Larger * food.Get<Renderer>()!.Mesh.Bounds.Size)); // for small hands
    }

    /// <summary>It would throw them off the board.</summary>
    private static void LetShredsPass(SceneObject food) => food.Get<MeshCollider>()?.IsOn = false;

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch)
    {
        if (finger != null)
            return;
        answer.Begin(currentIngredient);
        if (!IsTouched(touch.At, out var hit))
            return;
        finger = touch.Finger;
        distanceToCamera = Vector3.Distance(Camera.Object.WorldAt, hit.Point);
        draggingYOffset = yUpperBound - hit.Point.Y; // wherever it comes down, there the food begins at the top
        var seen = currentIngredient.WorldAt;
        MoveTo(yUpperBound);
        currentIngredient.Rise(seen);
        Sounds.Take();
    }

    private bool IsTouched(Vector2 finger, out Hit hit)
    {
        hit = default;
        foreach (var part in currentIngredient.Components)
            if (part is Collider felt && felt.Hit(Camera.Ray(finger), Camera.Far, out hit))
                return true;
        return false;
    }

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        float height = Camera.FromScreen(new(touch.At, distanceToCamera)).Y + draggingYOffset;
        draggingYOffset -= height - Math.Clamp(height, yLowerBound, yUpperBound);
        MoveTo(height);
    }

    private void MoveTo(float height)
    {
        currentIngredient.WorldAt = currentIngredient.WorldAt with { Y = Math.Clamp(height, yLowerBound, yUpperBound) };
        if (height <= yLowerBound && canShred && !isShreddingFinished)
            ShredIngredient();
        else if (height >= yUpperBound)
            canShred = true;
    }

    void IReleased.Released(Touch touch) => finger = touch.Finger == finger ? null : finger;

    public void ShredIngredient()
    {
        canShred = false;
        var food = currentIngredient;
        answer.Grated(food);
        float low = food.WorldAt.Y - ingredientSize / 2,
            layers = targetSlideCount + 3;
        float cut = low + ingredientSize * (currentSlideCount + 2) / layers;
        cutPointParent.WorldAt = cutPointParent.WorldAt with { Y = cut };
        var plane = Plane.CreateFromVertices(Point(0), Point(2), Point(1));
        if (food.Get<MeshCutter>()?.IngredientSplit(plane) is not var (first, last))
        {
            Log.Error("Cut failed"); // the food stays whole; the child has done its part
            currentSlideCount++;
            return;
        }
        AudioManager.Play(Sfx.Grates, AudioPlayMode.Multiple);
        first.DestroyNow();
        float layer = ingredientSize / layers;
        LetShredsPass(last);
        last.MoveUnder(food.Parent);
        last.WorldAt = food.WorldAt - layer * Vector3.UnitY;
        currentIngredient = last;
        currentSlideCount++;
        yUpperBound -= layer;
        yLowerBound -= layer;
        draggingYOffset -= layer;
        food.DestroyNow();
        for (int i = 0; i < targetShredCount; i++)
            DropShred();

        Vector3 Point(int number) => cutPointParent[$"CutPoint{number}"].WorldAt;
    }

    private void DropShred()
    {
        var shred = CuttingBoardSubController.Bring(shreds, ingredientComponentParent);
        shred?.Get<Body>()?.IsHeld = shreds.Flag("isKinematic");
    }

    /// <summary>What is left of the food slides away and is destroyed.</summary>
    public void DestroyCurrentIngredient()
    {
        var food = currentIngredient;
        food.Add<QPVMTweenPosition>()
            .InitWithEndEvent(
                food.At,
                food.At + Vector3.UnitX,
                LeaveTime,
                0,
                () =>
                {
                    food.Destroy();
                    Destroy();
                },
                autoPlay: true
            );
    }
}
