namespace Kitchen.Restaurant.Guests;

/// <summary>Marks somebody who eats. The game's guests are <see cref="Npc"/>.</summary>
public sealed class Diner : Component;
