namespace Tests.Restaurant;

/// <summary>Somebody closes the game, or the computer dies, in the worst moment. `Dinner`s that aren't ended were killed.</summary>
public sealed class ClosedGameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pobbi").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhoWasEatingHasPaid()
    {
        var killed = new Dinner(folder: folder, dishes: "chaodan");
        killed.Serve(killed.AwaitOrder(), "chaodan");
        Assert.Equal(0, Dinner.Coins);

        for (int visit = 0; visit < 2; visit++) // once
        {
            using var next = new Dinner(folder: folder);
            Assert.Equal(GlobalIns.store.GetSoldPrice("chaodan"), Dinner.Coins);
        }
    }

    /// <summary>As the first version left it, with notes that nobody reads any more.</summary>
    [Fact]
    public void AnOldGameGoesOn()
    {
        File.WriteAllText(
            Path.Combine(folder, "saved.json"),
            """
            {
              "whole": {
                "FirstVeg": -1, "Recipe": 1, "Finsh": 1, "money": 57, "dish-ChaoFan": 1, "served": 1, "begun-chaodan": 2,
                "2chaodan": 0, "2chaodan0": 0, "2chaodan1": -1, "2chaodan2": 2
              },
              "real": {},
              "text": { "chaofanguild": "HasFinishGuild", "untried": "ChaoFan" }
            }
            """
        );
        using var dinner = new Dinner(isFirst: true, folder: folder);
        dinner.Play.Wait(0.2f);
        Assert.Equal((57, true), (Dinner.Coins, RecipeBook.CheckUnlock("ChaoFan")));
        Assert.Equal(2, Dinner.Portion("chaodan").Parent!.Children.Count);
    }

    /// <summary>The stick with the child's coins was plugged in while it played without them.</summary>
    [Theory]
    [InlineData("餐厅")]
    [InlineData("厨房")]
    public void CoinsThatComeLateAreFoundAtTheHarbour(string scene)
    {
        string home = Path.Combine(folder, "stick");
        File.WriteAllText(home, "no folder");
        using var dinner = new Dinner(folder: home, dishes: "chaodan");
        dinner.AwaitOrder();
        if (scene == "厨房")
        {
            StaticManager.ChosenDish = "ChaoFan";
            Scenes.Load(scene);
            dinner.Play.Wait(2);
        }
        File.Delete(home);
        Directory.CreateDirectory(home);
        File.WriteAllText(Path.Combine(home, "saved.json"), """{"whole":{"money":57,"Finsh":1},"real":{},"text":{}}""");

        dinner.Play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 5);
        dinner.Play.Wait(1);
        dinner.Enter();
        dinner.Play.Step();
        Assert.Equal((57, 57), (Dinner.Coins, GlobalIns.store.Money));
    }

    [Fact]
    public void TheFinishedDishIsServed()
    {
        var killed = new Dinner(folder: folder, dishes: "chaodan");
        StaticManager.flyId = 2;
        StaticManager.ChosenDish = "ChaoFan";
        Scenes.Load("厨房");
        killed.Play.Until(() => ProcessManager.Instance != null);
        ProcessManager.Instance.OnCompleteBack();
        killed.Play.Step();

        using var next = new Dinner(folder: folder);
        next.Play.Until(() => GlobalIns.matchList.Match("ChaoFan"), atMost: 3);
        Assert.True(Saved.Has("2ChaoFan"));
        Assert.Null(StaticManager.vegName); // it doesn't come twice
    }
}
