using System.Reflection;

namespace Kelvo.Zanbo.LogCat;

/// <summary>The levels of the host's console.</summary>
public enum NLogType
{
    VERBOSE = 0,
    DEBUG = 1,
    INFO = 2,
    WARN = 3,
    ERROR = 4,
    ASSERT = 5,
}

/// <summary>For developers: hands the log to the host's console, and the functions that may be run from there.</summary>
[ScriptExecutionOrder(-1001)]
public sealed class LogCat : Component
{
    private const string Source = "Motra";

    public static void AddFunction(string name, LogFuncListener listener) =>
        Tell("addLogFunction", name, listener.GetLogFunction());

    protected override void Created()
    {
        if (!BasicEntry.Ins.IsDebugBuild)
        {
            Destroy();
            return;
        }
        foreach (var (entry, method) in MethodEntryAttribute.MethodEntrys)
            AddFunction(
                entry.Description,
                new(() => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, entry.Args, null))
            );
        Log.Written += AddLog;
        WhenGone(() => Log.Written -= AddLog);
        Object.KeepAcrossScenes();
    }

    private static void AddLog(LogEntry entry) =>
        AddLog($"{entry.Text}\n{entry.Trace}", Source, handleLogType(entry.Kind));

    private static void AddLog(string msg, string kind, NLogType type) =>
        ThreadHelper.QueueOnMainThread(() => AddLogToConsole(msg, kind, type));

    private static void AddLogToConsole(string msg, string kind, NLogType type) =>
        Tell("addGameLog", msg, kind, (int)type);

    private static NLogType handleLogType(LogKind kind) =>
        kind switch
        {
            LogKind.Error or LogKind.Exception => NLogType.ERROR,
            LogKind.Assert => NLogType.ASSERT,
            LogKind.Warning => NLogType.WARN,
            _ => NLogType.VERBOSE,
        };

    private static void Tell(string method, params object?[] arguments) =>
        Host.Registered?.Call("PlatformSystem", method, arguments);
}

/// <summary>Offers a static method to the console, with fixed arguments.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class MethodEntryAttribute(string description, params object?[] args) : Attribute
{
    public string Description => description;
    public object?[] Args => args;

    /// <summary>Of the game and the framework, in the order of the classes.</summary>
    public static IReadOnlyList<(MethodEntryAttribute Entry, MethodInfo Method)> MethodEntrys { get; } =
        GetMethodEntrys();

    public override string ToString() => string.Concat(Args.Select(value => $", {value}").Prepend(Description));

    private static (MethodEntryAttribute, MethodInfo)[] GetMethodEntrys() =>
        [
            .. from type in ReflectionUtil.GetTypes(ReflectionUtil.GetAssemblies(ReflectionUtil.CommonAsmExceptions))
            from method in type.GetMethods(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
            )
            where method.IsDefined(typeof(MethodEntryAttribute), inherit: false)
            select (method.GetCustomAttribute<MethodEntryAttribute>()!, method),
        ];
}

/// <summary>What the host calls when a function is chosen in its console.</summary>
public sealed class LogFuncListener(Action? func)
{
    private readonly LogFunction _logFunction = new(func);

    public LogFunction GetLogFunction() => _logFunction;

    /// <summary>The host has a thread of its own; the function runs on the game's.</summary>
    public sealed class LogFunction(Action? func)
    {
        private readonly Action? _func = func;
        private readonly ExecutionContext? ours = ExecutionContext.Capture(); // it knows which game this is

        public void onClick() => ExecutionContext.Run(ours!, _ => ThreadHelper.QueueOnMainThread(_func), null);
    }
}
