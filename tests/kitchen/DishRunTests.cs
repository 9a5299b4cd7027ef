using Kitchen.Foundation.Sound;
using Tests.Testing;

namespace Tests.Cooking;

public class DishRunTests
{
    [Fact]
    public void WhatIsOnTheMenuCanBeCooked()
    {
        using var _ = new Playthrough();
        foreach (var group in Menu.Today.Food.foodList)
        foreach (var food in group.foodType)
            Assert.True(KitchenStages.CanCook(Enum.Parse<DishesType>(food.name)), food.name);
    }

    /// <summary>Also of stages that share a station.</summary>
    [Fact]
    public void EveryStageStandsInTheKitchen()
    {
        using var play = Cook.Enter("chaodan", 1);
        Assert.True(play.Find<GProgressManager>().CheckProcessIds());
    }

    /// <summary>Whoever only looks on finds the stage as it was.</summary>
    [Fact]
    public void NoStageEndsWithoutATouch()
    {
        foreach (var stage in KitchenStages.All)
        {
            var dish = DishWith(stage);
            int place = Array.IndexOf(dish.stepIdList, stage.Id);
            using var play = Cook.Enter($"{dish.dishType}", place + 1);
            play.Wait(30);
            Assert.True(
                play.Find<GProgressManager>().Engineer.GetMakeProcess($"{dish.dishType}") == place,
                $"\"{stage.Id}\" ended by itself."
            );
        }

        static GProcessInfo DishWith(KitchenStage stage)
        {
            using var _ = new Playthrough();
            return GProcessDict
                .Release()
                .dishes.First(dish =>
                    dish.stepIdList.Contains(stage.Id) && stage.Cooks?.Invoke(dish.dishType, 0) != false
                );
        }
    }

    /// <summary>From wherever a child goes home: the next visit finds the kitchen as the first one did.</summary>
    [Theory]
    [MemberData(nameof(WildHandsTests.EachKind), MemberType = typeof(WildHandsTests))]
    public void LeavingInTheMiddleLeavesNoTrace(DishesType dish, int stage)
    {
        using var play = Cook.Enter($"{dish}", stage);
        string[] first = Look();
        float leaves = play.Game.Time.Now + 6;
        play.CookUntil(() => play.Game.Time.Now > leaves);
        play.GoHome();
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 5);
        Assert.Null(StaticManager.vegName);

        StaticManager.ChosenDish = $"{dish}";
        play.Find<SceneLoader>().LoadSceneName("厨房");
        play.Until(() => Scenes.Active.Name == "厨房", atMost: 8);
        play.Step(2);
        Assert.Equal(first, Look());

