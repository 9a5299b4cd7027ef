using System.Runtime.CompilerServices;
using Tests.Cooking;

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

    [Fact]
    public void TheCoverOpensOverThePagesNotThroughThem()
    {
        using var dinner = new Dinner();
        dinner.Play.Wait(1);
        RecipeManager.Instance.LoadBookData("", ClickType.direct);
        var emblem = Book.Object["book_left/book_emblem"];
        float highest = float.MinValue;
        for (int frame = 0; frame < 150; frame++)
        {
            dinner.Play.Step();
            highest = Math.Max(highest, emblem.WorldAt.Y - Book.Object.WorldAt.Y);
        }
        Assert.True(highest > 0.3f, $"The cover's middle rose to {highest}.");
    }

    /// <summary>Too dear: it wobbles. Affordable: it is bought, and the next tap cooks it.</summary>
    [Fact]
    public void RecipesAreBoughtAndCooked()
    {
        using var dinner = new Dinner();
        Open(dinner);
        var recipe = Book.GetPage(1)!.GetItem(0)!;
        var middle = UMaskControl.Instance.cameras!.ToScreen(Book.GetGuildPos(recipe.DishName));
        var wobble = recipe.image.Object.Turn;
        dinner.Play.Tap(new Vector2(middle.X, middle.Y));
        dinner.Play.Wait(0.1f);
        Assert.NotEqual(wobble, recipe.image.Object.Turn);
        dinner.Play.Wait(1);
        Assert.True(recipe is { IsLocked: true, Afforable: false });

        GlobalIns.store.ChangeMoney(recipe.Price + 4);
        Book.UpdateItems();
        dinner.Play.Tap("box4");
        Assert.Equal((4, 1, false), (Dinner.Coins, Saved.Whole("dish-" + recipe.DishName), recipe.IsLocked));

        dinner.Play.Wait(1);
        dinner.Play.Tap("box4");
        dinner.Play.Press(Key.Escape); // too late to change one's mind
        dinner.Play.Until(() => Scenes.Active.Name == "厨房", atMost: 6);
        Assert.True(NpcRule.Instance!.IsBlock); // nobody has woken the guests on the way
    }

    [Fact]
    public void EachTapOnARecipeThatIsTooDearIsAnswered()
    {
        using var dinner = new Dinner();
        Open(dinner);
        dinner.Play.Wait(3); // until Pobbi has said what the book is for
        using var heard = dinner.Play.Game.Mixer.Record(isMixed: false);
        for (int i = 0; i < 2; i++)
        {
            dinner.Play.Tap("box4");
            dinner.Play.Wait(3);
        }
        Assert.Equal(
            [Lines.YouNeedMoreCoins, Lines.YouNeedMoreCoins],
            Hearing.Heard.ExpectManners(heard).Select(line => line.Name)
        );
    }

    /// <summary>Whoever has changed its mind in the kitchen still finds what the guests wait for: the book opens there, and the hand points at it.</summary>
    [Fact]
    public void TheHandGoesByWhatTheGuestsWant()
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        GlobalIns.store.ChangeMoney(80);
        dinner.Play.Until(() => Dinner.Wish is { Dish: not "chaodan" }, atMost: 900);
        string wish = Dinner.Wish!.Value.Dish;
        dinner.Play.Wait(1);
        dinner.Play.Find<SceneLoader>().LoadSceneName("厨房");
        dinner.Play.Until(() => Scenes.Active.Name == "厨房", atMost: 8);
        dinner.Play.Wait(2);
        dinner.Play.GoHome();
        dinner.Play.Until(() => Scenes.Active.Name == "餐厅", atMost: 8);
        dinner.Play.Wait(1.2f);
        Open(dinner);
        Assert.Equal((wish, true), (RecipeManager.Instance.Wanted?.DishName, Book.Shows(wish)));

        int page = Book.PageIndex;
        dinner.Play.Tap(page == 0 ? "arrow_right" : "arrow_left"); // the hand shows the way back
        SceneObject.Create("child").Add(new Copycat());
        dinner.Play.Until(() => Book.PageIndex == page, atMost: 12);
    }

    /// <summary>In the open book it leads to what a guest wants, else to something new, else to what the child knows; never to what is too dear.</summary>
    [Theory]
    [InlineData("shaokao", true, 60, "", "shaokao")]
    [InlineData("shaokao", true, 60, "shaokao", "shaokao")] // bought, now to be cooked
    [InlineData("shaokao", true, 60, "ChaoFan", "ChaoFan")] // the coins are gone: cook what they were spent on
    [InlineData("shaokao", true, 10, "", "chaodan shousi quqi")]
    [InlineData("doufu", false, 90, "", "ChaoFan")] // the cheapest one
    [InlineData("doufu", false, 90, "doufu", "doufu")]
    [InlineData("ChaoFan", false, 10, "", "chaodan shousi quqi")]
    public void TheHandLeadsToWhatTheChildCanHave(string dish, bool isAwaited, int coins, string bought, string wanted)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        GlobalIns.store.ChangeMoney(coins);
        if (isAwaited)
            dinner.AwaitWish(dish);
        RecipeManager.Instance.LoadBookData(dish, isAwaited ? ClickType.notDirect : ClickType.direct);
        dinner.Play.Wait(2);
        Book.GetItem(bought)?.Click();
        Assert.Contains(RecipeManager.Instance.Wanted?.DishName, wanted.Split(' '));
    }

    /// <summary>Small children tap where the white finger is, also while it is lifted: that is still the same recipe.</summary>
    [Theory]
    [InlineData(0, "chaodan")]
    [InlineData(60, "ChaoFan")]
    public void WhereTheLiftedFingerPointsIsItsRecipe(int coins, string recipe)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        GlobalIns.store.ChangeMoney(coins);
        dinner.AwaitWish(recipe);
        Open(dinner);
        dinner.Play.Until(() => Scenes.Active.First<OverThing>() != null, atMost: 9);
        dinner.Play.Wait(0.5f); // it finds its place
        var hand = Scenes.Active.First<OverThing>()!.Arm["glove"];
        var lowest = hand.WorldAt;
        for (float time = 0; time < 2; time += Time.Delta, dinner.Play.Step())
            lowest = hand.WorldAt.Y < lowest.Y ? hand.WorldAt : lowest;
        dinner.Play.Tap(lowest.AsVector2());
        Assert.Equal((coins == 0, coins == 0 ? 0 : 30), (!Book.Interactable, Dinner.Coins));
        Assert.False(Book.GetItem(recipe)!.IsLocked);
    }

    /// <summary>A guest wants what is too dear, or what would take the place of another dish: the hand doesn't make the child cook in circles.</summary>
    [Theory]
    [InlineData("shaokao", 10)]
    [InlineData("quqi", 0)] // doughnuts stand there
    public void WhatTheChildCantHaveIsNoTask(string wish, int coins)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        GlobalIns.store.ChangeMoney(coins);
        Saved.Set("0TianTianQuan", 0);
        Saved.Set("0TianTianQuan0", 0);
        dinner.Enter();
        var guest = dinner.AwaitWish(wish);
        SceneObject.Create("child").Add(new Copycat());
        dinner.Play.Until(() => guest.IsDestroyed || Scenes.Active.Name == "厨房", atMost: 60);
        Assert.Equal("餐厅", Scenes.Active.Name);
    }

    /// <summary>All that the child knows stands on the counter, or would push something off it.</summary>
    [Fact]
    public void WhereThereIsNothingToCookTheHandLeadsOutOfTheBook()
    {
        using var dinner = new Dinner(
            menu: new(new Menu.Page(RecipeCategory.ChineseFood, new Menu.Entry(DishesType.chaodan, 0, 10, 3))),
            dishes: "chaodan"
        );
        Open(dinner);
        Assert.True(Book.IsReady);
        SceneObject.Create("child").Add(new Copycat());
        dinner.Play.Until(() => !Book.IsReady, atMost: 12);
        Assert.True(Book.Interactable); // closed, not cooked again
    }

    public enum Tapped
    {
        InVain, // the book was locked
        TooLate, // its guest has been served meanwhile
        ShakesItsHead, // the guest still waits
    }

    /// <summary>What counts is whether somebody waits, not which bubble was tapped once.</summary>
    [Theory]
    [InlineData(Tapped.InVain, null)]
    [InlineData(Tapped.TooLate, null)]
    [InlineData(Tapped.ShakesItsHead, "shousi")]
    public void OnlyAWishIsUrgent(Tapped tapped, string? urgent)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        if (tapped == Tapped.ShakesItsHead)
            dinner.AwaitWish("shousi").NpcAnimator("quqi");
        else
        {
            CanvasManager.Instance.btn_CookBook.IsLock = tapped == Tapped.InVain;
            CanvasManager.Instance.ClickButton("shousi");
            CanvasManager.Instance.btn_CookBook.IsLock = false;
        }
        if (!Book.IsOpen)
            CanvasManager.Instance.btn_CookBook.ClickBooKBut();
        Assert.Equal(urgent, RecipeManager.Instance.Urgent?.DishName);
    }

    /// <summary>A trembling finger chooses the card that it was put on, a swipe across the page none.</summary>
    [Theory]
    [InlineData(40, true)]
    [InlineData(160, false)]
    public void ASwipeIsNoChoice(int way, bool isChosen)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        Open(dinner);
        var at = CardOf("chaodan");
        dinner.Play.Swipe(at, at + new Vector2(way, 0), 0.3f);
        Assert.Equal(isChosen, !Book.Interactable);
    }

    /// <summary>As one turns a leaf: from anywhere on the page, and from the arrow.</summary>
    [Theory]
    [InlineData(1060, 150, 400, 200, 1)]
    [InlineData(1000, 500, 800, 450, 1)] // begun on a card
    [InlineData(250, 360, 900, 360, 0)] // there is none before the first
    [InlineData(1000, 500, 950, 200, 0)] // a picture is pulled at
    [InlineData(-1, 0, 700, 360, 1)]
    public void ASwipeTurnsTheLeaf(float fromX, float fromY, float toX, float toY, int page)
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        Open(dinner);
        using var heard = dinner.Play.Game.Mixer.Record(isMixed: false);
        var from = fromX < 0 ? dinner.Play.Named("arrow_right").WorldAt.AsVector2() : new(fromX, fromY);
        dinner.Play.Swipe(from, new Vector2(toX, toY));
        dinner.Play.Wait(0.1f);
        Assert.Equal((page, true), (Book.PageIndex, Book.Interactable));
        Assert.Contains(heard.Sounds, sound => sound.Name == Sounds.BareKey(page == 1 ? Sfx.LeafTurns : Sfx.Wobble));
    }

    /// <summary>Not after it, and once for each finger. Back where it began, it still chooses nothing.</summary>
    [Fact]
    public void TheLeafTurnsWithTheFinger()
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        Open(dinner);
        var finger = dinner.Play.Press(CardOf("chaodan")).MoveTo(new Vector2(100, 300), 0.5f);
        Assert.Equal(1, Book.PageIndex);
        dinner.Play.Wait(1);
        finger.MoveTo(new Vector2(900, 300), 0.5f).MoveTo(CardOf("chaodan"), 0.5f).Release();
        dinner.Play.Wait(0.1f);
        Assert.Equal((1, true), (Book.PageIndex, Book.Interactable));
    }

    /// <summary>"Open the recipe book!": a cover is pulled open, and the wish flies there from the guest.</summary>
    [Theory]
    [InlineData("book", 0, 200)]
    [InlineData("book", 500, 200)]
    [InlineData("guest", 0, 0)]
    [InlineData("halfway", 0, 0)] // the flying wish is caught
    public void TheBookOpensAsAChildOpensIt(string from, int toX, int toY)
    {
        using var dinner = new Dinner(isFirst: true);
        var guest = dinner.AwaitOrder();
        dinner.Play.Wait(3);
        var button = dinner.Play.Named("book button").WorldAt.AsVector2();
        Spot begin =
            from == "guest" ? guest.Object
            : from == "halfway" ? button + new Vector2(200, 150)
            : button;
        dinner.Play.Swipe(begin, button + new Vector2(toX, toY));
        dinner.Play.Wait(0.1f);
        Assert.True(Book.IsOpen);
    }

    /// <summary>Where the bubble was there are cards now. And two fingers don't want two recipes.</summary>
    [Fact]
    public void ADrummingHandBuysNothing()
    {
        using var dinner = new Dinner(menu: Evening.Twenty);
        GlobalIns.store.ChangeMoney(200);
        dinner.Play.Wait(0.5f);
        CanvasManager.Instance.ClickButton("shaokao");
        for (int i = 0; i < 10; i++)
        {
            dinner.Play.Tap(CardOf("ChaoFan"));
            dinner.Play.Wait(0.3f);
        }
        Assert.Equal((true, 200), (Book.IsReady, Dinner.Coins));

        dinner.Play.Wait(0.6f);
        var first = dinner.Play.Press("box1");
        var second = dinner.Play.Press("box2");
        first.Release();
        second.Release();
        dinner.Play.Step(2);
        Assert.Equal(170, Dinner.Coins);
    }

    /// <summary>A child that never pauses has seen the book, too, after a while.</summary>
    [Fact]
    public void WhoTapsOnAndOnIsHeard()
    {
        using var dinner = new Dinner();
        dinner.Play.Wait(0.5f);
        CanvasManager.Instance.ClickButton("chaodan");
        for (float end = Time.Now + 6; Time.Now < end && Book.Interactable; dinner.Play.Wait(0.3f))
            dinner.Play.Tap(CardOf("chaodan"));
        Assert.False(Book.Interactable); // it is on its way to the kitchen
    }

    /// <summary>Where the X was there is the way home.</summary>
    [Fact]
    public void TheSecondTapOnTheXStaysInTheRestaurant()
    {
        using var dinner = new Dinner();
        Open(dinner);
        var close = dinner.Play.Named("close").WorldAt.AsVector2();
        for (float end = Time.Now + 2.2f; Time.Now < end; )
        {
            dinner.Play.Tap(close);
            dinner.Play.Wait(0.2f);
        }
        dinner.Play.Wait(3);
        Assert.Equal(("餐厅", false), (Scenes.Active.Name, Book.IsOpen));
    }

    /// <summary>Whoever chooses a dish leaves without closing the book.</summary>
    [Fact]
    public void ABookThatWasLeftIsForgotten()
    {
        using var dinner = new Dinner();
        var first = OpenAndLeave();
        OpenAndLeave();
        GC.Collect();
        Assert.False(first.TryGetTarget(out _));

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<RecipeBook> OpenAndLeave()
        {
            Open(dinner);
            var book = new WeakReference<RecipeBook>(Book);
            dinner.Enter();
            dinner.Play.Wait(1);
            return book;
        }
    }

    /// <summary>A bubble opens the book though its dish is ready: the hand leads out again, to the guest.</summary>
    [Fact]
    public void WhatIsReadyIsServedNotCookedAgain()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        var guest = dinner.AwaitOrder();
        var bubble = Scenes.Active.Camera.ToScreen(guest.Object.GetBelow<SpriteAttribute>()!.Object.WorldAt);
        dinner.Play.Tap(new Vector2(bubble.X, bubble.Y - 90)); // beside its tip, on the guest's hair
        dinner.Play.Wait(3);
        Assert.False(Book.IsOpen);

        dinner.Play.Tap(new Vector2(bubble.X, bubble.Y));
        dinner.Play.Until(() => Book.IsReady, atMost: 4);
        dinner.Play.Wait(1);
        Assert.NotNull(Scenes.Active.First<Gesture>()); // the hand doesn't wait
        SceneObject.Create("child").Add(new Copycat());
        dinner.Play.Until(() => !guest.IsWaiting, atMost: 30);
        Assert.False(Book.IsOpen);
    }

    [Fact]
    public void OnlyPagesThatAreSeenAreDrawn()
    {
        using var dinner = new Dinner();
        Open(dinner);
        Assert.Equal(2, Drawn());
        dinner.Play.Tap("arrow_right");
        Assert.Equal(4, Drawn());
        dinner.Play.Wait(1);
        Assert.Equal(2, Drawn());
        dinner.Play.Tap("close");
        dinner.Play.Wait(3);
        Assert.Equal(0, Drawn());

        static int Drawn() => Scenes.Active.All<RecipePage>().Count(page => page.cam.IsOn);
    }

    /// <summary>Whatever a child taps while its dish is shown: the dish comes to the counter, and the book waits until then.</summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.7f)]
    [InlineData(1.6f)]
    [InlineData(1.7f)]
    public void TheFinishedDishComesFirst(float moment)
    {
        using var dinner = new Dinner();
        (StaticManager.vegName, StaticManager.flyId) = ("ChaoFan", 2);
        StaticManager.ChosenDish = "ChaoFan";
        dinner.Enter();
        dinner.Play.Wait(moment);
        dinner.Play.Tap(new Vector2(100, 105)); // where the book lies
        dinner.Play.Until(() => Saved.Has("2ChaoFan"), atMost: 3);
        Assert.Equal((false, false), (CanvasManager.Instance.IsOpenState(), NpcRule.Instance!.IsBlock));
        dinner.Play.Wait(0.4f);
        Open(dinner);
        Assert.True(Book.IsReady);
    }

    /// <summary>The room is dim until the dish lands, and never longer, whatever the computer does meanwhile.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRoomIsBrightAgainWhenTheDishLands(bool isSlow)
    {
        using var dinner = new Dinner();
        (StaticManager.vegName, StaticManager.flyId) = ("ChaoFan", 2);
        dinner.Enter();
        var presenter = dinner.Play.Find<GDishesManager>();
        var dim = presenter._Canvas.mask.Cloth;
        float began = Time.Now;
        using var heard = dinner.Play.Game.Mixer.Record(isMixed: false);
        if (isSlow)
            dinner.Play.Game.Frame(4);
        dinner.Play.Until(() => !presenter.IsDisplayingDishes || presenter.IsDestroyed, atMost: 4);
        if (!isSlow)
        {
            Assert.Equal(1.62f + (ControlUV.Ins?.TimeInTheDark ?? 0), Time.Now - began, 0.1f);
            var flight = heard.Sounds.Single(sound => sound.Name == Sounds.BareKey(Sfx.DishFliesOff));
            Assert.Equal(Time.Now - began - 0.3f, flight.Start, 0.05f); // heard while it flies
        }
        dinner.Play.Wait(0.6f);
        Assert.False(dim.Object.IsActive && dim.Colour.A > 0);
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

    /// <summary>However many dishes somebody writes on one page: each has its place, and no half of the open book is bare.</summary>
    [Theory]
    [InlineData(3, "2 1")]
    [InlineData(5, "4 1")]
    [InlineData(9, "2 2 4 1")]
    public void NoDishFallsOutOfTheBook(int dishes, string pages)
    {
        var book = Menu.Pages(AllDishes.InTheBook.Take(dishes).Select(OnTheFirstPage));
        Assert.Equal(pages, string.Join(" ", book.Select(page => page.Dishes.Length)));

        static Dish OnTheFirstPage(Dish dish) =>
            new(dish.Name, RecipeCategory.Dessert)
            {
                Page = 0,
                Recipe = dish.Recipe,
                IsDiamond = dish.IsDiamond,
                Earns = dish.Earns,
                Takes = dish.Takes,
                Portion = dish.Portion,
                Likes = dish.Likes,
                Voice = dish.Voice,
                Stages = dish.Stages,
            };
    }

    private static RecipeBook Book => RecipeManager.Instance.book;

    private static Vector2 CardOf(string dish) =>
        UMaskControl.Instance.cameras!.ToScreen(Book.GetGuildPos(dish)).AsVector2();

    private static void Open(Dinner dinner)
    {
        dinner.Play.Tap("book_button");
        dinner.Play.Wait(2);
    }
}
