/*
 * Keeps isDragging in step with the drag events of the bottle on the same object, and after each
 * change has the stage check all its bottles again, because a carried one stops the skewers from
 * turning.
 */
using Kitchen.Blocks.Condiments;

namespace Kitchen.Stages.Barbecue;

/// <summary>Tells the grill when its bottle is carried.</summary>
public sealed class BarbecueStageCondimentController : Component
{
    public bool isDragging { get; private set; }

    private CondimentV2Base condimentV2Base = null!;

    protected override void Created() => condimentV2Base = Object.Get<CondimentV2Base>()!;

    protected override void FirstFrame()
    {
        condimentV2Base.OnDragStart += (_, _) => Carry(true);
        condimentV2Base.OnDragEnd += (_, _) => Carry(false);
    }

    private void Carry(bool state)
    {
        // This has to be set first, for the check reads it.
        isDragging = state;
        BarbecueStageSubController.instance?.CheckCanIngredientFreeRotate();
    }
}
