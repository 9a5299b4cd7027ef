using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>The pieces on this dish come from the wok: browned, loose, and ready to be stewed.</summary>
internal sealed class WasFried : Component
{
    public required Colour Fried { get; init; }
    public required Colour Stewed { get; init; }

    /// <summary>Another colour for food of one kind: greens stay green.</summary>
    public required (string Kind, Colour Stewed) Greens { get; init; }

    protected override void Created()
    {
        foreach (var piece in Object.Children)
            if (piece.Get<Renderer>() is { } seen)
            {
                bool isGreen = piece.Get<StirFrySpecialTag>()?.tags.Contains(Greens.Kind) == true;
                seen.Material.Set(LookValue.Coat1, isGreen ? Greens.Stewed : Stewed);
                seen.Material.Set(LookValue.Coat0, isGreen ? Colour.Clear : Fried);
                piece.Add(new Body { IsHeld = true });
            }
    }
}
