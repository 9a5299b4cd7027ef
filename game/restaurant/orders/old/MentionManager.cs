namespace Kitchen.Restaurant.Orders;

/// <summary>Marks the object that orders come from. The game's is the one with the <see cref="MenuDemand"/>.</summary>
public sealed class MentionManager : Component;
