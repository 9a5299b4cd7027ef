using Kitchen.Blocks.Splitting;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Tap after tap the knife goes across everything, then across again.</summary>
public sealed class Dicing : Craft
{
    private const int Lines = 10; // of each pass

    // seconds
    private const float TurnTime = 0.4f;
    private const float ShiftTime = 0.2f;

    private const float Room = 0.08f; // for the dice: the food begins so far left of the middle
    private const float Tip = 7; // radians a second: a finished row falls over
    private static readonly Vector3 hop = new(0.7f, 0.35f, 0); // its speed
    private static readonly Vector3 quarterTurn = new(0, -90, 0);

    public Routine Dice()
    {
        Board.CuttingBoardReset();
        The<LineCutting>().BringRestBack();
        yield return Run(Board.UntilAllRest(Pieces));
        foreach (var piece in Pieces.Children)
            piece.Hold(); // no die tumbles before the last cut
        var knife = The<TapKnife>();
        knife.Take(Step);
        for (int pass = 0; pass < 2; pass++)
        {
            if (pass == 1)
            {
                yield return Run(TurnFood());
                yield return Run(Shift(-Room));
            }
            var around = Board.GetIngredientsBound();
            yield return Run(Shift(around.Size.X / Lines / 2)); // the first line lies on the food's edge, the sixth between its halves
            for (int line = 0; line < Lines; line++)
            {
                // from the right to the left, each line away from the child
                var middle = around.Middle with
                {
                    X = around.Low.X + around.Size.X * line / Lines,
                };
                Board.ingredientTipTransform.WorldAt = middle with { Z = around.High.Z };
                Board.ingredientEndTransform.WorldAt = middle with { Z = around.Low.Z };
                yield return Run(knife.WaitForTap(middle, Slicing.LineParts));
                var (tip, end) = The<Slicing>().LineAt(middle, Slicing.LineParts);
                The<LineCutting>().CutIngredient(tip, end, kinetic: true, move: false, isTight: true);
                if (pass == 1)
                    TipOver(middle.X);
            }
        }
        TipOver(float.PositiveInfinity);
        Board.LetAllFall();
        knife.PutAway();
    }

    /// <summary>The dice right of the last cut are done: they fall over to that side, away from the knife, and show their inside.</summary>
    private void TipOver(float line)
    {
        foreach (var piece in Pieces.Children)
        {
            if (piece.Middle.X > line || piece.Get<Body>() is not { IsHeld: true } body)
                continue;
            Tweens.Stop(piece, complete: true);
            piece.Get<MeshCutter>()?.DestroyNow(); // wherever it falls, it is cut
            Board.LetFall(piece);
            (body.Speed, body.Spinning) = (Vector3.Transform(hop, Things.WorldTurn), -Tip * Things.Forward);
        }
    }

    /// <summary>What was cut across lies along now.</summary>
    private Routine TurnFood()
    {
        foreach (var piece in Pieces.Children)
            Tweens.Stop(piece, complete: true);
        yield return Pieces.TurnTo(Engine.World.Turn(quarterTurn), TurnTime, Ease.InOutSine);
    }

    /// <summary>All food, to the right.</summary>
    private Routine Shift(float way)
    {
        foreach (var piece in Pieces.Children)
            piece.MoveTo(piece.WorldAt - way * Vector3.UnitX, ShiftTime, Ease.InOutSine);
        yield return Wait.Seconds(ShiftTime);
    }
}
