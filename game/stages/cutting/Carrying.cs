/*
 * Carries the cut food from the board to the bowl. GrabIngredient notes where everything lies and
 * gathers the pieces, DragIngredient moves their common parent with the finger, and DropIngredient
 * either runs TumbleIn or lets LayBack return them. The pieces hang below
 * ingredientComponentParent the whole time, so that parent must be back at its first place and
 * size after each carry, which PutBoardInOrder does. Gather and LayBack share the list of poses,
 * matched by index.
 */
using Kitchen.Blocks.Food;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A press on the board gathers all pieces below the finger. Over the bowl they tumble in; dropped beside it they fly back to
/// where they lay.
/// </summary>
public sealed partial class CuttingBoardSubController
{
    private const string TumblesIn = "CJ03_04";

    // sizes: of the food on the finger, of the bowl unless food comes
    private const float Gathered = 0.5f;
    private const float Waiting = 0.8f;
    private const float ResultSize = 0.7f;
    private const float ResultHeight = 0.5f;
    private const float TossHeight = 0.17f;
    private const float TossTime = 0.12f;

    // the heap on the finger
    private const float Heap = 0.05f;
    private const float Highest = 0.1f;

    // how high above each other its pieces hang: they mustn't touch
    private const float Layer = 0.012f;
    private const float Thinnest = 0.0013f;
    private const float GatherTime = 0.16f;
    private const float ReturnTime = 0.3f;

    /// <summary>
    /// Poses relative to the common parent, filled by Gather and read by LayBack. The index is the
    /// link, so no piece may join, leave or change its order in between.
    /// </summary>
    private readonly List<Pose> lying = []; // on the board, piece by piece
    private Vector3 ingreidentComponentParentInitialLocation;
    /// <summary>
    /// Measured once at the grab and kept for the whole drag: it is the depth that turns a pixel
    /// into a point in the world.
    /// </summary>
    private float ingredientGrabDistance;
    private bool isGrabbingIngredient;
    private Running? tossing;

    // ---- places on the screen in pixels

    public void GrabIngredient(float x, float y)
    {
        // No second grab while one is going on or while food still tumbles into the bowl: TumbleIn
        // moves the same parent and empties it.
        if (
            isGrabbingIngredient
            || tossing is { HasEnded: false }
            || !cutboardCollider.Hit(Camera.Ray(new(x, y)), Camera.Far, out _)
        )
            return;
        effect.Alive()?.IsOn = false;
        isGrabbingIngredient = true;
        // Must be read before Gather, whose callback already moves the parent to the finger.
        ingreidentComponentParentInitialLocation = ingredientComponentParent.At;
        ingredientGrabDistance = Vector3.Distance(Camera.Object.WorldAt, ingredientGrabPoint.WorldAt);
        Gather(() =>
        {
            ingredientComponentParent.Scale = new(Gathered);
            DragIngredient(x, y);
        });
        Wiggle();
        ingredientContainer.ScaleTo(1, TossTime);
    }

    public void DragIngredient(float x, float y)
    {
        if (isGrabbingIngredient)
            ingredientComponentParent.WorldAt = Camera.FromScreen(new(x, y, ingredientGrabDistance));
    }

    public void DropIngredient(float x, float y)
    {
        if (!isGrabbingIngredient)
            return;
        isGrabbingIngredient = false;
        // The test looks from the eye through the food, not through x and y. Food that covers the
        // bowl on the screen counts as over it, however far in front of it it hangs.
        var eye = Camera.Object.WorldAt;
        var towards = new Ray(eye, Vector3.Normalize(ingredientComponentParent.WorldAt - eye));
        if (ingredientContainer.Get<Collider>()!.Hit(towards, 2 * ingredientGrabDistance, out _))
            tossing = Run(TumbleIn());
        else
        {
            ingredientContainer.ScaleTo(Waiting, TossTime);
            LayBack(PutBoardInOrder);
        }
        effect.Alive()?.IsOn = true;
    }

