/*
 * Cuts food into slices for two kinds of step. ChopCutStep waits for a swipe and ChopStep for a
 * tap, and both then call ChopIngredient, which splits the food at the next cut point. New slices
 * go below ingredientComponentParent and slide aside, tips and ends fly off, and Keep decides what
 * remains as currentIngredient. PrepareChopping must run first: it reads the step and resets
 * cutCount, the two flags and the mesh cutter, on which all the rest depends.
 */
using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Dropped = Kitchen.Stages.CuttingBoard.ObjectSeperator.ObjectSeperatorDestroyType;
using Kept = Kitchen.Stages.CuttingBoard.ObjectSeperator.ObjectSeperatorKeepAsCurrentType;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Slice after slice, from the tip of the food to its end: by swipes along a line, or by taps on the knife.</summary>
public sealed partial class CuttingBoardSubController
{
    // half a line is such a part of the screen's shorter side
    private const int LineParts = 5;
    private const int ShortLineParts = 10;

    // seconds; the second: for tips and ends
    private const float SlideTime = 0.5f;
    private const float EndTime = 1;

    // degrees
    private const float Twist = 28;
    private const float Lean = 40;

    // torque that lays a slice down
    private const float Topple = 0.35f;
    private const float SandwichTopple = 300;
    private const float RollsAway = 0.12f; // speed of what is left after the last cut
    private static readonly Vector3 leavesToTheLeft = -Vector3.UnitX;
    private static readonly Curve slides = new(new(0, 0, 0, 3), new(1, 1)); // off at once, then gently to rest

    private int cutCount,
        targetCutCount = 10;
    private bool chopOffTip,
        chopOffEnd;
    private Vector3 cuttedIngredientMovingVector = new(-0.1f, 0, 0);

    public Routine ChopCutStep()
    {
        var step = PrepareChopping();
        var look = step.Vector("cutImageScale", Vector3.One);
        var swipe = Screen.chopCutUIInputReceiver;
        // Tip and end cost a swipe each but aren't counted. With both flags and a target of 5 that
        // is six swipes: tip, end and four cuts, as Keep counts the rest as the fifth slice.
        for (int slice = 0; chopOffTip || chopOffEnd || cutCount < targetCutCount; )
        {
            // The coming cut, hence the 1. ChopIngredient raises cutCount before it asks for its
            // own point, so line and cut meet at the same spot.
            var point = CutPoint(cutCount + 1);
            Screen.SwitchUICollection("ChopCutStep");
            // The tip goes first when both are wanted. For the end the swipe gets the same plane
            // facing the other way; the cut itself doesn't turn it.
            bool isEnd = chopOffEnd && !chopOffTip;
            var cut = DownTheScreen(point);
            yield return SwipeAlong(
                swipe,
                () => LineAt(point, LineParts),
                (tip, end) => Screen.UpdateChopCutline(tip, end, look),
                isEnd ? new(-cut.Normal, -cut.D) : cut
            );

            // Chosen before the cut, which clears the flags. Only ordinary slices move the counter
            // on, so they sound 2, 3, 2, 3.
            PlayCutSound(chopOffTip || chopOffEnd ? 1 : 2 + slice++ % 2);
            ChopIngredient();
        }
        Screen.SwitchAllUICollection(false);
    }

    public Routine ChopStep()
    {
        var step = PrepareChopping();
        TakeTool(step);
        // A tip or an end gives its count back, so each of them takes one more tap here.
        while (cutCount < targetCutCount)
        {
            // Ten counted cuts are done at this point, so the eleventh is the first to show the
            // other region.
            if (cutCount == 10 && currentIngredient?.Tag == FoodTag)
                ChangeUVMap();
            yield return Run(TapKnifeDown(CutPoint(cutCount + 1), ShortLineParts));
            ChopIngredient();
        }
        PutToolAway();
        yield return Wait.Seconds(0.5f);
    }

    private XElement PrepareChopping()
    {
        // Clears the result plate. Unless it is set again later, the slices themselves go into the
        // bowl and not a prepared result.
        CuttingBoardReset();
        var step = Step;
        targetCutCount = step.Whole("targetChopCount");
        currentMeshCutter = currentIngredient!.Get<MeshCutter>();
        (chopOffTip, chopOffEnd) = (step.Flag("chopTip"), step.Flag("chopEnd"));
        (ingredientTipTransform.At, ingredientEndTransform.At) = (
            step.Vector("tipPosition"),
            step.Vector("endPosition")
        );
        cutCount = 0;
        LearnShape();
        return step;
    }

    /// <summary>
    /// As long as a flag is set, `cut` is ignored and the mark itself is the point. Otherwise the
    /// way is shared out evenly: cut 2 of 5 lies at 0.4 between tip and end.
    /// </summary>
    private Vector3 CutPoint(int cut)
    {
        if (chopOffTip)
            return ingredientTipTransform.WorldAt;
        if (chopOffEnd)
            return ingredientEndTransform.WorldAt;
        return Vector3.Lerp(
            ingredientTipTransform.WorldAt,
            ingredientEndTransform.WorldAt,
            Math.Min((float)cut / targetCutCount, 1)
        );
    }

    /// <summary>From above the point to below it, in pixels.</summary>
    private (Vector2 Tip, Vector2 End) LineAt(Vector3 point, int parts)
    {
        var at = Camera.ToScreen(point);
        // In a window of 1920 by 1080, 5 parts give 216 pixels to each side of the point and 10
        // parts give 108.
        float half = (int)Math.Min(Window.Size.X, Window.Size.Y) / parts;
        return (new(at.X, at.Y + half), new(at.X, at.Y - half));
    }

