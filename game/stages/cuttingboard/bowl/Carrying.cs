using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A press on the board gathers all pieces below the finger. Over the bowl they tumble in; dropped beside it they fly back to
/// where they lay. Places on the screen are in pixels.
/// </summary>
public sealed class Carrying : Craft
{
    // sizes: of the food on the finger, of the bowl unless food comes
    private const float Gathered = 0.5f;
    internal const float Waiting = 0.8f;
    private const float Longest = 0.17f; // piece that fits into the bowl; what is longer shrinks on its way
    private const float ResultSize = 0.7f;
    private const float ResultHeight = 0.5f;
    private const float Hovers = 0.04f; // above the board at least, however low the finger is
    private const float TossHeight = 0.12f;
    private const float TossTime = 0.12f;

    // the heap on the finger
    private const float Heap = 0.05f;
    private const float Highest = 0.1f;

    // how high above each other its pieces hang: they mustn't touch
    private const float Layer = 0.012f;
    private const float Thinnest = 0.0013f;

    // a few wide slices stand one behind the other, so that they fit into the bowl whichever way they lay
    private const int Few = 3;
    private const float Flat = 0.5f; // of its width, at most: so thick is a slice
    private const float Apart = 1.3f; // from one to the next, in thicknesses
    private static readonly Vector3 face = Vector3.Normalize(new(0, 0.5f, -1)), // to the child
        upwards = Vector3.Normalize(new(0, 1, 0.5f));

    private const float GatherTime = 0.16f;
    private const float ReturnTime = 0.3f;

    public required Collider Zone { get; init; } // the board itself; what lies beside it is felt, too

    private readonly List<(Pose Pose, bool IsHeld)> lying = []; // on the board, piece by piece
    private readonly InHand hand = new();
    private Running? tossing;

    public bool isGrabbingIngredient => hand.IsHeld;
    public float ingredientGrabDistance => hand.Distance;
    public Vector3 ingreidentComponentParentInitialLocation => hand.Home;

    private SceneObject Container => Board.ingredientContainer;

    /// <summary>To be called each frame in which the food can be taken: then a finger right beside it takes it as well.</summary>
    public void Offer()
    {
        Grip.Offer(Zone.Object);
        Grip.Offer(Pieces);
    }

    public void Grab(Vector2 finger)
    {
        if (isGrabbingIngredient || tossing is { HasEnded: false } || Pieces.Children.Count == 0)
            return; // a finger that goes on after all is in the bowl carries nothing
        if (!IsMeant(finger))
        {
            Refusal.On(Pieces).BeginAnywhere();
            return;
        }
        The<BoardBowl>().ShowEffect(false);
        Gather(() =>
        {
            Pieces.Scale = new(Gathered);
            hand.Take(Pieces, finger, hand.DistanceTo(Board.ingredientGrabPoint), rises: false);
            Drag(finger);
        });
        The<BoardBowl>().Wiggle();
        Container.ScaleTo(1, TossTime);
    }

    private bool IsMeant(Vector2 finger)
    {
        var ray = Camera.Ray(finger);
        return Zone.Hit(ray, Camera.Far, out _) || (Rays.First(ray, out var hit) && hit.Object.Parent == Pieces);
    }

    public void Drag(Vector2 finger)
    {
        hand.Follow(finger);
        float lowest = Board.cutboardCollider.Bounds.High.Y + Hovers;
        if (isGrabbingIngredient && Pieces.WorldAt.Y < lowest)
            Pieces.WorldAt = Camera.Ray(finger).Meet(new(Vector3.UnitY, -lowest)) ?? Pieces.WorldAt;
    }

    public void Drop()
    {
        if (!isGrabbingIngredient)
            return;
        hand.Leave();
        var eye = Camera.Object.WorldAt;
        var towards = new Ray(eye, Vector3.Normalize(Pieces.WorldAt - eye));
        if (Container.Get<Collider>()!.Hit(towards, 2 * ingredientGrabDistance, out _))
            tossing = Run(TumbleIn());
        else
        {
            Sounds.GoesHome();
            Container.ScaleTo(Waiting, TossTime);
            LayBack(PutBoardInOrder);
            After(ReturnTime, ShowWay);
        }
        The<BoardBowl>().ShowEffect(true);
    }

    /// <summary>The window may have changed while the food hung on the finger.</summary>
    private void ShowWay()
    {
        if (!isGrabbingIngredient && Pieces.Children.Count > 0)
            The<BoardBowl>().ShowWay();
    }

