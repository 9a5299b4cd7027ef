namespace Kitchen.Restaurant.Guests;

/// <summary>A list of guests as data. The game's are made by <see cref="GuestCast"/>.</summary>
public sealed class NpcConfigure
{
    public required List<NpcChar> npcChar { get; init; }
}
