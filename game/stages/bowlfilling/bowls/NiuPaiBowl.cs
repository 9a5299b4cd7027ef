namespace Kitchen.Stages.BowlFilling;

/// <summary>The plate of the steak. It doesn't fill: the food on it takes on a gloss.</summary>
public sealed class NiuPaiBowl : Bowl
{
    private const int OverTheSteak = 5; // from there the pan pours
    private static readonly Vector3 inTheAir = new(-0.2139076f, 0.278f, 0.085f);

    protected override void FirstFrame()
    {
        if (fillPositions.Length > OverTheSteak)
            fillPositions[OverTheSteak]?.At = inTheAir;
    }

    public override void Fill(float level, float duration)
    {
        foreach (var food in Food)
            food.ValueTo(LookValue.Degree, level, duration);
    }

    public override void Fill(float level)
    {
        foreach (var food in Food)
            food.Set(LookValue.Degree, level);
    }

    private IEnumerable<Material> Food =>
        Object
            .AllBelow<Renderer>()
            .Select(seen => seen.Material)
            .Where(material => material.Name.StartsWith(Material.Food));
}