    private Routine TumbleIn()
    {
        Board.PlaySound(Sfx.TumblesIn);
        The<BoardBowl>().SwitchWalls(true);
        Container.ScaleTo(Waiting, TossTime); // empty still: it would squeeze what lies in it
        yield return Pieces.MoveTo(Container.WorldAt + new Vector3(0, TossHeight, 0), TossTime);
        var pieces = Board.currentIngredientResultPlate.Alive() is { } result ? ReplaceBy(result) : Pieces;
        while (pieces.Children is [var piece, ..])
        {
            Tweens.Stop(piece);
            piece.MoveUnder(Board.ingredientContainerPlate);
            piece.Free();
        }
        Board.currentIngredient = null;
        PutBoardInOrder();
    }

    private SceneObject ReplaceBy(SceneObject result)
    {
        CommonFunctions.DestroyAllChildren(Pieces);
        var pieces = result.Children[0];
        pieces.Scale = new(ResultSize);
        pieces.WorldAt = Container.WorldAt + new Vector3(0, ResultHeight, 0);
        foreach (var piece in pieces.Children)
            piece.Get<Renderer>()?.Material.Set(LookValue.Degree, 0); // raw
        return pieces;
    }

    private void PutBoardInOrder() =>
        (Pieces.At, Pieces.Scale) = (ingreidentComponentParentInitialLocation, Vector3.One);

    // ---- to the finger and back

    /// <summary>`lift` moves what all pieces hang below.</summary>
    private void Gather(Action lift)
    {
        var pieces = Pieces.Children;
        var middles = new Vector3[pieces.Count];
        var places = new Pose[pieces.Count];
        float[] fits = new float[pieces.Count];
        float room = Board.Step.Has("size") ? Board.Step.Number("size") : 1; // what stacks badly would stand out of the bowl
        lying.Clear();
        for (int i = 0; i < pieces.Count; i++)
        {
            places[i] = pieces[i].Place;
            Tweens.Stop(pieces[i], complete: true); // it may still be on its way back
            pieces[i].StopMoving();
            lying.Add((pieces[i].Pose, pieces[i].Get<Body>() is not { IsHeld: false }));
            pieces[i].Hold();
            middles[i] = Pieces.ToLocal(pieces[i].Middle);
            var size = pieces[i].Around?.Size ?? Vector3.Zero;
            fits[i] = Math.Min(room, Longest / (Gathered * Math.Max(size.X, size.Z)));
        }
        lift();
        float layer = Math.Clamp(Highest / Math.Max(pieces.Count, 1), Thinnest, Layer);
        for (int i = 0; i < pieces.Count; i++)
        {
            var seed = Heap * Sunflower.Seed(i, pieces.Count);
            var spot = new Vector3(seed.X, layer * i, seed.Y) / Gathered;
            var lay = lying[i].Pose;
            var turn = lay.Turn;
            if (pieces.Count <= Few && IsSlice(pieces[i], out float thick))
            {
                turn = Standing(pieces[i].Get<Renderer>()!.Mesh.Bounds.Size);
                spot = new(0, 0, (i - (pieces.Count - 1) / 2f) * thick * Apart);
            }
            var aside = Vector3.Transform(middles[i] - lay.At, turn * Quaternion.Inverse(lay.Turn));
            Pose there = new(spot - aside * fits[i], turn, lay.Scale * fits[i]);
            Fly(pieces[i], places[i], there, GatherTime);
        }
    }

    private static bool IsSlice(SceneObject piece, out float thick)
    {
        var size = (piece.Get<Renderer>()?.Mesh.Bounds.Size ?? Vector3.Zero) * piece.Scale;
        thick = Math.Min(size.X, Math.Min(size.Y, size.Z));
        float longest = Math.Max(size.X, Math.Max(size.Y, size.Z)),
            wide = size.X + size.Y + size.Z - thick - longest;
        return thick < Flat * wide && longest * Flat < wide;
    }

    /// <summary>How a slice of this size has to be turned for its face to look at the child.</summary>
    private static Quaternion Standing(Vector3 size)
    {
        var side = Vector3.Cross(face, upwards);
        var (x, y, z) =
            size.X <= size.Y && size.X <= size.Z ? (face, upwards, side)
            : size.Y <= size.Z ? (side, face, upwards)
            : (-side, upwards, face);
        return Quaternion.CreateFromRotationMatrix(
            new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }

    /// <summary>`settle` moves what they hang below.</summary>
    private void LayBack(Action settle)
    {
        var pieces = Pieces.Children;
        var places = new Pose[pieces.Count];
        for (int i = 0; i < pieces.Count; i++)
            places[i] = pieces[i].Place;
        settle();
        for (int i = 0; i < pieces.Count; i++)
        {
            var (lay, isHeld) = lying[i];
            Fly(pieces[i], places[i], lay, ReturnTime).With(ended: isHeld ? null : pieces[i].Free);
        }
    }

    private static Tween Fly(SceneObject piece, in Pose from, in Pose to, float seconds)
    {
        Tweens.Stop(piece);
        piece.Place = from;
        return piece.MoveTo(to, seconds);
    }
}
