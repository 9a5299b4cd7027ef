namespace Kitchen.Restaurant.Book;

/// <summary>The book's buttons in one place. The game's <see cref="BookManage"/> has its own.</summary>
public sealed class RecipeBookUI : Component
{
    public required SceneObject closeBtn { get; init; }
    public required SceneObject leftBtn { get; init; }
    public required SceneObject rightBtn { get; init; }
}
