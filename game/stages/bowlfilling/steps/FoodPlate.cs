using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Flows;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A plate with pieces of food. When the child has put all of them into the bowl, it goes.</summary>
public sealed class FoodPlate : Component, IBowlFiller, IGeneralOperation, IPlaneDragging
{
    // seconds
    private const float Admire = 0.5f;
    private const float SlidesOut = 0.6f;

    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    /// <summary>All of it lies where it belongs.</summary>
    public bool IsEmpty => IsOperating && completeCount == foodCount;

    private int foodCount,
        completeCount;

    public void SetBowl(IBowl bowl)
    {
        foreach (var piece in Object.AllBelow<IBowlFiller>())
            if (piece is not FoodPlate)
                piece.SetBowl(bowl);
    }

    public void StartOperation()
    {
        foreach (var piece in Object.AllBelow<ICondiment>())
        {
            piece.OnComplete += Placed;
            foodCount++;
        }
        IsOperating = true;
        Object.Get<FillingIngredientMoveIn>()!.MoveIn(() => Free(true));
    }

    public void SetDraggingPlane(SceneObject trans)
    {
        foreach (var piece in Object.AllBelow<PlaneDragging>())
            piece.SetDraggingPlane(trans);
    }

    private void Free(bool state)
    {
        foreach (var piece in Object.AllBelow<PlaneDragging>())
            piece.Draggable = state;
    }

    private void Placed(object? piece, EventArgs e)
    {
        if (++completeCount == foodCount)
            Run(Leave());
    }

    private Routine Leave()
    {
        yield return Wait.Seconds(Admire);
        if (Object.Name != CutSanMingZhi.Plate) // that one is needed to the end
        {
            Object.Get<FillingIngredientMoveIn>()!.MoveOut();
            yield return Wait.Seconds(SlidesOut);
            Object.IsOn = false;
        }
        (IsOperating, OperationCompleted) = (false, true);
    }
}
