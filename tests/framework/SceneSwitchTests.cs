namespace Kelvo.Zanbo.Tests;

public class SceneSwitchTests
{
    static SceneSwitchTests()
    {
        Scenes.Add(ZanboSceneLoader.LOADING_SCENE_NAME, 90, ZanboLoading.Build);
        foreach (string name in (string[])["test loading", "test a", "test b"])
            Scenes.Add(name, 91, scene => scene.Add(new SceneObject(name)));
        Scenes.Add(
            "test broken",
            92,
            _ =>
            {
                if (ZanboSceneLoader.NextSceneName != null)
                    throw new FileNotFoundException();
            }
        ); // other tests make all scenes
    }

    [Fact]
    public void TheLoadingScreenStandsBetweenTwoScenes()
    {
        using var play = new Playthrough("test a");
        TestHost.Configure("loading_scene_name = test loading");
        ZanboSceneLoader.LoadScene("test b");
        Assert.Equal(
            (true, "test b", "test loading"),
            (ZanboSceneLoader.IsLoading, ZanboSceneLoader.NextSceneName, ZanboSceneLoader.LoadingSceneName)
        );
        play.Step();
        Assert.Equal(ZanboSceneLoader.LOADING_SCENE_NAME, Scenes.Active.Name);

        play.Until(() => !ZanboSceneLoader.IsLoading, atMost: 1);
        Assert.Null(ZanboSceneLoader.LoadingSceneName);
        play.Until(() => Scenes.Active.Name == "test b", atMost: 1);
    }

    [Fact]
    public void TheLaterOfTwoTargetsWins()
    {
        using var play = new Playthrough("test loading");
        ZanboSceneLoader.LoadScene("test a", "test loading");
        play.Step(2);
        ZanboSceneLoader.LoadScene("test b", "test loading");
        play.Wait(0.5f);
        Assert.Equal("test b", Scenes.Active.Name);
    }

    /// <summary>The child isn't left on the loading screen.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("nowhere")]
    [InlineData("test broken")]
    public void ATargetThatIsntThereLeadsToTheHarbour(string name)
    {
        var play = new Playthrough("test a");
        ZanboSceneLoader.LoadScene(name, "test loading");
        play.Until(() => Scenes.Active.Number == 1, atMost: 1);
        Assert.False(ZanboSceneLoader.IsLoading);
    }
}
