/*
 * Cuts food along straight lines given in the step's data. CutLineStep waits for a swipe along the
 * marks, then CutIngredient casts rays down along the line and splits each piece they meet with an
 * upright plane. FalseCutStep splits nothing: ready-made parts slide off, one for each swipe.
 * ingredientTipTransform and ingredientEndTransform hold the current line, so they must be placed
 * before food is looked for or cut. MakeRoom and BringRestBack work with the pieces under
 * ingredientComponentParent.
 */
using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>One long line cuts everything below it; or ready-made slices come off, line after line.</summary>
public sealed partial class CuttingBoardSubController
{
    // come as two ready halves
    private const string GreenPepper = "QingJiaoDi";
    private const string RedPepper = "HongJiao";
    private const int Samples = 20; // along a line: so many places are looked at for something to cut
    private const float Apart = 0.1f;
    private const float ApartTime = 0.25f;

    // between pieces that stay where they are
    private const float Room = 0.012f;
    private const float RoomTime = 0.15f;
    private const float StainHeight = -0.063f;

    private readonly List<SceneObject> cutNow = []; // pieces of the running cut: they aren't cut again

    public Routine CutLineStep()
    {
        var step = Step;
        Screen.SwitchUICollection("CutStep");
        yield return SwipeAlongMarks(step, step.Vector("from"), step.Vector("to"));

        if (step.Has("sound"))
            PlaySound(step.Text("sound"));
        else
            PlayCutSound(1);
        // `or` joins the two names inside the pattern and binds tighter than `&&`, so step index 1
        // is required for both peppers.
        if (Prefab is GreenPepper or RedPepper && currentStepIndex == 1)
            OpenPepper();
        else
        {
            // A missing `kinetic` counts as true, and `noMovement` works by being there, whatever
            // its value. Room is made below for held pieces that don't part by themselves.
            bool kinetic = !step.Has("kinetic") || step.Flag("kinetic"),
                move = !step.Has("noMovement");
            var (tip, end) = Marks();
            CutIngredient(tip, end, kinetic, move);
            if (kinetic && !move)
                MakeRoom(StraightDown(tip, end, ingredientTipTransform.WorldAt), Room);
        }
        if (step.Element("Effect") is { } stain)
            LeaveStain(stain);
    }

    public Routine FalseCutStep()
    {
        CuttingBoardReset();
        var step = Step;
        // Moving a part takes it out of Children, so the first one is taken until none is left.
        // The parts must be out before their old parent is destroyed.
        while (currentIngredient!.Children is [var part, ..])
            part.MoveUnder(ingredientComponentParent);
        currentIngredient.Destroy();
        int totalParts = ingredientComponentParent.Children.Count;
        Screen.SwitchUICollection("CutStep");
        int cuts = 0;
        // Cutlines are numbered from 0 without gaps; the first number not found ends the loop.
        for (; step.Element($"Cutline{cuts}") is { } line; cuts++)
        {
            yield return SwipeAlongMarks(step, line.Vector("tipPosition"), line.Vector("endPosition"));
            PlayCutSound(1);
            var part = ingredientComponentParent[$"Part{cuts}"];
            // Later parts slide less far: with four parts the factors are 1, 0.75, 0.5 and 0.25.
            // Without the cast the division would drop the fraction.
            var way = cuttedIngredientMovingVector * (1 - (float)cuts / totalParts);
            part.Add(new QPVMTweenPosition { animationXCurve = slides })
                .InitWithEndEvent(part.At, part.At + way, SlideTime, 0, () => Free(part), autoPlay: true);
        }
        // The last slide has just begun when the loop ends. After it, the parts that had no
        // cutline of their own are freed as well.
        if (cuts > 0)
            yield return Wait.Seconds(SlideTime);
        foreach (var part in ingredientComponentParent.Children)
            Free(part);
    }

    private Wait SwipeAlongMarks(XElement step, Vector3 from, Vector3 to)
    {
        (ingredientTipTransform.At, ingredientEndTransform.At) = (from, to);
        var look = step.Vector("cutImageScale", Vector3.One);
        Screen.RestartCutlineAnimation();
        // The marks must be placed by now. Marks itself is handed over as a function and can be
        // asked again, while the plane is worked out once, from where they are at this moment.
        var (start, stop) = Marks();
        return SwipeAlong(
            Screen.cutUIInputReceiver,
            Marks,
            (tip, end) => Screen.UpdateCutline(tip, end, look),
            StraightDown(start, stop, ingredientTipTransform.WorldAt)
        );
    }

    /// <summary>In pixels.</summary>
    private (Vector2 Tip, Vector2 End) Marks() =>
        (Flat(OnScreen(ingredientTipTransform)), Flat(OnScreen(ingredientEndTransform)));

    private void OpenPepper()
    {
        // Index 0 both times: the first half has left Children by the second round. The pepper
        // must therefore have two children.
        for (int half = 0; half < 2; half++)
        {
            var part = currentIngredient!.Children[0];
            Free(part);
            part.MoveUnder(ingredientComponentParent);
        }
        currentIngredient!.Destroy();
    }

    // ---- the cut

