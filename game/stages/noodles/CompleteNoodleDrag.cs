using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Noodles;

/// <summary>The pressed noodles: a finger carries them over the worktop, and not beyond it.</summary>
public sealed class CompleteNoodleDrag : IngredientDragDropArea
{
    public required Collider dragArea { get; init; }

    private Vector3 lastPosition;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        OnDragStart += (_, _) => lastPosition = Object.WorldAt;
    }

    protected override void OnDragging()
    {
        if (FFU.DoRaycastFromMouseAll(dragArea))
            lastPosition = Object.WorldAt;
        else
            Object.WorldAt = lastPosition;
    }
}
