using System.Xml.Linq;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;
using Dropped = Kitchen.Stages.CuttingBoard.ObjectSeperator.ObjectSeperatorDestroyType;
using Kept = Kitchen.Stages.CuttingBoard.ObjectSeperator.ObjectSeperatorKeepAsCurrentType;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Slice after slice, from the tip of the food to its end: by swipes along a line, or by taps on the knife.</summary>
public sealed class Slicing : Craft
{
    // half a line is such a part of the screen's shorter side
    internal const int LineParts = 5;
    private const int ShortLineParts = 10;

    private const int CutsOneWay = 10; // then diced food has turned, and its inside is seen from the side

    // seconds
    internal const float SlideTime = 0.5f;
    private const float EndTime = 1; // for tips and ends
    private const float TipTime = 0.3f;
    private const float LeaveTime = 0.35f;

    // degrees
    private const float Twist = 28;
    private const float Lean = 40;

    // torque that lays a slice down
    private const float Topple = 0.35f;
    private const float SandwichTopple = 1; // toast is heavier

    // speed of what is left after the last cut
    private const float RollsAway = 0.12f;
    private const float KnockedAway = 0.5f; // by a falling knife
    private static readonly Vector3 leavesToTheLeft = -Vector3.UnitX;
    private static readonly Vector3 loafLeaves = new(0.6f, 0, -0.1f);
    internal static readonly Vector3 cuttedIngredientMovingVector = new(-0.1f, 0, 0); // the first slice; later ones go less far
    internal static readonly Curve Slides = new(new(0, 0, 0, 3), new(1, 1)); // off at once, then gently to rest

    private ObjectSeperator objectSeperatorController => field ??= Object.Get<ObjectSeperator>()!;

    private int targetCutCount = 10;
    private bool chopOffTip,
        chopOffEnd;
    private float restLeaves; // so fast

    public Routine BySwipes()
    {
        var step = Prepare();
        restLeaves = RollsAway;
        var look = step.Vector("cutImageScale", Vector3.One);
        var swipe = Screen.chopCutUIInputReceiver;
        for (int slice = 0; chopOffTip || chopOffEnd || Board.cutCount < targetCutCount; )
        {
            var point = CutPoint(Board.cutCount + 1);
            Screen.SwitchUICollection("ChopCutStep");
            bool isEnd = chopOffEnd && !chopOffTip;
            var cut = DownTheScreen(point);
            yield return The<Swiping>()
                .Along(
                    swipe,
                    () => LineAt(point, LineParts),
                    (tip, end) => Screen.UpdateChopCutline(tip, end, look),
                    isEnd ? new(-cut.Normal, -cut.D) : cut
                );

            Board.PlayCutSound(chopOffTip || chopOffEnd ? 1 : 2 + slice++ % 2);
            Board.ChopIngredient();
        }
        Screen.SwitchAllUICollection(false);
    }

    public Routine ByTaps()
    {
        var step = Prepare();
        restLeaves = KnockedAway;
        var knife = The<TapKnife>();
        knife.Take(step);
        while (Board.cutCount < targetCutCount)
        {
            if (Board.cutCount == CutsOneWay && Board.currentIngredient.Alive()?.Tag == MeshCutter.FoodTag)
                Board.ChangeUVMap();
            yield return Run(knife.WaitForTap(CutPoint(Board.cutCount + 1), ShortLineParts));
            Board.ChopIngredient();
        }
        knife.PutAway();
        yield return Wait.Seconds(Breath);
    }

    private XElement Prepare()
    {
        Board.CuttingBoardReset();
        var step = Step;
        targetCutCount = step.Whole("targetChopCount");
        Board.currentMeshCutter = Board.currentIngredient!.Get<MeshCutter>();
        (chopOffTip, chopOffEnd) = (step.Flag("chopTip"), step.Flag("chopEnd"));
        (Board.ingredientTipTransform.At, Board.ingredientEndTransform.At) = (
            step.Vector("tipPosition"),
            step.Vector("endPosition")
        );
        Board.cutCount = 0;
        The<RoundFood>().Learn(Board.currentIngredient!);
        return step;
    }

    private Vector3 CutPoint(int cut)
    {
        var (tip, end) = (Board.ingredientTipTransform.WorldAt, Board.ingredientEndTransform.WorldAt);
        if (chopOffTip)
            return tip;
        return chopOffEnd ? end : Vector3.Lerp(tip, end, Math.Min((float)cut / targetCutCount, 1));
    }

    /// <summary>From above the point to below it, in pixels.</summary>
    internal (Vector2 Tip, Vector2 End) LineAt(Vector3 point, int parts)
    {
        var at = Camera.ToScreen(point);
        float half = (int)Math.Min(Window.Size.X, Window.Size.Y) / parts;
        return (new(at.X, at.Y + half), new(at.X, at.Y - half));
    }

