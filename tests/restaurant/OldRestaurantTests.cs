using Tests.Drawing;

namespace Tests.Restaurant;

/// <summary>What the restaurant had before, and its developers' tools, still work.</summary>
public class OldRestaurantTests
{
    /// <summary>Its leaf turns once and back; meanwhile nothing can be tapped.</summary>
    [Fact]
    public void TheFlatMenuTurnsAndCloses()
    {
        using var play = new Playthrough(FlatMenu.Create());
        var menu = play.Find<BookButton>();
        play.Step();
        foreach (
            var (arrow, side) in ((string, int)[])
                [("arrow_left", 0), ("arrow_right", 1), ("arrow_right", 1), ("arrow_left", 0)]
        )
        {
            bool turns = side != Side(menu);
            play.Tap(arrow);
            Assert.Equal(!turns, menu.arrayList.TrueForAll(card => card.IsOn));
            play.Wait(0.8f);
            Assert.Equal((side, true), (Side(menu), menu.arrayList.TrueForAll(card => card.IsOn)));
        }
        play.Tap("close");
        play.Wait(1);
        Assert.True(menu == null);
    }

    /// <summary>It opens at a dish and, in the first lesson, sheds light on it.</summary>
    [Theory]
    [InlineData(DishesType.chunjuan, 0, true)]
    [InlineData(DishesType.yancongtan, 1, true)]
    [InlineData(DishesType.ChaoFan, -1, false)] // it has no third page
    [InlineData(DishesType.HeiJiaoNiuPai, -1, false)]
    public void TheFlatMenuFindsADish(DishesType dish, int side, bool isLit)
    {
        using var dinner = new Dinner(isFirst: true);
        var menu = Templates.Create(() => FlatMenuTemplate.Create(UMaskControl.Instance.cameras!)).Get<BookButton>()!;
        menu.VegList.Add(DishesType.ChaoFan);
        menu.Object.Get<CookBookManage>()!.FlipOverToIcon(dish);
        dinner.Play.Wait(1.2f);
        Assert.Equal((side, isLit), (Side(menu), UMaskControl.Instance.MaskObj is { IsOn: true }));
    }

    /// <summary>The keys belong to developers; the book is the same that a finger opens.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void KeysOpenAndTurnTheRecipeBook(bool isForDevelopers, int spread)
    {
        using var dinner = new Dinner(menu: Evening.Twenty, isForDevelopers: isForDevelopers);
        var book = RecipeManager.Instance.book;
        SceneObject.Create("keys").Add(new RecipeBookTest { book = book, dishName = "quqi" });
        dinner.Play.Step(2);
        dinner.Play.Press(Key.Space);
        dinner.Play.Wait(2);
        dinner.Play.Press(Key.Left);
        dinner.Play.Wait(1);
        Assert.Equal((spread, isForDevelopers), (book.PageIndex, book.IsReady));
        if (!isForDevelopers)
            return;

        book.Close();
        dinner.Play.Wait(4);
        dinner.Play.Tap("book_button");
        dinner.Play.Wait(2);
        Assert.Equal((true, 3), (book.IsReady, book.PageCount));
    }

    /// <summary>A child's saved game stays as it is.</summary>
    [Theory]
    [InlineData(true, "厨房")]
    [InlineData(false, "餐厅")]
    public void ATapLeadsDevelopersToTheFirstDish(bool isForDevelopers, string scene)
    {
        using var dinner = new Dinner(isForDevelopers: isForDevelopers);
        IClicked way = SceneObject.Create("way").Add(new UIClickManage());
        way.Clicked(default!);
        Assert.Equal((isForDevelopers, isForDevelopers ? -1 : 1), (Saved.Has("VegName"), Saved.Whole("FirstVeg")));
        dinner.Play.Wait(5);
        Assert.Equal(scene, Scenes.Active.Name);
        if (isForDevelopers)
            dinner.Play.Until(() => ProcessManager.Instance?.DishName == "chaodan", atMost: 15);
    }

    /// <summary>Each heap is shown once and collected once, by one word.</summary>
    [Fact]
    public void HeapsOfCoinsFlyToTheCounter()
    {
        using var dinner = new Dinner();
        SceneObject[] heaps = [Heap(2), Heap(3)];
        var control = SceneObject
            .Create("heaps")
            .Add(
                new CoinsControl
                {
                    coinParent = heaps,
                    coins = [.. heaps[0].Children.Select(coin => coin.Get<Coins>()!)],
                    coins1 = [.. heaps[1].Children.Select(coin => coin.Get<Coins>()!)],
                }
            );
        GNotify.GAME.Send("coin", null);
        foreach (var heap in heaps)
        {
            control.LoadCoins(0.5f);
            dinner.Play.Wait(1);
            Assert.True(heap.IsOn);
            Assert.DoesNotContain(heap.Children, coin => coin.Get<Coins>()!.isInvoke);
            GNotify.GAME.Send("coin", null);
            Assert.All(heap.Children, coin => Assert.True(coin.Get<Coins>()!.isInvoke));
            dinner.Play.Wait(4);
            Assert.Empty(heap.Children);
            GNotify.GAME.Send("coin", null);
        }
        Assert.Equal(0, Dinner.Coins);
    }

