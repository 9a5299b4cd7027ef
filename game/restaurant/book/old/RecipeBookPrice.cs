namespace Kitchen.Restaurant.Book;

/// <summary>Marks a price tag. The game's belongs to its <see cref="RecipeItem"/>.</summary>
public sealed class RecipeBookPrice : Component;
