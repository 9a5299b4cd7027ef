namespace Kitchen.Stages.Stirring;

/// <summary>Meat takes on the colour of what is rubbed into it, and spreads. What was strewn over it stays where it fell, and goes along with it.</summary>
public sealed class Seasoning : Component
{
    private const float SoakTime = 0.5f;
    private const float Spread = 0.16f; // share of its size, when all is done

    public required Renderer Meat { get; init; }
    public required Colour Seasoned { get; init; }

    public void SoakIn(float share)
    {
        share = Math.Min(share, 1);
        Meat.Material.ColourTo(Colour.Blend(Colour.White, Seasoned, share), SoakTime);
        Object.ScaleTo(new Vector3(1 + Spread * share, 1, 1 + Spread * share), SoakTime, Ease.OutBack);
        foreach (var heap in Object.Parent!.Children.ToArray())
            if (heap != Object)
                heap.MoveUnder(Meat.Object);
    }
}