    /// <summary>In the developers' trial only the three Chinese places count.</summary>
    [Theory]
    [InlineData(new[] { 0, 4 }, ChooseType.MentionOne, new[] { 2, 3, 4 })]
    [InlineData(new[] { 1, 3 }, ChooseType.MentionOne, new[] { 3 })]
    [InlineData(new[] { 1, 2, 3 }, ChooseType.MentionDoubleExit, new[] { -1 })]
    public void ATrialOrdersForTheMiddleOfTheCounter(int[] taken, ChooseType kind, int[] places)
    {
        using var dinner = new Dinner();
        foreach (int place in taken)
            SceneObject.Create("plate", DropFAareaManage.Instance.foodArea[place].area);
        DropFAareaManage.Instance.isTest1 = true;
        string[] news = [];
        GNotify.GAME.Watch(GNotify.GameInfo.Gam_Empty_Plate, args => news = (string[])args.sender!);
        for (int i = 0; i < 9; i++)
        {
            DropFAareaManage.Instance.SearchEmptyArea();
            Assert.Equal($"{(int)kind}", news[0]);
            Assert.Contains(int.Parse(news[1]), places);
        }
    }

    /// <summary>Each plate has two dishes to wait for, until they are served or the guest leaves.</summary>
    [Fact]
    public void PlatesRememberWhatIsWaitedFor()
    {
        using var play = new Playthrough();
        var plates = SceneObject.Create("plates").Add(new Plates());
        var second = plates.plateTag[1];
        plates.Order("2", "chaodan", "chaodan");
        plates.Order("4", "doufu", "doufu"); // there is no such plate
        Assert.True(second.MatchMessage("chaodan") && second.MatchMessage("chaodan"));
        Assert.False(second.MatchMessage("chaodan"));

        plates.Order("2", "doufu", "shousi");
        plates.ExitDining(new("", "2", null));
        Assert.False(second.MatchMessage("doufu"));
    }

    /// <summary>It stands over its thing at any size, also the second time.</summary>
    [Theory]
    [InlineData(1.5f, 730.2f)]
    [InlineData(0.5f, 365.1f)]
    [InlineData(-1, 0)]
    public void ABarShowsTheTime(float part, float width)
    {
        using var dinner = new Dinner();
        var canvas = SceneObject.Create("canvas");
        canvas.Add(new Canvas());
        var place = canvas.Add(new SceneObject("bar")).Add(new Element());
        var fill = place.Object.Add(new SceneObject("fill")).Add(new Picture { Size = new(9, 20) });
        place.Object.Add(new TimeBar { rectTransfrom = fill });
        Assert.False(fill.Object.IsOn);
        foreach (int seat in (int[])[0, 2])
        {
            var thing = NpcRule.Instance!.seatPlace[seat].WorldAt;
            TimeBar.instance!.SetPosition(thing, scale: 0.3f);
            TimeBar.instance.SetSlider(part);
            dinner.Play.Step();
            var seen = Scenes.Active.Camera.ToScreen(thing);
            Assert.True(Vector2.Distance(new(seen.X, seen.Y), place.ToScreen(default)) < 1);
            Assert.Equal((width, true), (fill.Size.X, fill.Object.IsOn));
        }
    }

    [Fact]
    public void AMealIsServedByNumbers()
    {
        using var play = new Playthrough();
        var place = SceneObject.Create("place");
        var point = place.Add(new EatPoint { id = 0 });
        var meal = new StoreMessage(DishesType.chaodan, new() { Obj = Plate });
        point.WriteToConfigure(new([new(0, [meal])], [new(delayTime: 0.5f, eatTime: 2, lifeTime: 4)]));
        place.IsOn = false;
        var table = SceneObject.Create("table").Add(new EatManager { animatorNode = [new([]), new([new(place)])] });

        table.Search(1, 0, "chaodan");
        foreach (
            var (moment, plates, hasFood) in ((float, int, bool)[])
                [(0.4f, 0, false), (0.6f, 1, true), (2.7f, 1, false), (4.6f, 0, false)]
        )
        {
            play.Wait(moment - play.Game.Time.Real);
            Assert.Equal(
                (plates, hasFood),
                (place.Children.Count, place.Children is [var plate] && plate.Children[0].IsOn)
            );
        }
        Assert.False(place.IsOn);

        static SceneObject Plate()
        {
            var plate = new SceneObject("plate");
            plate.Add(new SceneObject("food"));
            return plate;
        }
    }

    private sealed class Plates : PlateManage
    {
        public void Order(string plate, params string[] dishes)
        {
            InitialPlateMessage(new("", plate, null));
            InitailTag(new("", dishes, null));
        }
    }

    private static int Side(BookButton menu) => menu.pageMesList.pageMesList.FindIndex(side => side.IsOn);

    private static SceneObject Heap(int coins)
    {
        var heap = SceneObject.Create("heap");
        for (int i = 0; i < coins; i++)
            Templates.Create(CoinTemplate.Create, heap);
        heap.IsOn = false;
        return heap;
    }
}
