using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Flows;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Lets a bowl be tried with things that stand beside it. In the kitchen <see cref="BowlFillingStageController"/> brings them.</summary>
public sealed class BowlFillingTest : Component
{
    public required Bowl bowl { get; init; }
    public required SceneObject[] ingregients { get; init; }
    public required SceneObject plane { get; init; }

    protected override void Created()
    {
        foreach (var thing in ingregients)
        {
            thing.Get<IPlaneDragging>()?.SetDraggingPlane(plane);
            thing.Get<IBowlFiller>()?.SetBowl(bowl);
            thing.Get<IGeneralOperation>()?.StartOperation();
        }
    }
}