        string[] Look()
        {
            play.Wait(1.5f);
            var seen = new List<Component>();
            foreach (var thing in Scenes.Active.Objects)
                thing.AllBelow(seen);
            return
            [
                .. seen.Select(one => $"{one.Object.Name} {one.GetType().Name}")
                    .Concat(Loops()) // a line may end just then
                    .Order(),
            ];
        }
    }

    /// <summary>Minutes of work lie behind the house, and it is round and shiny.</summary>
    [Fact]
    public void OneTapOnTheHouseLeavesNothing()
    {
        using var play = Cook.Enter("chaodan");
        play.Tap("home");
        play.Wait(4);
        play.Tap("home");
        play.Tap(new Vector2(640, 300)); // a hand that drums all over the picture doesn't want to leave
        play.Tap("home");
        play.Wait(4);
        Assert.Equal("厨房", Scenes.Active.Name);
        play.GoHome();
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 5);
    }

    /// <summary>A stage has just ended and its card comes: whenever the child leaves, the round window closes once and stays shut.</summary>
    [Theory]
    [InlineData(1.9f)]
    [InlineData(2.5f)]
    [InlineData(3.1f)]
    [InlineData(3.4f)]
    [InlineData(3.7f)]
    public void TheRoundWindowOnlyCloses(float moment)
    {
        using var play = Cook.Enter("chaodan", stage: 1);
        play.Wait(2);
        play.Find<GProgressManager>().SNextStage();
        play.Wait(moment);
        GKitchen.Instance.GoToDiningRoom();
        float open = Open();
        for (; Scenes.Active.Name == "厨房"; play.Step())
        {
            Assert.True(Open() <= open + 0.01f);
            open = Open();
        }

        static float Open() =>
            ControlUV.Ins is not { } iris ? 0
            : iris.blackPanel.IsOn ? 0
            : iris.plane.Object.IsOn ? iris.plane.Size.X
            : float.MaxValue;
    }

    /// <summary>A basket that hangs over its oil doesn't simmer on while Pobbi tells what comes next.</summary>
    [Fact]
    public void NothingFriesOnUnderTheCard()
    {
        using var play = Cook.Enter("TangCuPaiGu", stage: 2);
        play.CookUntil(() => play.Find<GProgressManager>().Engineer.GetMakeProcess("TangCuPaiGu") == 2);
        Assert.Equal([Sounds.BareKey(Sfx.OilSimmers)], Loops());
        play.Until(() => ProcessManager.Instance.container.Parent!.Scale.X > 0.9f, atMost: 4);
        play.Wait(0.5f);
        Assert.Empty(Loops());
    }

    /// <summary>Who changes its mind on the way gets where it wants to go last.</summary>
    [Fact]
    public void OfTwoWishesTheNewerCounts()
    {
        using var play = Cook.Enter("chaodan");
        var ways = play.Find<SceneLoader>();
        ways.LoadSceneName("餐厅");
        play.Wait(0.7f);
        ways.LoadSceneName(SceneLoader.Welcome);
        play.Until(() => Scenes.Active.Name == SceneLoader.Welcome, atMost: 5);
    }

    [Fact]
    public void ADishThatWasLeftBeginsAnew()
    {
        using var play = Cook.Enter("chaodan");
        var run = play.Find<GProgressManager>();
        play.Until(() => Scenes.Active.Named("strip")?.Scale.X > 0, atMost: 12);
        play.CookUntil(() => run.Engineer.GetMakeProcess("chaodan") == 1);
        play.GoHome();
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 5);

        StaticManager.ChosenDish = "chaodan";
        play.Find<SceneLoader>().LoadSceneName("厨房");
        play.Until(() => Scenes.Active.Name == "厨房", atMost: 8);
        play.Step(2);
        Assert.Equal(0, play.Find<GProgressManager>().processId);
    }

    /// <summary>Whatever stands in the file: no child is left in a silent kitchen.</summary>
    [Theory]
    [InlineData("soup")]
    [InlineData("none")]
    [InlineData("7")]
    [InlineData("../chaodan")]
    public void WhatNobodyCooksLeadsBackToTheRestaurant(string dish)
    {
        using var play = Cook.Enter(dish);
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 12);
        Assert.Null(StaticManager.ChosenDish);
    }

    /// <summary>Whatever it was: the child gets home, and the log tells where to look.</summary>
    [Fact]
    public void AStageThatFailsLeavesATrace()
    {
        using var play = Cook.Enter("chaodan");
        play.Find<KitchenStepCollection>().steps[0] = new("cut", () => throw new ArgumentOutOfRangeException("knife"));
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 30);
        var error = Assert.Single(play.Game.Exceptions);
        Assert.Contains("knife", error.Trace);
        Assert.True(error.IsEscaped); // so it is reported
        play.Game.Exceptions.Clear();
    }

    /// <summary>Who can't wait and goes home from the last card has cooked all the same.</summary>
    [Fact]
    public void AFinishedDishIsntLostOnTheWayHome()
    {
        using var play = Cook.Enter("chaodan", stage: 3);
        play.CookUntil(() => play.Find<GProgressManager>().Engineer.GetMakeProcess("chaodan") == 3);
        play.GoHome();
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 3);
        Assert.Equal("chaodan", StaticManager.vegName ?? StaticManager.ChosenDish);
    }

    /// <summary>From the last touch on it is the child's, whichever way it leaves while the food gets ready and Pobbi cheers.</summary>
    [Theory]
    [MemberData(nameof(WholeDishTests.InTheBook), MemberType = typeof(WholeDishTests))]
    public void WhatIsDoneIsKept(DishesType dish)
    {
        int last = DishTrial.StagesOf(dish).Length;
        using var play = Cook.Enter($"{dish}", last);
        var run = play.Find<GProgressManager>();
        var child = SceneObject.Create("child").Add(new Copycat { IsQuick = true });
        float touched = 0;
        play.Until(
            () =>
            {
                if (child.IsDown)
                    touched = Time.Now;
                return StaticManager.vegName != null;
            },
            atMost: 120
        );
        Assert.InRange(Time.Now - touched, 0, 0.2f);
        play.Press(Key.Escape);
        play.Until(() => Scenes.Active.Name == "餐厅" && GlobalIns.matchList.Match($"{dish}"), atMost: 12);
    }

    private static IEnumerable<string> Loops() => Cook.Sounds.Where(one => one.Loop).Select(one => one.Clip!.Name);
}
