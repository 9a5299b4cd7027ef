namespace Kitchen.Stages.Stirring;

/// <summary>Meat takes on the colour of what is rubbed into it; the heaps spread into single grains all over it.</summary>
public sealed class Seasoning : Component
{
    private const float SoakTime = 0.5f;
    private const float Sinks = 0.02f; // each heap, into the meat
    private const float BelowSkin = 0.85f; // there the grains come from: share of their size

    public required Renderer Meat { get; init; }
    public required Colour Seasoned { get; init; }
    public required SceneObject Grains { get; init; } // what sticks to the meat

    public void SoakIn(float share)
    {
        Meat.Material.ColourTo(Colour.Blend(Colour.White, Seasoned, Math.Min(share, 1)), SoakTime);
        if (Grains.Scale == Vector3.Zero)
            Grains.Scale = new(BelowSkin);
        Grains.ScaleTo(1, SoakTime);
        foreach (var heap in Object.Parent!.Children)
            if (heap != Object && heap.IsOn)
                heap.MoveLocalTo(heap.At - Sinks * Vector3.UnitY, SoakTime).With(ended: () => heap.IsOn = false);
    }
}
