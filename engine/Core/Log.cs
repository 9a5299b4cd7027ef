namespace Engine;

public enum LogKind
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Information = 3,
    Exception = 4,
}

/// <summary>`IsEscaped`: an error that nobody in the game has caught. `IsFixed`: words that belong to a step, no fault.</summary>
public readonly record struct LogEntry(
    string Text,
    string Trace,
    LogKind Kind,
    bool IsEscaped = false,
    bool IsFixed = false
);

/// <summary>
/// Every entry goes to the console and, on the game's thread, to <see cref="Written"/>. Writing is safe from everywhere.
/// </summary>
public static class Log
{
    private static readonly PerGame<Action<LogEntry>?> listeners = new();

    public static event Action<LogEntry> Written
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    public static void Info(string text) => Write(text, LogKind.Information);

    public static void Warning(string text) => Write(text, LogKind.Warning);

    public static void Error(string text) => Write(text, LogKind.Error);

    /// <summary>Words that a step always writes, as an error, though all is well.</summary>
    public static void Fixed(string text) => Write(new(text, "", LogKind.Error, IsFixed: true));

    /// <summary>For whoever has caught it.</summary>
    public static void Exception(Exception error) => Write(error, isEscaped: false);

    /// <summary>It has ended a hook, a routine, a dish: whoever mends the game hears of it.</summary>
    public static void Escaped(Exception error) => Write(error, isEscaped: true);

    public static void Write(string text, LogKind kind, string trace = "") => Write(new LogEntry(text, trace, kind));

    private static void Write(Exception error, bool isEscaped) =>
        Write(new($"{error.GetType().Name}: {error.Message}", error.ToString(), LogKind.Exception, isEscaped));

    private static void Write(LogEntry entry)
    {
        var (text, trace, kind, _, _) = entry;
        if (kind == LogKind.Exception)
            Console.Error.WriteLine(trace == "" ? text : trace);
        else if (kind == LogKind.Information)
            Console.Out.WriteLine(text);
        else
            Console.Error.WriteLine($"{kind}: {text}");

        if (Game.Running is not { } game)
            return;
        if (game.IsOnItsThread)
            Tell(game, entry);
        else
            game.Queue(() => Tell(game, entry));
    }

    private static void Tell(Game game, LogEntry entry)
    {
        if (entry.Kind == LogKind.Exception)
            game.Exceptions.Add(entry);
        try
        {
            listeners.Value?.Invoke(entry);
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error);
        }
    }
}

/// <summary>For what is done in each frame and may fail in each: once a second is enough.</summary>
internal struct Complaint
{
    private float? last;

    public void Write(Exception error)
    {
        float now = Time.Real;
        if (now - last < 1)
            return;
        last = now;
        Log.Escaped(error);
    }
}
