namespace Kelvo.Product;

/// <summary>Hands errors that nobody caught to the native program, one a second; the one that ends the game at once.</summary>
public static class KVCrashReport
{
    private const int Most = 11;

    private static readonly PerGame<bool> _initialized = new();
    private static readonly PerGame<Queue<string>> _exceptions = new(() => new());
    private static readonly PerGame<UnhandledExceptionEventHandler?> last = new();

    /// <summary>Once for each game.</summary>
    public static void Initialize()
    {
        if (_initialized.Value)
            return;
        _initialized.Value = true;
        var game = Game.Current;
        last.Value = (sender, e) =>
        {
            game.Enter(); // it may have happened on any thread
            OnUnHandledException(sender, e);
        };
        Log.Written += Collect;
        AppDomain.CurrentDomain.UnhandledException += last.Value;
        ULog.Info("KVCrashReport Initialized.");
    }

    public static void UnInitialize()
    {
        Log.Written -= Collect;
        AppDomain.CurrentDomain.UnhandledException -= last.Value;
    }

    public static void Report()
    {
        if (!_exceptions.Value.TryDequeue(out string? error))
            return;
        ULog.Error(error);
        Send(error);
    }

    private static void Collect(LogEntry entry)
    {
        if (!entry.IsEscaped)
            return;
        if (_exceptions.Value.Count == Most)
            _exceptions.Value.Dequeue();
        _exceptions.Value.Enqueue($"{entry.Text}\n{entry.Trace}");
        ULog.Error($"UnhandledException added:{_exceptions.Value.Count}");
    }

    /// <summary>The program ends right after this.</summary>
    private static void OnUnHandledException(object sender, UnhandledExceptionEventArgs e) =>
        Send(e.ExceptionObject is Exception error ? $"{error.Message}\n{error.StackTrace}" : "");

    private static void Send(string error)
    {
        try
        {
            OpenProtocol.Invoke("analysis/caughtm3dError", new { error });
        }
        catch (Exception problem)
        {
            ULog.Error("KVCrashReport: unable to send data");
            Log.Exception(problem);
        }
    }
}

public sealed class KVCrashReportScript : Component
{
    private const float Pause = 1; // seconds between two reports

    protected override void Created()
    {
        KVCrashReport.Initialize();
        TimerSystem.Interval(Pause, _ => KVCrashReport.Report(), this);
    }

    protected override void Destroyed() => KVCrashReport.UnInitialize();
}
