namespace Kelvo.Zanbo;

/// <summary>Knows the game's own thread and brings work back to it.</summary>
public sealed class ThreadHelper : Component
{
    private static readonly PerGame<int?> mainThread = new();

    /// <summary>Until the start-up step has run, every thread counts as the game's own.</summary>
    public static bool IsMainThread() =>
        mainThread.Value is not { } thread || thread == Environment.CurrentManagedThreadId;

    /// <summary>At once on the game's own thread, from any other one in the next frame.</summary>
    public static void QueueOnMainThread(Action? action)
    {
        if (action == null)
            return;
        if (IsMainThread())
            action();
        else
            Game.Later(action);
    }

    public static void QueueOnThreadPool(Action<object?>? callback, object? state)
    {
        if (callback != null)
            ThreadPool.QueueUserWorkItem(callback, state, preferLocal: false);
    }

    protected override void Created()
    {
        if (mainThread.Value != null)
        {
            Destroy();
            return;
        }
        mainThread.Value = Environment.CurrentManagedThreadId;
        Object.KeepAcrossScenes();
    }
}

[ZanboExecutionOrder(-990)]
public sealed class ThreadHelperInitializer : IAppInitializer
{
    public void Initialize() => SceneObject.Create("{ThreadHelper}").Add<ThreadHelper>();
}
