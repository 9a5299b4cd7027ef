namespace Kelvo.Zanbo.Tests;

public class TimerTests
{
    /// <summary>Seconds, how often it has fired by then, what has passed of its time.</summary>
    [Theory]
    [InlineData(SimpleTimerMode.Timeout, 2, new[] { 1.5f, 1 }, 1, 1)]
    [InlineData(SimpleTimerMode.Timeout, 0, new[] { 0.1f, 0.1f }, 1, 0)]
    [InlineData(SimpleTimerMode.Interval, 1, new[] { 0.5f, 3.25f }, 3, 0.75f)]
    [InlineData(SimpleTimerMode.Interval, -1, new[] { 0.5f }, 0, 0.5f)]
    [InlineData(SimpleTimerMode.Interval, 0, new[] { 0.1f, 0.1f }, 2, 0)]
    [InlineData(SimpleTimerMode.FrameLoop, 5, new[] { 0.1f, 0.1f }, 2, 0)]
    [InlineData(SimpleTimerMode.FixedFrameLoop, 0, new[] { 0.1f, 0.1f }, 0, 0)]
    public void ATimerFiresByItsMode(SimpleTimerMode mode, float seconds, float[] frames, int triggers, float progress)
    {
        var timer = new SimpleTimer(mode);
        timer.Start(seconds);
        Assert.Throws<InvalidOperationException>(() => timer.Start(1));
        foreach (float frame in frames)
            timer.Update(frame);
        Assert.Equal(triggers, timer.TriggerTimes);
        Assert.Equal(progress, timer.Progress, 0.001f);
        Assert.Equal(mode == SimpleTimerMode.Timeout && seconds != 0, timer.Completed);
    }

    [Theory]
    [InlineData("reset", 1)]
    [InlineData("restart", 1)]
    [InlineData("none", 5)]
    public void AnIntervalCanBeEndedByItsOwnHandler(string change, int triggers)
    {
        var timer = new SimpleTimer(SimpleTimerMode.Interval);
        int calls = 0;
        timer.OnTrigger += _ =>
        {
            calls++;
            if (change != "none")
                timer.Reset();
            if (change == "restart")
                timer.Start(2);
        };
        timer.Start(1);
        timer.Update(5.5f);
        Assert.Equal(triggers, calls);
        Assert.Equal(
            change == "restart" ? 2
                : change == "reset" ? 0
                : 1,
            timer.Time
        );
    }

    [Fact]
    public void TheServiceMovesTimersOnUntilTheirOwnerGoes()
    {
        using var play = new Playthrough { FrameTime = 0.1f };
        var calls = new List<string>();
        var owner = SceneObject.Create("owner");
        TimerSystem.FrameLoop(() => calls.Add("owned"), owner);
        TimerSystem.FrameLoop(() => calls.Add("endless"));
        var loop = TimerSystem.FixedFrameLoop(() => calls.Add("fixed"));
        TimerSystem.Timeout(
            0.25f,
            () =>
            {
                calls.Add("once");
                TimerSystem.RemoveTimer(loop);
                TimerSystem.FrameLoop(() => calls.Add("new"), owner);
            }
        );

        play.Step(2);
        Assert.Equal(10, calls.RemoveAll(call => call == "fixed"));
        Assert.Equal(["endless", "owned", "endless", "owned"], calls);

        calls.Clear();
        play.Step();
        calls.RemoveAll(call => call == "fixed");
        Assert.Equal(["once", "endless", "owned"], calls); // who joins comes in the next frame

        calls.Clear();
        play.Step();
        Assert.Equal(["new", "endless", "owned"], calls);

        calls.Clear();
        owner.DestroyNow();
        play.Step();
        Assert.Equal(["endless"], calls);
    }

    [Fact]
    public void TimersWithoutAnOwnerAreNotRemovedForNobody()
    {
        using var play = new Playthrough();
        int calls = 0;
        TimerSystem.FrameLoop(() => calls++);
        TimerSystem.RemoveTimer(owner: null);
        play.Step();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void AFailingHandlerHoldsUpNobody()
    {
        var play = new Playthrough();
        int calls = 0;
        TimerSystem.Interval(0, _ => calls++);
        TimerSystem.Timeout(0, () => throw new InvalidOperationException());
        play.Step(3);
        Assert.Equal(3, calls);
        Assert.Single(play.Game.Exceptions);
    }
}
