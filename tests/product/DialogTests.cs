using Kelvo.Product;

namespace Tests.Product;

/// <summary>What the desktop shows in the native program's place.</summary>
public class DialogTests
{
    private static Playthrough Start(string channel = "A023_1")
    {
        var play = new Playthrough(
            new GameOptions
            {
                Seed = 1,
                Settings = new Dictionary<string, string> { ["channel"] = channel },
            }
        );
        Host.Registered = new DesktopHost();
        SceneObject.Create("receiver").Add<NativePluginEventHandler>().Object.KeepAcrossScenes();
        var keys = SceneObject.Create("keys");
        keys.KeepAcrossScenes();
        keys.Add<TikoAndroidEscapeController>();
        play.Step();
        return play;
    }

    /// <summary>However the question ends, whoever asked hears it once, and the game goes on.</summary>
    [Theory]
    [InlineData("solve", "passed")]
    [InlineData("fail, then solve", "passed")]
    [InlineData("close", "refused")]
    [InlineData("escape", "refused")]
    [InlineData("leave", "refused")]
    public void OnlyAGrownUpPassesTheGate(string way, string answer)
    {
        using var play = Start();
        var heard = new List<string>();
        ParentVerification.Ins.Show(() => heard.Add("passed"), () => heard.Add("refused"));
        ParentVerification.Ins.Show(() => heard.Add("second"), () => heard.Clear()); // one at a time
        play.Wait(0.5f);
        Assert.Equal(0, Time.Scale);
        switch (way)
        {
            case "close":
                play.Tap("gate/card/close");
                break;
            case "escape":
                play.Press(Key.Escape);
                break;
            case "leave":
                Scenes.Load("loading");
                break;
            default:
                if (way != "solve")
                    Solve(play, wrong: true);
                Solve(play, wrong: false);
                break;
        }
        play.Wait(0.5f);
        Assert.Equal([answer], heard);
        Assert.Equal(1, Time.Scale);
        Assert.False(ParentVerification.Ins.IsVerifyShow);
    }

    private static void Solve(Playthrough play, bool wrong)
    {
        int[] numbers = [.. play.Find<PVTextQuestionDisplay>().label.Text.TrimEnd('=').Split('X').Select(int.Parse)];
        string product = $"{numbers[0] * numbers[1]}";
        foreach (char digit in wrong ? [product[0] == '9' ? '8' : (char)(product[0] + 1)] : product.ToCharArray())
        {
            var button = Scenes
                .Active.All<PVToggleAnswerButton>()
                .First(one => one.Value == digit - '0' && one.Object.Get<Toggle>()!.IsOn);
            play.Tap(button.Object);
        }
    }

    /// <summary>In the middle of a dish, one press of a key mustn't end the game.</summary>
    [Fact]
    public void LeavingIsAsked()
    {
        using var play = Start(channel: "A000");
        play.Press(Key.Escape);
        play.Wait(0.5f);
        play.Press(Key.Escape);
        play.Wait(0.5f);
        Assert.Equal((1, false), (Time.Scale, Game.IsLeaving));

        play.Press(Key.Escape);
        play.Wait(0.5f);
        var finger = play.Press(new Vector2(30, 30));
        Assert.False(Pointer.IsDown); // nothing behind it is touched
        finger.Release();
        play.Tap("exit/card/stay");
        play.Wait(0.5f);
        Assert.Equal((1, false), (Time.Scale, Game.IsLeaving));

        play.Press(Key.Escape);
        play.Wait(0.5f);
        play.Tap("exit/card/leave");
        Assert.True(Game.IsLeaving);
    }

    [Fact]
    public void AnAlertTellsWhichButtonWasPressed()
    {
        using var play = Start();
        var pressed = new List<int>();
        AlertView.ShowAlert("", "There is no room left.", "OK", "Cancel", pressed.Add);
        play.Wait(0.5f);
        play.Tap("alert/card/cancel");
        play.Wait(0.5f);
        Assert.Equal([1], pressed);
        Assert.Null(Scenes.Active.Named("alert"));
    }
}
