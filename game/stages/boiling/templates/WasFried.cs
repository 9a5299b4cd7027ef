namespace Kitchen.Stages.Boiling;

/// <summary>The pieces on this dish come from the wok: browned, loose, and ready to be stewed.</summary>
internal sealed class WasFried : Component
{
    public required Colour Tint { get; init; }
    public required Colour Stewed { get; init; }

    protected override void Created()
    {
        foreach (var piece in Object.Children)
            if (piece.Get<Renderer>() is { } seen)
            {
                seen.Material.Colour = Tint;
                seen.Material.Set("_Coat1", Stewed);
                piece.Add(new Body { IsHeld = true });
            }
    }
}
