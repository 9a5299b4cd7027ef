using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Zanbo;

public interface IULog
{
    void Info(params object?[] objs);
    void Debug(params object?[] objs);
    void Warning(params object?[] objs);
    void Error(params object?[] objs);
    void Exception(params object?[] objs);
}

/// <summary>The log of the framework and the game, for any thread.</summary>
public static class ULog
{
    private static readonly PerGame<IULog?> _logger = new();

    [AllowNull]
    public static IULog Logger
    {
        get => _logger.Value ??= new MotraULogger();
        set => _logger.Value = value;
    }

    public static void Info(params object?[] objs) => Logger.Info(objs);

    public static void Debug(params object?[] objs) => Logger.Debug(objs);

    public static void Warning(params object?[] objs) => Logger.Warning(objs);

    public static void Error(params object?[] objs) => Logger.Error(objs);

    public static void Exception(params object?[] objs) => Logger.Exception(objs);
}

/// <summary>Writes to the engine's log, always on the game's own thread and in the order of the calls.</summary>
public sealed class MotraULogger : IULog
{
    public void Info(params object?[] objs) => Debug(objs);

    public void Debug(params object?[] objs) => ThreadHelper.QueueOnMainThread(() => Log.Info(CombineObjs(objs)));

    public void Warning(params object?[] objs) => ThreadHelper.QueueOnMainThread(() => Log.Warning(CombineObjs(objs)));

    public void Error(params object?[] objs) => ThreadHelper.QueueOnMainThread(() => Log.Error(CombineObjs(objs)));

    /// <summary>Only errors among the values count.</summary>
    public void Exception(params object?[] objs) =>
        ThreadHelper.QueueOnMainThread(() =>
        {
            foreach (var error in objs.OfType<Exception>())
                Log.Exception(error);
        });

    public static string CombineObjs(object?[] objs) =>
        string.Join(' ', objs.Select(value => value == null ? "null" : value.ToString()));
}
