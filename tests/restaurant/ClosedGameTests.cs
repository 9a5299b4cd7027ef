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

    [Fact]
    public void TheFinishedDishIsServed()
    {
        var killed = new Dinner(folder: folder, dishes: "chaodan");
        StaticManager.flyId = 2;
        Saved.Set(GProgressManager.HandedOver, "ChaoFan");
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
