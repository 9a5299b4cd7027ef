namespace Kitchen.Restaurant.Book;

/// <summary>For developers: the arrow keys turn the recipe book's leaves, space opens it. Children have buttons for that.</summary>
public sealed class RecipeBookTest : Component
{
    public required RecipeBook book { get; init; }
    public int page { get; init; }
    public string dishName { get; init; } = "";
    public bool indexFirst { get; init; } // open at the page, not at the dish

    protected override void FirstFrame()
    {
        if (!Game.IsForDevelopers)
            return;
        Wake();
        book.Init();
    }

    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (Keys.WentDown(Key.Left))
            book.Turn(-1);
        if (Keys.WentDown(Key.Right))
            book.Turn(1);
        if (!Keys.WentDown(Key.Space))
            return;
        Wake();
        if (indexFirst)
            book.Open(page);
        else
            book.Open(dishName);
    }

    /// <summary>A closed book's place is switched off.</summary>
    private void Wake() => book.Object.Parent?.IsOn = true;
}
