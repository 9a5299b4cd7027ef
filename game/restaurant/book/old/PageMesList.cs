namespace Kitchen.Restaurant.Book;

/// <summary>What the flat menu tells on each page. Only one of it is seen. The game's pages are <see cref="RecipePage"/>.</summary>
public sealed class PageMesList : Component
{
    public required List<SceneObject> pageMesList { get; init; }

    protected override void Created() => InitialPageMes();

    public void InitialPageMes()
    {
        foreach (var page in pageMesList)
            page.IsOn = false;
    }

    public void FlipInitAimPage(int index)
    {
        InitialPageMes();
        pageMesList[index].IsOn = true;
    }
}
