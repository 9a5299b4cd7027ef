namespace Tests.Cooking;

public class GameTweenTests
{
    private static (Playthrough, QPVMTweenPosition) Start(Vector3 from, Vector3 to, float time, float delay = 0)
    {
        var play = new Playthrough { FrameTime = 0.1f };
        var tween = SceneObject.Create("thing").Add<QPVMTweenPosition>();
        tween.Init(from, to, time, delay, autoPlay: true);
        return (play, tween);
    }

    private static readonly Vector3 One = Vector3.UnitX;

    /// <summary>Where a way of one second is after some more tenths, and how often it told its end.</summary>
    [Theory]
    [InlineData(TweenerStyle.Once, 5, 0.5f, 0)]
    [InlineData(TweenerStyle.Once, 14, 1, 1)]
    [InlineData(TweenerStyle.Loop, 14, 0.4f, 0)]
    [InlineData(TweenerStyle.PingPong, 14, 0.6f, 0)]
    public void StylesDecideWhatComesAfterTheEnd(TweenerStyle style, int tenths, float x, int ends)
    {
        var (play, tween) = Start(Vector3.Zero, One, 1);
        using var _ = play;
        int told = 0;
        tween.style = style;
        tween.tweenEndEvent += () => told++;
        play.Step(tenths);
        Assert.Equal(x, tween.Object.At.X, 0.001f);
        Assert.Equal(ends, told);
    }

    [Fact]
    public void ItWaitsGoesBackwardsAndIsScrubbed()
    {
        var (play, tween) = Start(One, 2 * One, 1, delay: 0.45f);
        using var _ = play;
        play.Step(4);
        Assert.Equal(0, tween.Object.At.X); // nothing is written before its time
        play.Step(20);
        tween.PlayReverse();
        play.Step(2);
        Assert.Equal(1.8f, tween.Object.At.X, 0.001f);

        tween.PauseTweener();
        tween.SetToPercentagePoint(0.5f);
        tween.playingFramesNumber = 2;
        play.Step(5);
        Assert.Equal(0.7f, tween.GetCurrentPercentage(), 0.001f);
    }

    /// <summary>Shown as it will be at its end, it still has its way before it. 0.1 + 0.2 - 0.1 is more than 0.2.</summary>
    [Fact]
    public void ScrubbingNeverEndsIt()
    {
        var (play, tween) = Start(Vector3.Zero, One, 0.2f, delay: 0.1f);
        using var _ = play;
        tween.tweenEndEvent += () => Assert.Fail("It was only shown.");
        tween.SetToPercentagePoint(1);
        Assert.Equal(One, tween.Object.At);
        Assert.True(tween.isTweenerPlaying);
        tween.PauseTweener();
    }

    /// <summary>However often it plays, it counts from where the thing was at first.</summary>
    [Fact]
    public void ARelativeWayStaysTheSame()
    {
        using var play = new Playthrough();
        var thing = SceneObject.Create("thing");
        thing.At = 5 * One;
        var tween = thing.Add(
            new QPVMTweenPosition
            {
                useRelativeValueBasedOnStartingValue = true,
                toValue = One,
                duration = 0.1f,
            }
        );
        play.Step();
        for (int i = 0; i < 3; i++)
        {
            tween.Play();
            play.Wait(0.2f);
            Assert.Equal(6, thing.At.X, 0.001f);
        }
    }

    [Fact]
    public void AWayWithoutALengthIsAtItsEnd()
    {
        var (play, tween) = Start(Vector3.Zero, One, 0);
        using var _ = play;
        play.Step(2);
        Assert.Equal(One, tween.Object.At);
        Assert.False(tween.isTweenerPlaying);
    }
}
