namespace Kitchen.Restaurant.Book;

/// <summary>A cloth of the book's own. In the game <see cref="Hud.CanvasManager"/> dims the room behind it.</summary>
partial class BookManage
{
    public SceneObject? _mask { get; init; }

    public void ShoMask(bool show) => _mask.Alive()?.IsOn = show;
}
