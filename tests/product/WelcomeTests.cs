using Kelvo.Product;

namespace Tests.Product;

public class WelcomeTests
{
    private sealed class Listener : IHost
    {
        public List<string> Heard { get; } = [];

        public object? Call(string type, string method, object?[] given)
        {
            if (method is "openProtocol" or "intoGame" or "initHomePage" or "goBackToHomePage")
                Heard.Add(method == "openProtocol" ? (string)given[0]! : method);
            return null;
        }
    }

    [Fact]
    public void TheNativeProgramHearsWhenTheHarbourComesAndGoes()
    {
        using var play = new Playthrough();
        var native = new Listener();
        Host.Registered = native;
        var control = KVProductAppControl.Ins;

        control.StartWelcomeScene();
        play.Wait(0.2f);
        control.EndWelcomeScene(); // before anybody has seen it: the next one is still the first
        control.EndWelcomeScene();
        control.CloseSplashScreen();
        control.Skip();
        play.Wait(0.2f);
        control.CloseSplashScreen();
        control.StartWelcomeScene();
        play.Wait(0.2f);
        Assert.Equal(
            [
                "intoGame",
                "kelvo://business/removeWelcomeUI",
                "intoGame",
                "initHomePage",
                "intoGame",
                "kelvo://business/removeWelcomeUI",
                "goBackToHomePage",
                "kelvo://business/addWelcomeUI",
            ],
            native.Heard
        );
    }

    /// <summary>While Pobbi still sails, small hands try out the whole picture: each touch is heard and seen.</summary>
    [Fact]
    public void WhateverIsTappedInTheHarbourAnswers()
    {
        using var play = RoadTests.Launch();
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        play.Wait(0.5f);
        using var heard = play.Game.Mixer.Record(isMixed: false);
        List<string> silent = [];
        for (int x = 40; x < 1280; x += 120)
        for (int y = 40; y < 720; y += 120)
        {
            int before = heard.Sounds.Count;
            play.Tap(new Vector2(x, y));
            play.Step();
            if (heard.Sounds.Count == before)
                silent.Add($"{x},{y}");
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void PobbiLeapsAshoreWithHisFaceToTheChild()
    {
        using var play = RoadTests.Launch();
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        var pobbi = play.Find<WelcomePobbi>().Object;
        play.Until(() => pobbi.Get<Animator>()!.State().Name == "jump");
        for (; pobbi.Get<Animator>()!.State().Name != "huanying"; play.Step())
            Assert.True(Vector3.Dot(pobbi.Forward, -Scenes.Active.Camera.Object.Forward) > 0.5f);
    }

    [Fact]
    public void TheShellHasItsOwnSounds()
    {
        using var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["language"] = "zh" } }
        );
        KVAudio.Init(new Kelvo.Zanbo.Internal.ResourceAudioLoader());
        WelcomeSceneAudio.PlayTapAudio();
        WelcomeSceneAudio.PlayLostWifiAudio();
        Assert.True(KVAudio.Sfx.GetAudio("Audio/tap")!.IsPlaying);
        Assert.True(KVAudio.Voice.CurrentAudio!.IsPlaying);
    }

    /// <summary>Whatever the window's shape, the child sees who waves, where the boat is, and where to tap.</summary>
    [Theory]
    [InlineData(900, 1200)]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1920, 800)]
    public void TheHarbourFitsIntoTheWindow(int width, int height)
    {
        using var play = new Playthrough();
        Window.Size = new(width, height);
        Scenes.Load("欢迎界面");
        for (int i = 0; i < 18; i++) // from far out at sea until the button stands
        {
            play.Wait(0.5f);
            foreach (string name in new[] { "pobbi", "sail", "hippo", "door", "lighthouse" })
            {
                var at = Scenes.Active.Camera.ToViewport(play.Named(name).WorldAt);
                Assert.True(
                    at is { X: > 0.03f and < 0.97f, Y: > 0.03f and < 0.97f },
                    $"{name} is at {at} after {Time.Now:0.0} s."
                );
            }
        }
        var button = play.Named("play").Get<Element>()!;
        float units = height / 768f;
        Assert.InRange(button.Object.WorldAt.X, button.Size.X / 2 * units, width - button.Size.X / 2 * units);
    }

    /// <summary>It lies beside the way home of the restaurant no more, and comes with the big button.</summary>
    [Fact]
    public void WhoTapsOnWhereHomeWasMutesNothing()
    {
        using var play = new Playthrough();
        Scenes.Load("欢迎界面");
        play.Step(2);
        Assert.False(play.Named("sound").IsOn);
        for (int i = 0; i < 40; i++)
        {
            play.Tap(new Vector2(1280 - 62 * 720 / 768f, 720 - 62 * 720 / 768f));
            play.Wait(0.2f);
        }
        Assert.Equal((false, true), (KVAudio.IsOff, play.Named("sound").IsOn));
        play.Tap("sound");
        Assert.True(KVAudio.IsOff);
    }

    /// <summary>Two hands drum on the loading screen: the pictures don't flicker, more than three a second could make somebody ill.</summary>
    [Fact]
    public void DrummingDoesntMakeTheLoadingScreenFlash()
    {
        using var play = new Playthrough();
        Scenes.Load("loading");
        play.Step(2);
        var dish = play.Find<LoadingScene>().vegitable;
        var changes = new List<float>();
        var seen = dish.Image;
        for (int i = 0; i < 300; i++)
        {
            if (i % 6 == 0)
                play.Game.Hand.Press(1, new(400, 300));
            else if (i % 6 == 3)
                play.Game.Hand.Release(1, new(400, 300));
            play.Step();
            if (dish.Image == seen)
                continue;
            seen = dish.Image;
            changes.Add(Time.Now);
        }
        Assert.InRange(changes.Count, 7, 12); // in five seconds: the taps count
        Assert.All(changes.Zip(changes.Skip(1)), pair => Assert.True(pair.Second - pair.First > 0.34f));
    }

    [Fact]
    public void TheBigButtonArrivesInAWindowThatIsResizedMeanwhile()
    {
        using var play = new Playthrough();
        Window.Size = new(1920, 1080);
        Scenes.Load("欢迎界面");
        play.Wait(0.5f);
        play.Until(() => play.Named("play").IsOn);
        play.Wait(0.1f);
        Window.Size = new(1024, 768);
        play.Wait(2);
        var button = play.Named("play").WorldAt;
        Assert.InRange(button.X, 0, 1024);
        Assert.InRange(button.Y, 0, 768);
    }
}
