using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Flows;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A little bowl of sauce with a brush. What the child has brushed with it stays covered.</summary>
public sealed class SauceContainer : Component, IBowlFiller, IGeneralOperation, IPlaneDragging
{
    // seconds
    private const float Admire = 1;
    private const float SlidesOut = 0.6f;

    public required SauceBrush sauceBrush { get; init; }
    public required int colorIndex { get; init; } // which of the coats

    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    private IBowl? bowl;

    public void SetBowl(IBowl bowl)
    {
        this.bowl = bowl;
        (bowl as IMultiFluidBowl)?.SelectSurface(colorIndex);
        sauceBrush.targetCollider = (bowl as Component)?.Object.Get<Collider>();
    }

    public void StartOperation()
    {
        IsOperating = true;
        Object
            .Get<FillingIngredientMoveIn>()!
            .MoveIn(() =>
            {
                sauceBrush.Draggable = true;
            });
    }

    public void SetDraggingPlane(SceneObject trans) => sauceBrush.SetDraggingPlane(trans);

    protected override void Update()
    {
        if (!IsOperating || !sauceBrush.Draggable)
            return;
        bowl!.Fill(sauceBrush.Progress);
        if (!sauceBrush.Complete)
            return;
        sauceBrush.Draggable = false;
        Run(Leave());
    }

    private Routine Leave()
    {
        yield return Wait.Seconds(Admire);
        Object.Get<FillingIngredientMoveIn>()!.MoveOut();
        yield return Wait.Seconds(SlidesOut);
        Object.IsOn = false;
        (IsOperating, OperationCompleted) = (false, true);
    }
}
