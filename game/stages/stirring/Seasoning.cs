namespace Kitchen.Stages.Stirring;

/// <summary>Meat takes on the colour of what is rubbed into it. What was strewn over it stays where it fell, and goes along with it.</summary>
public sealed class Seasoning : Component
{
    private const float SoakTime = 0.5f;

    public required Renderer Meat { get; init; }
    public required Colour Seasoned { get; init; }

    public void SoakIn(float share)
    {
        Meat.Material.ColourTo(Colour.Blend(Colour.White, Seasoned, Math.Min(share, 1)), SoakTime);
        foreach (var heap in Object.Parent!.Children.ToArray())
            if (heap != Object)
                heap.MoveUnder(Meat.Object);
    }
}
