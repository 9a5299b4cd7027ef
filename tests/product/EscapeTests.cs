using Kelvo.Product;

namespace Tests.Product;

public class EscapeTests
{
    private static (Playthrough, TikoEscapeModuleBase) Start(string channel)
    {
        var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["channel"] = channel } }
        );
        SceneObject.Create("keys").Add<TikoAndroidEscapeController>();
        play.Step();
        return (play, TikoAndroidEscapeController.CurrentInstance!);
    }

    [Theory]
    [InlineData("A023_1", typeof(GoogleChannelBack))]
    [InlineData("A000", typeof(TikoEscapeAndroid))]
    public void EachEditionHasItsOwnWayBack(string channel, Type module)
    {
        var (play, back) = Start(channel);
        using (play)
            Assert.IsType(module, back);
    }

    [Fact]
    public void WhereThereIsNoBackKeyNobodyListensForIt()
    {
        using var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["ios"] = "true" } }
        );
        SceneObject.Create("keys").Add<TikoAndroidEscapeController>();
        play.Press(Key.Escape);
        Assert.Null(TikoAndroidEscapeController.CurrentInstance);
    }

    [Fact]
    public void HandlersComeNewestFirstAsLongAsTheyLive()
    {
        var (play, back) = Start("A000");
        using var _ = play;
        var phone = new RecordingHost();
        Host.Registered = phone;
        var window = SceneObject.Create("window");
        var heard = new List<string>();
        bool isBusy = true;
        back.AddExtraEscape(this, () => heard.Add("oldest"));
        back.AddExtraEscapeWithInterupt(window, () => isBusy);
        back.AddExtraEscapeWithInterupt(
            heard,
            () =>
            {
                back.RemoveExtraEscape(heard); // once is enough
                return false;
            }
        );
        back.AddExtraEscape(this, () => heard.Add("newest"));

        play.Press(Key.Escape);
        Assert.Equal(["newest"], heard);
        Assert.DoesNotContain("showExitGameDialog", phone.Asked);

        isBusy = false;
        play.Press(Key.Escape);
        Assert.Equal(["newest", "newest", "oldest"], heard);
        Assert.Contains("showExitGameDialog", phone.Asked);

        isBusy = true;
        window.DestroyNow(); // its wish dies with it
        play.Press(Key.Escape);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void AGameWithoutAWayBackRemindsItsDevelopersOnce()
    {
        using var play = new Playthrough();
        SceneObject.Create("keys").Add<TikoEscapeEmpty>().InitEscape();
        for (int i = 0; i < 2; i++)
            play.Press(Key.Escape);
        Assert.Single(Scenes.Active.All<Canvas>());
        play.Wait(3.1f);
        Assert.Empty(Scenes.Active.All<Canvas>());
    }
}