    /// <summary>
    /// Everything below the line, once each, straight down through the board. `kinetic`: the pieces stay where they are
    /// until something lets them fall; `move`: they part.
    /// </summary>
    public void CutIngredient(Vector2 start, Vector2 end, bool kinetic, bool move)
    {
        BringRestBack();
        var (from, to) = (ingredientTipTransform.WorldAt, ingredientEndTransform.WorldAt);
        cutNow.Clear();
        // The samples lie at 0, 0.05 and so on up to 0.95 of the line. A later sample can hit a
        // half that an earlier one has just made; cutNow makes it skip that.
        for (int i = 0; i < Samples; i++)
        {
            if (
                FoodBelow(Vector3.Lerp(from, to, (float)i / Samples), out var hit) is not { } cutter
                || cutNow.Contains(hit.Object)
            )
                continue;
            var cut = StraightDown(start, end, hit.Point);
            var middle = hit.Object.Get<Renderer>()!.Bounds.Middle with { Y = hit.Point.Y };
            // Goes from the piece's middle back onto the plane by its signed distance: with the
            // plane at X 0.1 and the middle at X 0.3, 0.2 is taken off along the normal.
            Squirt(hit.Object, middle - Plane.DotCoordinate(cut, middle) * cut.Normal); // where the knife is
            if (hit.Object != currentIngredient)
                ajar = null; // another one was opened
            var parent = hit.Object.Parent;
            hit.Object.MoveUnder(null);
            // Without two halves the piece goes back under its old parent. It isn't in cutNow
            // then, so a later sample may try it again.
            if (cutter.IngredientSplit(cut) is not var (first, last))
            {
                Log.Info("list is null");
                hit.Object.MoveUnder(parent);
                continue;
            }
            Settle(first);
            Settle(last);
            // Gone at once, so that later samples meet the halves and not the old piece.
            hit.Object.DestroyNow();
            ajar = null;

            void Settle(SceneObject piece)
            {
                piece.MoveUnder(parent);
                piece.Name = $"C{cutCount++}";
                cutNow.Add(piece);
                piece.Get<Body>()?.IsHeld = kinetic;
                // Points from the middle of the line to the middle of the piece, so the halves
                // part to opposite sides. A zero vector has no direction, and such a piece stays
                // put.
                var way = piece.Get<MeshCollider>()!.Bounds.Middle - (from + to) / 2;
                if (!move || way == Vector3.Zero)
                    return;
                var place = piece.WorldAt + Vector3.Normalize(way) * Apart;
                GoOn(piece);
                piece.MoveTo(place, ApartTime);
            }
        }
    }

    /// <summary>
    /// Looks at the same places as CutIngredient, so a line accepted here meets food when it is
    /// cut. Change the sampling in both together.
    /// </summary>
    private bool IsFoodBelowLine()
    {
        for (int i = 0; i < Samples; i++)
            if (
                FoodBelow(
                    Vector3.Lerp(ingredientTipTransform.WorldAt, ingredientEndTransform.WorldAt, (float)i / Samples),
                    out _
                ) != null
            )
                return true;
        return false;
    }

    /// <summary>
    /// The ray starts one unit above the point and reports the first thing it hits. If that has no
    /// MeshCutter the answer is null, even with food beneath it.
    /// </summary>
    private static MeshCutter? FoodBelow(Vector3 point, out Hit hit) =>
        Rays.First(new(point + Vector3.UnitY, -Vector3.UnitY), out hit) ? hit.Object.Get<MeshCutter>() : null;

    /// <summary>All on the plane's side moves over a little, or nobody would see the cut.</summary>
    private void MakeRoom(Plane cut, float room)
    {
        foreach (var piece in ingredientComponentParent.Children)
        {
            // A move still running is taken to its end first, so the new one starts from the full
            // distance and quick cuts don't lose room.
            Tweens.Stop(piece, complete: true);
            if (Plane.DotCoordinate(cut, MiddleOf(piece)) > 0)
                piece.MoveTo(piece.WorldAt + room * cut.Normal, RoomTime, Ease.OutBack);
        }
    }

    /// <summary>Through the board, along a line on the screen.</summary>
    private Plane StraightDown(Vector2 start, Vector2 end, Vector3 point)
    {
        // Crossing with straight down gives a level normal, so the plane stands upright. A
        // direction along negative Z gives a normal along negative X; swapping start and end turns
        // it round, and with it the side that MakeRoom moves. The two points must differ, or there
        // is nothing to normalise.
        var direction = Camera.FromScreen(new(end, Camera.Near)) - Camera.FromScreen(new(start, Camera.Near));
        var normal = Vector3.Normalize(Vector3.Cross(direction, -Vector3.UnitY));
        return new(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>What the knife has left over lies apart from its slices.</summary>
    private void BringRestBack()
    {
        // A rest that hangs directly under Object would be missed by the loops over
        // ingredientComponentParent.Children. One that hangs elsewhere is left there.
        if (currentIngredient.Alive() is { } rest && rest.Parent == Object)
            rest.MoveUnder(ingredientComponentParent);
    }

    private void LeaveStain(XElement effect)
    {
        var stain = Load($"Effect/zhiye0{1 + Chance.Whole(BoardTools.Stains)}", generalParent!)!;
        stain.WorldTurn = Quaternion.Identity;
        stain.WorldAt = (ingredientTipTransform.WorldAt + ingredientEndTransform.WorldAt) / 2;
        // The line gives the place; the height is then replaced in the parent's own coordinates,
        // so the stain's level doesn't depend on the marks.
        stain.At = stain.At with { Y = StainHeight };
        stain.Scale = effect.Vector("localScale");
        // Brings channels written up to 255 into the range 0 to 1: 51 becomes 0.2.
        stain.Get<Renderer>()!.Material.Colour = CommonFunctions.ParseToVector4(effect.Text("color")) / 255;
        stain.Get<QPVMTweenMaterialColorAlpha>()!.Play();
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
