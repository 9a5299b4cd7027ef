namespace Tests.Cooking;

public class GameSingletonTests
{
    private sealed class Bell : KSingleton<Bell>;

    private sealed class Till : Singleton<Till>;

    private sealed class Purse : GlobalSingle<Purse>;

    [Fact]
    public void TheFirstInASceneStaysAndItsSceneTakesItAlong()
    {
        using var play = new Playthrough();
        var first = SceneObject.Create("first").Add(new Bell());
        var second = SceneObject.Create("second");
        second.Add(new Bell());
        play.Step();
        Assert.Same(first, Bell.Instance);
        Assert.Null(second.Get<Bell>()); // only the component went
        Assert.False(second.IsDestroyed);

        first.Object.DestroyNow();
        Assert.Null(Bell.Instance);
    }

    [Fact]
    public void ASecondOneSetsNothingUp()
    {
        using var play = new Playthrough();
        Assert.Equal(2, Open().Components.Count); // it brings the menu's tables
        Assert.Single(Open().Components);

        static SceneObject Open() =>
            SceneObject.Create("counter").Add(new DropFAareaManage { foodArea = [], _script = [] }).Object;
    }

    [Fact]
    public void ASearchFindsTheOneInTheScene()
    {
        using var play = new Playthrough();
        Assert.Null(Till.Instance);
        var till = SceneObject.Create("till").Add(new Till());
        SceneObject.Create("other").Add(new Till());
        Assert.Same(till, Till.Instance);
        till.Object.DestroyNow();
        Assert.Equal("other", Till.Instance!.Object.Name);
    }

    [Fact]
    public void AGlobalOneOutlivesScenesAndANewcomerGoes()
    {
        Scenes.Add(
            "purse",
            -1,
            scene =>
            {
                scene.Add(new SceneObject("purse")).Add(new Purse());
                scene.Add(new SceneObject("beside")).Add(new Till());
            }
        );
        using var play = new Playthrough("purse");
        var purse = Purse.Instance;
        Assert.True(Till.Instance.IsActive); // it stands behind the one that left the scene while that woke
        Scenes.Load("purse");
        play.Step(2);
        Assert.Same(purse, Purse.Instance);
        Assert.False(purse.IsDestroyed);
        Assert.Null(Scenes.Active.Named("purse"));
    }

    [Fact]
    public void ADelayedActionEndsWithItsOwner()
    {
        using var play = new Playthrough();
        int calls = 0;
        var thing = SceneObject.Create("thing");
        var owner = thing.Add(new Till());
        owner.InvokeWaitForSeconds(() => calls++, 0.2f);
        play.Wait(0.3f);
        owner.InvokeWaitForSeconds(() => calls++, 0.2f);
        thing.Destroy();
        play.Wait(0.3f);
        Assert.Equal(1, calls);
    }
}
