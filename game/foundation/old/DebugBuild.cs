namespace Kitchen.Foundation;

/// <summary>A log for developers' builds only. The game writes to `Log`, which is there for everybody.</summary>
public static class DebugBuild
{
    public static bool isDebugBuild => Game.IsForDevelopers;

    public static void Log(string message)
    {
        if (isDebugBuild)
            Engine.Log.Info(message);
    }

    public static void LogWarning(string message)
    {
        if (isDebugBuild)
            Engine.Log.Warning(message);
    }

    public static void LogError(string message)
    {
        if (isDebugBuild)
            Engine.Log.Error(message);
    }

    public static void LogException(Exception error)
    {
        if (isDebugBuild)
            Engine.Log.Exception(error);
    }
}
