/*
 * Drives the log viewer as a finger would, and stands in for the host's console that hears the
 * same log. Open has to come first in the viewer tests, since the list is reached through
 * AutoAddLogMessage.Instance. Entries are then added, buttons tapped by their Chinese captions,
 * and Shown tells which numbers can be read. The console tests register an IHost that notes each
 * call it gets.
 */
using Kelvo.Zanbo.LogCat;

namespace Kelvo.Zanbo.Tests;

public class LogViewerTests
{
    private static AutoScrollController List => AutoAddLogMessage.Instance!.AutoScrollController;

    private static Playthrough Open()
    {
        var play = new Playthrough(new GameOptions { IsForDevelopers = true, Seed = 1 });
        Scenes.Active.Add(LogViewer.Create());
        play.Press(Key.Tab);
        return play;
    }

    /// <summary>The numbers of the entries that can be read, from above.</summary>
    private static string Shown() =>
        string.Join(
            ' ',
            List.Object.Children.Where(row => row.IsOn && row["Text"].IsOn)
                .Select(row => (row.Get<Element>()!.Place.Y, row["Text"].Get<Label>()!.Text))
                .OrderByDescending(row => row.Y)
                .Select(row => row.Text[3..row.Text.IndexOf(' ')])
        );

    [Fact]
    public void TheNewestEntriesAreReadAndOlderOnesPulledDown()
    {
        using var play = Open();
        for (int i = 1; i <= 30; i++)
            Log.Info($"entry {i}");
        Assert.Equal("27 28 29 30", Shown());

        // The last row is dragged down, which brings older entries into view. From then on the
        // list stays where it is, so entry 31 isn't seen until the tap below, which makes room for
        // eight entries and goes to the newest.
        var row = List.Rows[^1];
        play.Press(row.Object).MoveTo(new Vector2(640, 60), 0.3f).Release();
        Log.Info("entry 31"); // whoever reads isn't disturbed
        Assert.Equal("22 23 24 25", Shown());

        play.Tap("全屏");
        Assert.Equal("24 25 26 27 28 29 30 31", Shown());
    }

    [Fact]
    public void AFilterShowsErrorsOnly()
    {
        using var play = Open();
        Log.Error("egg");
        Log.Warning("oil");
        AutoAddLogMessage.Instance!.AddLog("sold", "", AutoLog.Umeng);
        // Ninety lines would make a row taller than the list, so the height checked below has to
        // stay within the list's own.
        Log.Error(string.Join('\n', Enumerable.Range(1, 90)));
        play.Tap("友盟");
        Assert.Equal("1", Shown());
        play.Tap("友盟");
        // The long error was the fourth entry added but bears the number 2: the warning and "sold"
        // aren't counted, so numbers belong to the filtered view, not to the whole log.
        Assert.EndsWith("2", Shown());
        Assert.InRange(List.Rows[1].Size.Y, 300, List.Object.Get<Element>()!.Size.Y); // it is cut to fit
        play.Tap("清空");
        Assert.Equal("", Shown());
        // After the clearing a warning is shown again, though one was hidden before, and the count
        // begins at 1.
        Log.Warning("all again");
        Assert.Equal("1", Shown());
    }

    [Fact]
    public void TheOldestEntriesGo()
    {
        using var play = Open();
        for (int i = 0; i < 5000; i++)
            AutoAddLogMessage.Instance!.AddLog($"{i}", "", 3);
        var all = AutoAddLogMessage.Instance!.GetAllLogs;
        // The bounds leave open how many entries go at a time; what matters is that 5000 don't
        // pile up and the newest stays last.
        Assert.InRange(all.Count, 1000, 2000);
        Assert.Equal("4999", all[^1].LogString);
    }

    private sealed class Console : IHost
    {
        public List<string> Calls { get; } = [];
        public LogFuncListener.LogFunction? Function { get; private set; }

        public object? Call(string type, string method, object?[] arguments)
        {
            // The last argument is written only if it is a number. ["coins", function] becomes
            // "addLogFunction coins", while a level is put back, as in "|Motra|3". Each call needs
            // at least one argument, or the range fails.
            Calls.Add($"{method} {string.Join('|', arguments[..^1])}{(arguments[^1] is int level ? $"|{level}" : "")}");
            // Keeps the first function handed over, for the test to call later as the host would.
            Function ??= arguments[^1] as LogFuncListener.LogFunction;
            return null;
        }
    }

    private static readonly PerGame<int> coins = new();

    /// <summary>
    /// "coins" is the name the console is given, and 50 arrives as count when the function is run.
    /// </summary>
    [MethodEntry("coins", 50)]
    private static void AddCoins(int count) => coins.Value += count;

    [Fact]
    public void TheHostsConsoleHearsTheLogAndRunsFunctions()
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = true });
        var console = new Console();
        Host.Registered = console;
        SceneObject.Create("console").Add<LogCat.LogCat>();
        Log.Warning("oil");
        Log.Write("egg", LogKind.Exception, "stove");
        play.Game.Exceptions.Clear();
        Assert.Equal(
            ["addLogFunction coins", "addGameLog oil\n|Motra|3", "addGameLog egg\nstove|Motra|4"],
            console.Calls
        );

        var thread = new Thread(console.Function!.onClick);
        // A new thread normally inherits the execution context, and with it async-local values of
        // this test. Without them it is as foreign as a thread of the host, so the function has to
        // find the game by itself.
        using (ExecutionContext.SuppressFlow())
            thread.Start();
        thread.Join();
        play.Step();
        Assert.Equal(50, coins.Value);
    }

    [Fact]
    public void PlayersHaveNoConsole()
    {
        using var play = new Playthrough();
        var console = new Console();
        Host.Registered = console;
        var thing = SceneObject.Create("console");
        thing.Add<LogCat.LogCat>();
        // Without IsForDevelopers the component is gone from its object after this step, and
        // neither adding it nor logging has called the host.
        play.Step();
        Log.Info("egg");
        Assert.Empty(console.Calls);
        Assert.Empty(thing.Components);
    }
}
