namespace Kitchen.Foundation.Saving;

/// <summary>Marks an object that brings saved dishes back. In the game `GDishesManager` brings the one just cooked.</summary>
public sealed class LoadVegData : Component;
