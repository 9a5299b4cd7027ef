namespace Kitchen.Stages.Stirring;

/// <summary>Meat takes on the colour of what is rubbed into it; the heaps spread into single grains all over it.</summary>
public sealed class Seasoning : Component
{
    private const float SoakTime = 0.5f;

    public required Renderer Meat { get; init; }
    public required Colour Seasoned { get; init; }
    public required SceneObject Grains { get; init; } // what sticks to the meat

    public void SoakIn(float share)
    {
        Meat.Material.ColourTo(Colour.Blend(Colour.White, Seasoned, Math.Min(share, 1)), SoakTime);
        Grains.ScaleTo(1, SoakTime);
        foreach (var heap in Object.Parent!.Children)
            if (heap != Object)
                heap.ScaleTo(0, SoakTime);
    }
}
