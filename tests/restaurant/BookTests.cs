namespace Tests.Restaurant;

public class BookTests
{
    [Fact]
    public void WithTheShippedSettingsTheBookHoldsTheFirstDish()
    {
        using var dinner = new Dinner();
        Open(dinner);
        Assert.Equal("chaodan", Book.GetPage(0)!.GetItem(0)!.DishName);
        Assert.True(Book.PageCount > 0);
    }

    /// <summary>Too dear: it wobbles. Affordable: it is bought, and the next tap cooks it.</summary>
    [Fact]
    public void RecipesAreBoughtAndCooked()
    {
        using var dinner = new Dinner();
        Open(dinner);
        var recipe = Book.GetPage(1)!.GetItem(0)!;
        var middle = UMaskControl.Instance.cameras!.ToScreen(Book.GetGuildPos(recipe.DishName, out _)); // four places meet there
        var wobble = recipe.image.Object.Turn;
        dinner.Play.Tap(new Vector2(middle.X, middle.Y));
        dinner.Play.Wait(0.1f);
        Assert.NotEqual(wobble, recipe.image.Object.Turn);
        dinner.Play.Wait(1);
        Assert.True(recipe is { IsLocked: true, Afforable: false });

        GlobalIns.store.ChangeMoney(recipe.Price + 4);
        Book.UpdateItems();
        for (int i = 0; i < 10; i++)
            dinner.Play.Tap("box5"); // buys it; cooking is the next decision
        dinner.Play.Wait(1);
        Assert.Equal((4, 1, false), (Dinner.Coins, Saved.Whole("dish-ChaoFan"), recipe.IsLocked));

        dinner.Play.Tap("box5");
        dinner.Play.Press(Key.Escape); // too late to change one's mind
        dinner.Play.Until(() => Scenes.Active.Name == "厨房", atMost: 6);
        Assert.True(NpcRule.Instance!.IsBlock); // nobody has woken the guests on the way
    }

    /// <summary>Whoever buys a recipe soon gets to cook it: the hand shows it, and until then no guest asks for anything else that is new.</summary>
    [Fact]
    public void ANewRecipeIsWantedUntilItIsCooked()
    {
        using var dinner = new Dinner();
        GlobalIns.store.ChangeMoney(30);
        Open(dinner);
        dinner.Play.Tap("box5");
        Assert.Equal("ChaoFan", RecipeManager.Instance.Wanted);
        Assert.Equal(["ChaoFan"], Wishes());

        dinner.Play.Wait(1.2f);
        dinner.Play.Tap("box5");
        Assert.Equal(["ChaoFan", "chaodan"], Wishes());

        static IEnumerable<string> Wishes() =>
            Enumerable
                .Range(0, 40)
                .Select(_ => GlobalIns.store.GetFoodName(1))
                .Distinct()
                .Order(StringComparer.Ordinal);
    }

    /// <summary>Where the book opens, and where arrows lead.</summary>
    [Theory]
    [InlineData(DishesType.none, 0, false, true)]
    [InlineData(DishesType.shousi, 1, true, true)]
    [InlineData(DishesType.quqi, 2, true, false)]
    public void ItOpensAtTheDishThatIsWanted(DishesType dish, int spread, bool left, bool right)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        CanvasManager.Instance.btn_CookBook.keyType = dish;
        Open(dinner);
        Assert.Equal(spread, Book.PageIndex);
        Assert.Equal((left, right), (Book._btnManager._leftButton.IsOn, Book._btnManager._rightButton.IsOn));

        dinner.Play.Tap(right ? "arrow_right" : "arrow_left");
        dinner.Play.Wait(1);
        Assert.Equal(right ? spread + 1 : spread - 1, Book.PageIndex);
        Assert.True(Book.CanTurn);

        dinner.Play.Press(Key.Escape);
        dinner.Play.Until(() => !NpcRule.Instance!.IsBlock, atMost: 3);
        Assert.False(CanvasManager.Instance.IsOpenState());
        dinner.Play.Wait(0.4f);
        dinner.Play.Tap("home"); // nothing of the book lies over it
    }

    /// <summary>A finger still lies on a card when the book closes or turns: the card gets its size back, and nothing else is chosen.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHeldCardIsLetGo(bool closes)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        Open(dinner);
        var card = Book.GetPage(0)!.GetItem(0)!.image.Object;
        var finger = dinner.Play.Press("box0").Rest(0.2f);
        Assert.True(card.Scale.X < 1);
        if (closes)
            Book.Close();
        else
            Book.Turn(1);
        finger.Rest(1).Release();
        dinner.Play.Wait(0.2f);
        Assert.Equal((1, true), (card.Scale.X, Book.Interactable));
    }

    private static RecipeBook Book => RecipeManager.Instance.book;

    private static void Open(Dinner dinner)
    {
        dinner.Play.Tap("book_button");
        dinner.Play.Wait(2);
    }
}
