using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A model that consists of slices already: line after line the next one comes off.</summary>
public sealed class ReadySlices : Craft
{
    public Routine TakeOff()
    {
        Board.CuttingBoardReset();
        var step = Step;
        while (Board.currentIngredient!.Children is [var part, ..])
            part.MoveUnder(Pieces);
        Board.currentIngredient.Destroy();
        int totalParts = Pieces.Children.Count;
        for (int cuts = 0; step.Element($"Cutline{cuts}") is { } line; cuts++)
        {
            yield return The<LineCutting>().SwipeFrom(step, line.Vector("tipPosition"), line.Vector("endPosition"));
            Board.PlayCutSound(1);
            var currentPart = Pieces[$"Part{cuts}"];
            var way = Slicing.cuttedIngredientMovingVector * (1 - (float)cuts / totalParts);
            currentPart
                .Add(new QPVMTweenPosition { animationXCurve = Slicing.Slides })
                .InitWithEndEvent(
                    currentPart.At,
                    currentPart.At + way,
                    Slicing.SlideTime,
                    0,
                    currentPart.Free,
                    autoPlay: true
                );
        }
        foreach (var part in Pieces.Children)
            part.Free();
    }
}
