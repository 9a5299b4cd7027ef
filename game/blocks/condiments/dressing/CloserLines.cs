namespace Kitchen.Blocks.Condiments;

/// <summary>On a bottle of dressing, for narrow food: each new one stands so much nearer to the line before.</summary>
internal sealed class CloserLines : Component
{
    public required float Way { get; init; }

    protected override void Created()
    {
        foreach (var part in Object.Children)
            part.At += Way * ShaLaController.count * Vector3.UnitZ;
    }
}
