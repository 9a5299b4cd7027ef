using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The other way to grate: food is moved up and down over the grater, and shreds fall out below it.</summary>
public sealed class Shredding : Craft
{
    private const float LeaveTime = 0.5f;
    private const float HandWay = 200; // units of the screen
    internal static readonly Pose GraterPlace = new(
        new(-0.066f, 0.081f, -0.025f),
        Engine.World.Turn(new(315, 147, 357)),
        Vector3.One
    );

    public Routine Shred()
    {
        Board.CuttingBoardReset();
        var grater = CuttingBoardSubController.Load("CaSiQi", Things)!;
        grater.Pose = GraterPlace;
        yield return null;

        var step = Step;
        Board.ingredientTipTransform.At = step.Vector("tipPosition");
        Board.ingredientEndTransform.At = step.Vector("endPosition");
        var food = Object.Add(new CuttingBoardShredIngredientController());
        food.Reset(
            Board.ingredientTipTransform.WorldAt.Y,
            Board.ingredientEndTransform.WorldAt.Y,
            step.Whole("shredCount"),
            step.Whole("slideCount"),
            Pieces,
            grater.Get<Grater>()!.CutPoints,
            Board.currentIngredient!,
            step.Element("ShredIngredient")!
        );
        SceneObject? rubbed = null;
        while (!food.isShreddingFinished)
        {
            if (rubbed != food.currentIngredient) // less of it is left
                Screen.Ask(Glove.Rub(rubbed = food.currentIngredient, new(0, HandWay)), Lines.RubItUpAndDown);
            yield return Wait.Seconds(Breath);
        }

        Screen.StopAsking();
        food.DestroyCurrentIngredient();
        grater
            .Add<QPVMTweenPosition>()
            .InitAutoDestroyGO(grater.At, grater.At + Vector3.UnitY, LeaveTime, 0, autoPlay: true);
        yield return Wait.Seconds(Breath);
    }
}
