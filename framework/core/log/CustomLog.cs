namespace Kelvo.Zanbo;

/// <summary>Plain texts for the engine's log, also with the place that they speak of.</summary>
public static class CustomLog
{
    public static void Log(string text) => Engine.Log.Info(text);

    public static void LogWarning(string text) => Engine.Log.Warning(text);

    public static void LogError(string text) => Engine.Log.Error(text);

    public static void LogErrorType(string info, Type? type, int line) =>
        Engine.Log.Error(type == null ? info : CustomLogCommon.FormatContent(info, type.Name, line));
}

/// <summary>Marks a log of one's own, and where it ends up.</summary>
public interface ICustomLog;

public interface ICustomLogEndPoint;

public static class CustomLogCommon
{
    public const string LogMark = "ZANBOMARKPATH..";

    public static string FormatContent(string content, string classFileNameOrFilePath, int line) =>
        $"{content}\n{LogMark}(at {classFileNameOrFilePath}:{line})";
}
