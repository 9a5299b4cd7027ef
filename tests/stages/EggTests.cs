using Engine.Tests;
using Tests.Cooking;

namespace Tests.Stages;

public class EggTests
{
    private static Playthrough Whisk()
    {
        var play = Cook.Enter("chaodan", stage: 2);
        play.Wait(1.1f);
        for (int i = 0; i < 5; i++)
            play.Tap("egg"); // two more than needed
        play.Until(() => play.Named("stir area").IsActive, atMost: 4);
        return play;
    }

    private static bool IsDone(Playthrough play) =>
        play.Find<GProgressManager>().Engineer.GetMakeProcess("chaodan") == 2;

    [Theory]
    [InlineData(5.1f, 0, true)]
    [InlineData(4.8f, 0, false)]
    [InlineData(4.8f, 9, false)] // a resting finger doesn't stir
    public void StirringTurnsTheEggGolden(float stirring, float resting, bool isGolden)
    {
        using var play = Whisk();
        play.Press("finger").Rub(stirring).Rest(resting).Release();
        play.Wait(3);
        Assert.Equal(isGolden, IsDone(play));
    }

    /// <summary>Some children go on tapping: the whisk comes and splashes, but only stirring gets on.</summary>
    [Fact]
    public void EachTapIntoTheBowlIsAnswered()
    {
        using var play = Whisk();
        for (int i = 0; i < 10; i++)
        {
            play.Tap(new Vector2(640, 360));
            play.Step(2);
            Assert.Contains(Cook.Sounds, sound => sound.Loop);
            play.Wait(0.5f);
            Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
        }
        Assert.False(IsDone(play));
    }

    /// <summary>Wherever the child stirs, the handle stays clear of the strip with the stages.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void NothingHidesTheWhisk(int width, int height)
    {
        using var play = Whisk();
        Window.Size = new(width, height);
        var (whisk, strip) = (play.Find<EggStirSubController>().stirTool, play.Named("strip").Get<Element>()!);
        var finger = play.Press("finger");
        foreach (var place in (Vector2[])[new(0.2f, 0.5f), new(0.5f, 0.9f), new(0.9f, 0.5f), new(0.6f, 0.2f)])
        {
            finger.MoveTo(place * Window.Size, 0.5f);
            for (float high = 0.13f; high < 0.29f; high += 0.03f)
            {
                var seen = Scenes.Active.Camera.ToScreen(whisk.Object.ToWorld(new(0, high, 0)));
                Assert.False(strip.Area.Contains(strip.FromScreen(new(seen.X, seen.Y))), $"{place}, {high}");
            }
        }
    }

    /// <summary>The bowl stands beside the picture's middle.</summary>
    [Fact]
    public void TheConfettiFliesOutOfTheBowl()
    {
        using var play = Cook.Enter("chaodan", stage: 2);
        play.CookUntil(() => Scenes.Active.First<Celebration>() != null);
        float egg = X(play.Find<EggStirSubController>().Mixture.Object);
        Assert.Equal(egg, X(play.Find<Celebration>().Party), 0.02f);

        static float X(SceneObject thing) => Scenes.Active.Camera.ToViewport(thing.WorldAt).X;
    }

    /// <summary>The whisk is in the bowl and heard: the next visit begins with a whole egg.</summary>
    [Fact]
    public void LeavingWhileWhiskingEndsIt()
    {
        using var play = Whisk();
        var finger = play.Press("finger").Rub(1);
        Assert.Contains(Cook.Sounds, sound => sound.Loop);
        finger.Release();
        play.GoHome();
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 5);
        Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
        Assert.Null(StaticManager.ChosenDish);

        Scenes.Load("厨房");
        play.Step(2);
        play.Wait(1.1f);
        play.Tap("egg");
        Assert.Equal(1, play.Find<EggShellModelController>().tapCount);
    }

    /// <summary>A touch beside the egg hides the hand; who does nothing then sees it again.</summary>
    [Fact]
    public void TheHandComesBackAfterFiveSeconds()
    {
        using var play = Cook.Enter("chaodan", stage: 2);
        play.Wait(1);
        var hand = play.Find<EggShellModelController>().indicationUISetController.indicationSet[0].Object;
        Assert.True(hand.IsActive);
        play.Tap(new Vector2(900, 100));
        Assert.False(hand.IsActive);
        play.Wait(4.8f);
        Assert.False(hand.IsActive);
        play.Wait(0.4f);
        Assert.True(hand.IsActive);
    }

    [Collection(nameof(Alone))]
    public class QuietTests
    {
        /// <summary>Memory collected at the wrong moment is a jerk below the child's finger.</summary>
        [Fact]
        public void NeitherWaitingNorStirringCostsMemory()
        {
            using var play = Whisk();
            var finger = play.Press("finger").Rub(1);
            Assert.InRange(Memory.Cost(1, () => finger.Rub(0.25f)), 0, 100); // the scripted finger itself
            play.Wait(1);
            Assert.Equal(0, Memory.Cost(60, () => play.Step()));
        }
    }
}
