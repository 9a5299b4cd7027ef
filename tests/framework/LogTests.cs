/*
 * Checks that log entries and queued actions from other threads reach the game's thread in order,
 * and that RealtimeStopwatch logs the time it ran without its pauses. The tests listen to
 * Log.Written and let a Playthrough step frames, since work from elsewhere is handed over in a
 * step. RunElsewhere gives them a second thread and waits for it.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo.Tests;

public class LogTests
{
    private readonly List<LogEntry> entries = [];

    [Fact]
    public void EntriesOfOtherThreadsComeInOrderInTheNextFrame()
    {
        var play = new Playthrough();
        Log.Written += entries.Add;
        new ThreadHelperInitializer().Initialize();
        // A second helper doesn't survive the next step, since one was already made by the
        // initializer.
        var second = SceneObject.Create("second").Add<ThreadHelper>();
        play.Step();
        Assert.True(second.IsDestroyed && ThreadHelper.IsMainThread());

        ULog.Info("a", null, 3);
        ULog.Exception("no error", new InvalidOperationException("b"));
        RunElsewhere(() =>
        {
            Assert.False(ThreadHelper.IsMainThread());
            ULog.Warning("c");
            ThreadHelper.QueueOnMainThread(() => throw new InvalidOperationException("d"));
            ULog.Error("e");
        });
        // Only "a" and "b" came from the game's own thread. The other three wait for the step, and
        // the error "d" keeps its place between "c" and "e", so actions and entries share one
        // order.
        Assert.Equal(2, entries.Count);
        play.Step();
        Assert.Equal(
            [
                ("a null 3", LogKind.Information),
                ("InvalidOperationException: b", LogKind.Exception),
                ("c", LogKind.Warning),
                ("InvalidOperationException: d", LogKind.Exception),
                ("e", LogKind.Error),
            ],
            entries.Select(entry => (entry.Text, entry.Kind))
        );
    }

    [Fact]
    public void BeforeTheStartUpEveryThreadCountsAsTheGamesOwn()
    {
        using var play = new Playthrough();
        bool hasRun = false;
        // No ThreadHelper was initialized, so the action runs at once and is done before the other
        // thread ends.
        RunElsewhere(() => ThreadHelper.QueueOnMainThread(() => hasRun = true));
        Assert.True(hasRun);
    }

    [Fact]
    public void AStopwatchTellsHowLongItRan()
    {
        using var play = new Playthrough();
        Log.Written += entries.Add;
        Stopwatch whole = Stopwatch.StartNew(),
            pause = new();
        using (var watch = new RealtimeStopwatch("the soup", startImmediately: true))
        {
            watch.Pause();
            // Started after watch.Pause and stopped before watch.Resume, this pause is never
            // longer than the real one. Whole time minus pause is therefore an upper bound for the
            // logged time; 0.0001 allows for rounding to four digits.
            pause.Start();
            Thread.Sleep(100);
            pause.Stop();
            watch.Resume();
        }
        whole.Stop();
        var told = Regex.Match(Assert.Single(entries).Text, @"^the soup\ntook: (\d+\.\d{4}) seconds\.$");
        Assert.InRange(float.Parse(told.Groups[1].Value), 0, (whole.Elapsed - pause.Elapsed).TotalSeconds + 0.0001); // however busy this computer is
        using var unused = new RealtimeStopwatch("nothing", startImmediately: false);
        Assert.Throws<InvalidOperationException>(unused.Pause);
    }

    private static void RunElsewhere(Action action)
    {
        // An error that leaves a bare thread would end the whole test run, so it is kept and
        // checked after Join.
        Exception? failure = null;
        var thread = new Thread(() =>
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                failure = error;
            }
        });
        thread.Start();
        thread.Join();
        Assert.Null(failure);
    }
}
