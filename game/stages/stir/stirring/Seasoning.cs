namespace Kitchen.Stages.Stirring;

/// <summary>Meat takes on the colour of what is rubbed into it, until nothing lies on it any more.</summary>
public sealed class Seasoning : Component
{
    private const float SoakTime = 0.5f;

    public required Renderer Meat { get; init; }
    public required Colour Seasoned { get; init; }

    public void SoakIn(float share)
    {
        Meat.Material.ColourTo(Colour.Blend(Colour.White, Seasoned, Math.Min(share, 1)), SoakTime);
        foreach (var grains in Object.Parent!.Children)
            if (grains != Object)
                grains.ScaleTo(0, SoakTime);
    }
}