    private Routine TumbleIn()
    {
        PlaySound(TumblesIn);
        ingredientContainer.ScaleTo(Waiting, TossTime); // empty still: it would squeeze what lies in it
        yield return ingredientComponentParent.MoveTo(
            ingredientContainer.WorldAt + new Vector3(0, TossHeight, 0),
            TossTime
        );
        var pieces =
            currentIngredientResultPlate == null
                ? ingredientComponentParent
                : ReplaceByResult(currentIngredientResultPlate);
        // MoveUnder takes the piece out of these children, so the first one is always the next,
        // and the loop ends when none is left.
        while (pieces.Children is [var piece, ..])
        {
            // A quick drop can come while the piece still flies to the finger; that flight would
            // go on pulling it after it has changed its parent.
            Tweens.Stop(piece);
            piece.MoveUnder(ingredientContainerPlate);
            Free(piece);
        }
        currentIngredient = null;
        PutBoardInOrder();
    }

    /// <summary>
    /// Throws away the cut pieces and brings the first child of the prepared result in their place,
    /// above the bowl. TumbleIn then empties that child just as it would the usual parent.
    /// </summary>
    private SceneObject ReplaceByResult(SceneObject result)
    {
        CommonFunctions.DestroyAllChildren(ingredientComponentParent);
        var pieces = result.Children[0];
        pieces.Scale = new(ResultSize);
        pieces.WorldAt = ingredientContainer.WorldAt + new Vector3(0, ResultHeight, 0);
        foreach (var piece in pieces.Children)
            piece.Get<Renderer>()?.Material.Set("_Degree", 0); // raw
        return pieces;
    }

    private void PutBoardInOrder() =>
        (ingredientComponentParent.At, ingredientComponentParent.Scale) = (
            ingreidentComponentParentInitialLocation,
            Vector3.One
        );

    // ---- to the finger and back

    /// <summary>`lift` moves what all pieces hang below.</summary>
    private void Gather(Action lift)
    {
        var pieces = ingredientComponentParent.Children;
        var middles = new Vector3[pieces.Count];
        var places = new Pose[pieces.Count];
        lying.Clear();
        for (int i = 0; i < pieces.Count; i++)
        {
            // Where the piece is seen now, taken before the next line jumps to the end of its
            // flight. Fly starts from here, so nothing jumps on the screen.
            places[i] = pieces[i].Place;
            Tweens.Stop(pieces[i], complete: true); // it may still be on its way back
            StopMoving(pieces[i]);
            // Only after the old flight is completed, because a flight back frees its piece when
            // it ends.
            Hold(pieces[i]);
            lying.Add(pieces[i].Pose);
            // Measured before lift moves and shrinks the parent, in the same space as the pose
            // noted above.
            middles[i] = ingredientComponentParent.ToLocal(MiddleOf(pieces[i]));
        }
        lift();
        // Five pieces would get 0.02 each and are held to 0.012; twenty get 0.005; a hundred get
        // 0.0013 instead of 0.001, so such a heap grows beyond Highest.
        float layer = Math.Clamp(Highest / Math.Max(pieces.Count, 1), Thinnest, Layer);
        for (int i = 0; i < pieces.Count; i++)
        {
            var seed = Heap * Sunflower.Seed(i, pieces.Count);
            // Divided because the parent is shrunk to Gathered: 0.05 in the world has to be 0.1
            // below a parent of half size.
            var spot = new Vector3(seed.X, layer * i, seed.Y) / Gathered;
            // Many pieces have their origin away from their middle. Subtracting the middle brings
            // what is seen of the piece to its spot, not its origin.
            Fly(pieces[i], places[i], lying[i] with { At = lying[i].At + spot - middles[i] }, GatherTime);
        }
    }

    /// <summary>`settle` moves what they hang below.</summary>
    private void LayBack(Action settle)
    {
        var pieces = ingredientComponentParent.Children;
        var places = new Pose[pieces.Count];
        // All places are noted before settle moves the parent, or the pieces would jump along with
        // it and fly from the wrong spot.
        for (int i = 0; i < pieces.Count; i++)
            places[i] = pieces[i].Place;
        settle();
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            // Held until it has landed, then left to the physics again.
            Fly(piece, places[i], lying[i], ReturnTime).With(ended: () => Free(piece));
        }
    }

    private static Tween Fly(SceneObject piece, in Pose from, in Pose to, float seconds)
    {
        // The old flight ends before the new start is set, or two of them would move one piece.
        Tweens.Stop(piece);
        piece.Place = from;
        return piece.MoveTo(to, seconds);
    }
}