    /// <summary>One cut at the next cut point, straight down the screen.</summary>
    public void ChopIngredient()
    {
        Board.cutCount++;
        var (food, point) = (Board.currentIngredient!, CutPoint(Board.cutCount));
        var (keep, drop) =
            chopOffTip ? (Kept.LastPartAsCurrent, Dropped.DestroyFirst)
            : chopOffEnd ? (Kept.FirstPartAsCurrent, Dropped.Destroylast)
            : (Kept.LastPartAsCurrent, Dropped.Neither);
        The<Juiciness>().Squirt(food, point);
        var result = objectSeperatorController.ChopIngredientBasedOnCutPlane(
            food,
            Board.currentMeshCutter,
            DownTheScreen(point),
            Board.cutCount,
            keep,
            drop
        );
        bool isSlice = !chopOffTip && !chopOffEnd;
        if (!isSlice)
            Board.cutCount--;
        if (chopOffTip)
            chopOffTip = false;
        else
            chopOffEnd = false;

        foreach (var slice in result.components)
        {
            if (slice == null)
                continue;
            slice.MoveUnder(Pieces);
            SlideAside(slice);
        }
        if (result.firstPart.Alive() is { } tip)
            FlyOff(tip, leavesToTheLeft);
        if (result.lastPart.Alive() is { } end)
            FlyOff(end, -leavesToTheLeft);
        Keep(result.resultIngredient, isLast: isSlice && Board.cutCount == targetCutCount - 1);
    }

    /// <summary>What is left of it after the last cut is a slice as well.</summary>
    private void Keep(SceneObject? rest, bool isLast)
    {
        rest?.MoveUnder(Object);
        if (rest != null && isLast)
        {
            if (Board.currentDishName == CuttingBoardSubController.Sandwich)
                Run(ClearAway(rest));
            else
            {
                rest.MoveUnder(Pieces);
                rest.Free();
                rest.Get<Body>()?.Speed = restLeaves * Things.Right;
                rest = null;
            }
            Board.cutCount++;
        }
        (Board.currentIngredient, Board.currentMeshCutter) = (rest, rest?.Get<MeshCutter>());
    }

    /// <summary>The screen's upright line through a point, as a cut into the depth.</summary>
    private Plane DownTheScreen(Vector3 point)
    {
        var eye = Camera.Object;
        var normal = Vector3.Normalize(Vector3.Cross(-eye.Up, point - eye.WorldAt));
        return new(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>It turns its cut face to the child, then lies down.</summary>
    private void SlideAside(SceneObject slice)
    {
        var middle = slice.Parent!.ToLocal(slice.Get<Renderer>()!.Bounds.Middle);
        var turn =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, Twist * MathF.PI / 180)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Lean * MathF.PI / 180);
        var way = cuttedIngredientMovingVector * (1 - (float)Board.cutCount / targetCutCount);
        var to = middle + Vector3.Transform(slice.At - middle, turn) + way;
        float torque = Board.currentDishName == CuttingBoardSubController.Sandwich ? SandwichTopple : Topple;
        var toTurn = turn * slice.Turn;
        The<Sawing>().GoOn(slice);
        slice.TurnTo(toTurn, SlideTime);
        slice
            .Add(new QPVMTweenPosition { animationXCurve = Slides, animationZCurve = Slides })
            .InitWithEndEvent(
                slice.At,
                to,
                SlideTime,
                0,
                () =>
                {
                    slice.Free();
                    slice.Get<Body>()?.Spin(Things.Forward * torque);
                },
                autoPlay: true
            );
    }

    /// <summary>Nobody needs the rest of a loaf: it tips over, and is gone before the bowl comes from there.</summary>
    private Routine ClearAway(SceneObject rest)
    {
        var (lies, around) = (rest.Pose, rest.Around!.Value);
        var (low, high) = (Object.ToLocal(around.Low), Object.ToLocal(around.High));
        var edge = new Vector3(Math.Max(low.X, high.X), low.Y, 0);
        yield return Tweens.Value(0, -MathF.PI / 2, TipTime, TipOver, Ease.InQuad, rest);
        yield return rest.MoveLocalTo(rest.At + loafLeaves, LeaveTime, Ease.InQuad);
        rest.Destroy();

        void TipOver(float angle)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);
            rest.Pose = lies with { At = edge + Vector3.Transform(lies.At - edge, turn), Turn = turn * lies.Turn };
        }
    }

    private void FlyOff(SceneObject piece, Vector3 way)
    {
        The<Sawing>().GoOn(piece);
        piece
            .Add<QPVMTweenWorldPosition>()
            .InitAutoDestroyGO(
                piece.WorldAt,
                piece.WorldAt + Vector3.Transform(way, Things.WorldTurn),
                EndTime,
                0,
                autoPlay: true
            );
    }
}
