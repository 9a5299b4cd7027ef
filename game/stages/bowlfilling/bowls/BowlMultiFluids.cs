using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.BowlFilling;

/// <summary>It is filled in layers: each liquid rises over the one before.</summary>
public sealed class BowlMultiFluids : Bowl, IMultiFluidBowl
{
    private const float Below = 0.0005f; // lest both are seen in one place

    public required SceneObject[] surfaces { get; init; }

    protected override void FirstFrame()
    {
        foreach (var surface in surfaces)
            Empty(surface);
    }

    public void SelectSurface(int index)
    {
        if (index < 0 || index >= surfaces.Length)
            return;
        var last = contentSurface;
        contentSurface = surfaces[index];
        if (last != null)
            contentSurface.WorldAt = last.WorldAt - Vector3.UnitY * Below;
    }
}
