namespace Kitchen.Restaurant.Orders;

/// <summary>Marks an order bubble. The game knows it by its <see cref="SpriteAttribute"/>.</summary>
public sealed class ShowSpriteTag : Component;
