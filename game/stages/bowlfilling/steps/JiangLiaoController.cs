using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Flows;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Bottles of sauce, usually one: itself. When all have poured, they are gone.</summary>
public sealed class JiangLiaoController : Component, IBowlFiller, IGeneralOperation, IPlaneDragging
{
    private const float SlidesIn = 0.5f; // seconds

    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    private int foodCount,
        completeCount;

    public void SetBowl(IBowl bowl)
    {
        foreach (var bottle in Object.AllBelow<IBowlFiller>())
            if (bottle is not JiangLiaoController)
                bottle.SetBowl(bowl);
    }

    public void StartOperation()
    {
        foreach (var c in Object.AllBelow<ICondiment>())
        {
            Log.Info($"c={c}");
            c.OnComplete += Poured;
            foodCount++;
        }
        Object.Get<FillingIngredientMoveIn>()!.MoveIn();
        Tweens.Call(SlidesIn, Begin, this);
    }

    public void SetDraggingPlane(SceneObject trans)
    {
        foreach (var piece in Object.AllBelow<SingleFoodDragging>())
            piece.SetDraggingPlane(trans);
    }

    private void Begin()
    {
        foreach (var bottle in Object.AllBelow<JiangLiaoDragging>())
            bottle.Draggable = true;
        IsOperating = true;
    }

    private void Poured(object? bottle, EventArgs e)
    {
        if (++completeCount == foodCount)
            Run(Leave());
    }

    private Routine Leave()
    {
        yield return null;
        Object.IsOn = false;
        (IsOperating, OperationCompleted) = (false, true);
    }
}
