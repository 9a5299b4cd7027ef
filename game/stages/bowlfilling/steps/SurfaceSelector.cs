using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Says which liquid of the bowl a step fills in.</summary>
public sealed class SurfaceSelector : Component, IBowlFiller
{
    public required int surfaceIndex { get; init; }

    public void SetBowl(IBowl bowl) => (bowl as IMultiFluidBowl)?.SelectSurface(surfaceIndex);
}
