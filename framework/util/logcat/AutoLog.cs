/*
 * Collects log entries for a viewer in the game. Created subscribes to Log.Written; each entry
 * then passes through AddLog to the main thread, where AddLogToConsole stores it and, if the
 * chosen LogStyle lists it, gives it to one of two scroll controllers. Storing comes before
 * filtering, so a change of style can bring up older entries. The store is touched without a lock,
 * which is why its use belongs on the main thread.
 */
namespace Kelvo.Zanbo.LogCat;

/// <summary>Which entries the list shows.</summary>
public enum LogStyle
{
    None = 0, // all
    Umeng = 1, // what is counted about the game
    Error = 2,
}

/// <summary>One entry of the viewer.</summary>
public sealed class AutoLog(string logString, string stackTrace, int kind, DateTime time)
{
    public const int Umeng = 5; // beside the kinds of the engine's log

    public string LogString => logString;
    public string StackTrace => stackTrace;
    public int type => kind;
    public DateTime time { get; } = time;
    /// <summary>
    /// Settled once from the kind when the entry is made.
    /// </summary>
    public Colour color { get; } = AutoAddLogMessage.GetLogColor(kind);

    public override string ToString() => $"{time}\n{LogString}\n{StackTrace}";
}

/// <summary>Keeps what the log says, up to a limit, and hands it to the list.</summary>
public sealed class AutoAddLogMessage : Component
{
    private const int Most = 2000;
    /// <summary>
    /// Leaving in blocks spares shifting the list at every entry: the 2001st cuts it to 1501, and
    /// the next cut comes 500 entries later.
    /// </summary>
    private const int Leaving = 500; // the oldest, once there are more

    private static readonly PerGame<AutoAddLogMessage?> instance = new();

    private List<AutoLog> allLogs = [];

    /// <summary>The newest viewer.</summary>
    public static AutoAddLogMessage? Instance => instance.Value.Alive();

    /// <summary>
    /// Looked up at the first use and kept from then on.
    /// </summary>
    public AutoScrollController AutoScrollController => field ??= Object.GetBelow<AutoScrollController>(true)!;
    public ManualScrollController ManualScrollController => field ??= Object.GetBelow<ManualScrollController>(true)!;
    public LogStyle LogStyle { get; set; }

    public List<AutoLog> GetAllLogs => GetLogsForType(LogStyle);

    /// <summary>
    /// Kinds without an arm of their own come out red, LogKind.Error among them.
    /// </summary>
    public static Colour GetLogColor(int kind) =>
        kind switch
        {
            (int)LogKind.Information => Colour.White,
            (int)LogKind.Warning => new(1, 0.92f, 0.016f),
            AutoLog.Umeng => new(0, 1, 0),
            _ => new(1, 0, 0),
        };

    /// <summary>
    /// Sets a new list instead of emptying the old one, so a list handed out earlier keeps its
    /// entries.
    /// </summary>
    public void Init() => (LogStyle, allLogs) = (LogStyle.None, []);

    /// <summary>
    /// For callers on any thread. The entry's time is taken when the queued job runs, not when this
    /// is called.
    /// </summary>
    public void AddLog(string logString, string stackTrace, int kind) =>
        ThreadHelper.QueueOnMainThread(() => AddLogToConsole(logString, stackTrace, kind));

    /// <summary>
    /// Stores at once, so the caller must already be on the main thread.
    /// </summary>
    public void AddLogOnMainThread(string logString, string stackTrace, int kind) =>
        AddLogToConsole(logString, stackTrace, kind);

    /// <summary>
    /// Filtering builds a new list, but with None the store itself is returned: it goes on growing,
    /// and changes made to it are changes to the store.
    /// </summary>
    public List<AutoLog> GetLogsForType(LogStyle style) =>
        style is LogStyle.Umeng or LogStyle.Error ? allLogs.FindAll(log => IsListed(log, style)) : allLogs;

    protected override void Created()
    {
        instance.Value = this;
        Init();
        Log.Written += Add;
        // Without this the event would hold on to the component and keep feeding it after it is
        // gone.
        WhenGone(() => Log.Written -= Add);
    }

    private void Add(LogEntry entry) => AddLog(entry.Text, entry.Trace, (int)entry.Kind);

    private void AddLogToConsole(string logString, string stackTrace, int kind)
    {
        var log = new AutoLog(logString, stackTrace, kind, Time.Date);
        allLogs.Add(log);
        // After a cut the new entry isn't passed on singly; RecoveryAutoScroll is called instead,
        // whatever the style, because entries have left the front of the list.
        if (allLogs.Count > Most)
        {
            allLogs.RemoveRange(0, Leaving);
            AutoScrollController.RecoveryAutoScroll();
        }
        else if (!IsListed(log, LogStyle))
            return;
        else if (ManualScrollController.IsManualMove)
            ManualScrollController.AddLog(log);
        else
            AutoScrollController.AddLog(log);
    }

    private static bool IsListed(AutoLog log, LogStyle style) =>
        style switch
        {
            LogStyle.Umeng => log.type == AutoLog.Umeng,
            LogStyle.Error => log.type == (int)LogKind.Error,
            _ => true,
        };
}
