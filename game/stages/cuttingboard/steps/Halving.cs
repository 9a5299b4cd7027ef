using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A sandwich that is cut on the board: its knife switches itself off when it has done its work.</summary>
public sealed class Halving : Craft
{
    private const float Tick = 0.5f;
    private const float HandWay = 300; // units of the screen

    public Routine Cut()
    {
        var step = Step;
        var cutTool = Board.BringTool(step.Element("Tool")!)!;
        (Board.ingredientTipTransform.At, Board.ingredientEndTransform.At) = (step.Vector("from"), step.Vector("to"));
        Screen.Object.IsOn = true;
        Screen.SwitchUICollection("CutSanMingZhiStep");
        Screen.Ask(Glove.Swipe(cutTool, new(HandWay, 0)), Lines.CutTheSandwich);
        while (cutTool.IsOn)
            yield return Wait.Seconds(Tick);
    }
}