    // ---- the cut

    /// <summary>At the next cut point, straight down the screen.</summary>
    public void ChopIngredient()
    {
        cutCount++;
        var point = CutPoint(cutCount);
        // What is cut off decides what stays: without its tip the last part goes on, without its
        // end the first. The flags are tested in the same order as in CutPoint.
        var (keep, drop) =
            chopOffTip ? (Kept.LastPartAsCurrent, Dropped.DestroyFirst)
            : chopOffEnd ? (Kept.FirstPartAsCurrent, Dropped.Destroylast)
            : (Kept.LastPartAsCurrent, Dropped.Neither);
        Squirt(currentIngredient!, point);
        var result = objectSeperatorController.ChopIngredientBasedOnCutPlane(
            currentIngredient!,
            currentMeshCutter,
            DownTheScreen(point),
            cutCount,
            keep,
            drop
        );
        // Takes back the count from above. It has to happen before the slices slide and before
        // Keep, since both read cutCount.
        if (chopOffTip)
            (chopOffTip, cutCount) = (false, cutCount - 1);
        else if (chopOffEnd)
            (chopOffEnd, cutCount) = (false, cutCount - 1);

        foreach (var slice in result.components)
        {
            if (slice == null)
                continue;
            // First the parent, then the slide: SlideAside reckons in the parent's space.
            slice.MoveUnder(ingredientComponentParent);
            SlideAside(slice);
        }
        if (result.firstPart is { } tip)
            FlyOff(tip, leavesToTheLeft);
        if (result.lastPart is { } end)
            FlyOff(end, -leavesToTheLeft);
        Keep(result.resultIngredient);
    }

    /// <summary>What is left of it after the last cut is a slice as well.</summary>
    private void Keep(SceneObject? rest)
    {
        // Below the board itself and not among the pieces, so that what is still to be cut isn't
        // gathered with the slices.
        rest?.MoveUnder(Object);
        // With a target of 5 this is true after the fourth cut. The rest is the fifth slice, and
        // raising the count to 5 ends the loops of both steps.
        if (rest != null && cutCount == targetCutCount - 1)
        {
            // A sandwich's rest slides like a slice but stays currentIngredient. Any other rest
            // joins the pieces, rolls off and leaves no current ingredient.
            if (currentDishName == Sandwich)
                SlideAside(rest);
            else
            {
                rest.MoveUnder(ingredientComponentParent);
                Free(rest);
                rest.Get<Body>()?.Speed = RollsAway * generalParent!.Right;
                rest = null;
            }
            cutCount++;
        }
        (currentIngredient, currentMeshCutter) = (rest, rest?.Get<MeshCutter>());
    }

    /// <summary>The screen's upright line through a point, as a cut into the depth.</summary>
    private Plane DownTheScreen(Vector3 point)
    {
        var eye = Camera.Object;
        // At right angles to both the camera's up and the line of sight, so the plane holds the
        // eye, the point and the upright through it. Seen from the camera it is just a line.
        var normal = Vector3.Normalize(Vector3.Cross(-eye.Up, point - eye.WorldAt));
        return new(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>It turns its cut face to the child, then lies down.</summary>
    private void SlideAside(SceneObject slice)
    {
        var middle = slice.Parent!.ToLocal(slice.Get<Renderer>()!.Bounds.Middle);
        // The right factor works first: the slice leans about Z, then twists about Y.
        var turn =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, Twist * MathF.PI / 180)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Lean * MathF.PI / 180);
        // Early slices go farther, which fans them out: with a target of 10 the first moves 0.09
        // and the ninth 0.01.
        var way = cuttedIngredientMovingVector * (1 - (float)cutCount / targetCutCount);
        // Turns the slice about its visible middle. Turning alone would swing it about its origin,
        // which may lie far from the slice.
        var to = middle + Vector3.Transform(slice.At - middle, turn) + way;
        float torque = currentDishName == Sandwich ? SandwichTopple : Topple;
        var toTurn = turn * slice.Turn;
        GoOn(slice);
        slice.TurnTo(toTurn, SlideTime);
        slice
            .Add(new QPVMTweenPosition { animationXCurve = slides, animationZCurve = slides })
            .InitWithEndEvent(
                slice.At,
                to,
                SlideTime,
                0,
                () =>
                {
                    // Let go only when the slide is over, and pushed after that, so that tween and
                    // physics don't move it at the same time.
                    Free(slice);
                    slice.Get<Body>()?.Spin(generalParent!.Forward * torque);
                },
                autoPlay: true
            );
    }

    /// <summary>
    /// `way` is meant in the board's directions and turned into the world's here, so left stays
    /// left however the station stands. The piece travels one unit in EndTime.
    /// </summary>
    private void FlyOff(SceneObject piece, Vector3 way)
    {
        GoOn(piece);
        piece
            .Add<QPVMTweenWorldPosition>()
            .InitAutoDestroyGO(
                piece.WorldAt,
                piece.WorldAt + Vector3.Transform(way, generalParent!.WorldTurn),
                EndTime,
                0,
                autoPlay: true
            );
    }

    /// <summary>From now on cuts show another part of the food's inside, if the step says so.</summary>
    public void ChangeUVMap()
    {
        // Both the step's element and the food's CapRegion are needed; if either is missing, the
        // inside stays as it was.
        if (Step.Element("CapRegion") is { } region && currentIngredient?.Get<CapRegion>() is { } inside)
            (inside.Start, inside.Size) = (region.Pair("start"), region.Pair("size"));
    }
}
