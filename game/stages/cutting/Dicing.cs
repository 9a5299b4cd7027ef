/*
 * Dices the food on the board with a knife that falls at each tap. RandomChopStep waits for the
 * food to lie still, holds every piece, then goes over it in two passes of up to ten lines, with a
 * quarter turn between them. For each line with food below it, the two line transforms are placed,
 * TapKnifeDown waits for the tap, and CutIngredient cuts along those transforms. TakeTool must run
 * before the first tap, since it supplies both the knife and the tap counter. The pieces stay held
 * until LetFall frees them.
 */
using System.Xml.Linq;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The knife stands over the food, and each tap lets it fall; dicing goes across everything, then across again.</summary>
public sealed partial class CuttingBoardSubController
{
    private const int Lines = 10; // of each pass

    // seconds
    private const float FallTime = 0.1f;
    /// <summary>
    /// A little longer than FallTime, so the knife is down before the sound and the cut follow.
    /// </summary>
    private const float CutTime = 0.12f;
    private const float RiseTime = 0.1f;
    private const float TurnTime = 0.4f;
    private const float LeaveBoardTime = 0.4f;
    private const float SmallRoom = 0.005f;
    private static readonly Vector3 knifeUp = new(0, 0.2f, -0.122f),
        knifeDown = new(0, 0.1f, -0.122f); // from the cut
    private static readonly Vector3 knifeEntrance = new(0.8f, 0.1f, -0.2f);
    private static readonly Vector3 quarterTurn = new(0, -90, 0);

    private SceneObject? chopTool;

    public Routine RandomChopStep()
    {
        CuttingBoardReset();
        BringRestBack();
        yield return Run(UntilAllRest(ingredientComponentParent));
        foreach (var piece in ingredientComponentParent.Children)
            Hold(piece); // no die tumbles before the last cut
        TakeTool(Step);
        for (int pass = 0; pass < 2; pass++)
        {
            if (pass == 1)
                yield return Run(TurnFood());
            // Measured anew for each pass, because the turn swaps the food's width and depth. With
            // food from X 0 to 0.2 the lines fall at 0, 0.02 and so on up to 0.18; none lies on
            // the far edge.
            var around = GetIngredientsBound();
            for (int line = 0; line < Lines; line++)
            {
                // from the right to the left, each line away from the child
                var middle = around.Middle with
                {
                    X = around.Low.X + around.Size.X * line / Lines,
                };
                // IsFoodBelowLine and CutIngredient read these two transforms, so both must be in
                // place before either runs.
                ingredientTipTransform.WorldAt = middle with { Z = around.High.Z };
                ingredientEndTransform.WorldAt = middle with { Z = around.Low.Z };
                if (!IsFoodBelowLine())
                    continue; // each tap cuts something
                yield return Run(TapKnifeDown(middle, LineParts));
                var (tip, end) = LineAt(middle, LineParts);
                CutIngredient(tip, end, kinetic: true, move: false);
                // The normal points to negative X, so pieces with their middle below middle.X
                // move, and the food still ahead of the knife keeps its place within the measured
                // bounds.
                MakeRoom(new(-Vector3.UnitX, middle.X), SmallRoom); // for what the knife has passed
            }
        }
        LetFall();
        PutToolAway();
    }

    /// <summary>All at once. Round skin reaches a little into the board: a small die would be thrown out, or pulled through.</summary>
    private void LetFall()
    {
        float ground = cutboardCollider.Bounds.High.Y;
        foreach (var piece in ingredientComponentParent.Children)
        {
            Tweens.Stop(piece, complete: true);
            // Lifts by just what is sunk in: a lowest point 0.01 under the ground gives 0.01, one
            // above it gives 0. A piece without a renderer isn't lifted.
            piece.WorldAt += Math.Max(ground - (piece.Get<Renderer>()?.Bounds.Low.Y ?? ground), 0) * Vector3.UnitY;
            Free(piece);
        }
    }

    /// <summary>What was cut across lies along now.</summary>
    private Routine TurnFood()
    {
        // MakeRoom's moves aim at places in the world. Finished first, they can't pull pieces out
        // of the turning food.
        foreach (var piece in ingredientComponentParent.Children)
            Tweens.Stop(piece, complete: true);
        yield return ingredientComponentParent.TurnTo(Engine.World.Turn(quarterTurn), TurnTime, Ease.InOutSine);
    }

    /// <summary>Around all pieces, in the world.</summary>
    public Bounds GetIngredientsBound()
    {
        // Starts from null, since a default box would draw the world's origin into the result.
        Bounds? all = null;
        foreach (var piece in ingredientComponentParent.Children)
            if (piece.Get<Renderer>()?.Bounds is { } one)
                all = all?.With(one) ?? one;
        return all ?? default;
    }

    private void TakeTool(XElement step)
    {
        var tool = step.Element("Tool")!;
        chopTool = Load(tool.Text("prefab"), generalParent!)!;
        (chopTool.Scale, chopTool.Angles) = (tool.Vector("localScale"), tool.Vector("localRotation"));
        chopTool.At = knifeEntrance;
        Screen.chopInputReceiver = chopTool.Get<CuttingBoardKnifeModelController>()!.tapInputReceiver;
    }

    private void PutToolAway()
    {
        Screen.SwitchAllUICollection(false);
        chopTool!["TapInputReceiver"].IsOn = false;
        chopTool.MoveLocalTo(knifeEntrance, LeaveBoardTime, Ease.InQuad);
        chopTool.Destroy(after: LeaveBoardTime);
    }

    private Routine TapKnifeDown(Vector3 point, int lineParts)
    {
        ShowLine();
        var knife = chopTool!;
        knife.MoveTo(FromBoard(point, knifeUp), RiseTime);
        var taps = Screen.chopInputReceiver!;
        // Counts are compared, so a tap during the rise is enough; the Stop below then breaks the
        // rise off.
        int before = taps.tapCount;
        yield return Wait.Until(() => taps.tapCount != before);

        Tweens.Stop(knife);
        knife.MoveTo(FromBoard(point, knifeDown), FallTime, Ease.InQuad);
        yield return Wait.Seconds(CutTime);
        PlayChopSound();

        void ShowLine()
        {
            var (tip, end) = LineAt(point, lineParts);
            Screen.SwitchUICollection("ChopStep", tip, end);
            Screen.LayLineAgain = ShowLine;
        }
    }

    private Vector3 FromBoard(Vector3 point, Vector3 way) => point + Vector3.Transform(way, generalParent!.WorldTurn);
}
