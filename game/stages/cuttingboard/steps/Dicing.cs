namespace Kitchen.Stages.CuttingBoard;

/// <summary>Tap after tap the knife goes across everything, then across again.</summary>
public sealed class Dicing : Craft
{
    private const int Lines = 10; // of each pass

    // seconds
    private const float TurnTime = 0.4f;
    private const float ShiftTime = 0.2f;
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
                yield return Run(TurnFood());
            var around = Board.GetIngredientsBound();
            yield return Run(ShiftUnderKnife(around.Size.X / Lines / 2));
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
            }
        }
        Board.LetAllFall();
        knife.PutAway();
    }

    /// <summary>What was cut across lies along now.</summary>
    private Routine TurnFood()
    {
        foreach (var piece in Pieces.Children)
            Tweens.Stop(piece, complete: true);
        yield return Pieces.TurnTo(Engine.World.Turn(quarterTurn), TurnTime, Ease.InOutSine);
    }

    /// <summary>
    /// The first line lies on the edge of the food, the sixth between its halves: half a die to the side each of them cuts.
    /// </summary>
    private Routine ShiftUnderKnife(float way)
    {
        foreach (var piece in Pieces.Children)
            piece.MoveTo(piece.WorldAt - way * Vector3.UnitX, ShiftTime, Ease.InOutSine);
        yield return Wait.Seconds(ShiftTime);
    }
}
