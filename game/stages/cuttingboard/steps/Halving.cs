using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A sandwich that is cut on the board: one swipe to the right, and its knife goes through. Then it switches itself off.</summary>
public sealed class Halving : Craft
{
    private const float Tick = 0.5f;
    private const float StrokeTime = 0.5f;
    private const float HandWay = 300; // units of the screen

    private SceneObject? cutTool; // until the child has swiped

    public Routine Cut()
    {
        var step = Step;
        var knife = cutTool = Board.BringTool(step.Element("Tool")!)!;
        knife.Add<QPVMTweenWorldPosition>();
        (Board.ingredientTipTransform.At, Board.ingredientEndTransform.At) = (step.Vector("from"), step.Vector("to"));
        Screen.Object.IsOn = true;
        Screen.SwitchUICollection("CutSanMingZhiStep");
        Screen.Ask(Glove.Swipe(knife, new(HandWay, 0)), Lines.CutTheSandwich);
        while (knife.IsOn)
            yield return Wait.Seconds(Tick);
    }

    /// <summary>Each step of the finger.</summary>
    public void Draw(SlideInputReceiver finger)
    {
        if (cutTool.Alive() is not { } knife || finger.lastDragDistance.X <= 0)
            return;
        cutTool = null;
        if (Board.currentIngredient.Alive() is { } food)
            Refusal.On(food).Succeeded();
        Screen.StopAsking();
        Board.PlayCutSound(1);
        var (tip, end) = (Board.ingredientTipTransform.WorldAt, Board.ingredientEndTransform.WorldAt);
        knife
            .Get<QPVMTweenWorldPosition>()!
            .InitWithEndEvent(knife.WorldAt, knife.WorldAt + end - tip, StrokeTime, 0, GoThrough, autoPlay: true);

        void GoThrough()
        {
            Board.CutIngredient(
                Camera.ToScreen(tip).AsVector2(),
                Camera.ToScreen(end).AsVector2(),
                kinetic: true,
                move: true
            );
            knife.IsOn = false;
        }
    }
}
