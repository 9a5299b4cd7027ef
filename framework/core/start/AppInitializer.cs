/*
 * Brings a game up in two rounds. Initialize first runs the plain steps one after another, then
 * starts the asynchronous ones in a coroutine that asks them for Done until none is left. The
 * state moves from NotInitialized through Initalizing to Initialized, and Finish makes the last
 * move. With asynchronous steps Initialize can return before that, so callers should look at
 * Initialized. An object with both interfaces takes part in both rounds.
 */
using System.Diagnostics;

namespace Kelvo.Zanbo;

/// <summary>A step of the start-up.</summary>
public interface IAppInitializer
{
    void Initialize();
}

/// <summary>A step that goes on after its start until it is done.</summary>
public interface IAppAsyncInitializer
{
    bool Done { get; }
    void Initialize();
}

/// <summary>Runs the start-up steps, lowest order first. One that fails is logged and holds up nobody.</summary>
public static class AppInitializer
{
    // seconds
    private const float FirstWarning = 5;
    private const float LastWarning = 15;

    private static readonly PerGame<State> state = new();

    public enum State
    {
        NotInitialized = 0,
        Initalizing = 1,
        Initialized = 2,
    }

    public static State CurrentState => state.Value;
    public static bool Initialized => CurrentState == State.Initialized;

    /// <summary>Once for each game. Steps of equal order run as they are given.</summary>
    public static void Initialize(params IReadOnlyList<object> steps)
    {
        if (CurrentState != State.NotInitialized)
            return;
        // Set before the first step runs, so a step that calls Initialize again returns at once.
        state.Value = State.Initalizing;
        long start = Stopwatch.GetTimestamp();

        foreach (var step in ZanboExecutionOrderUtil.SortItemsByExecutionOrder(steps.OfType<IAppInitializer>()))
        {
            long stepStart = Stopwatch.GetTimestamp();
            ULog.Info("项目初始化Initializer:", step.GetType().Name);
            if (Safely.Do(step.Initialize))
                ULog.Info("项目初始化Initializer:", step.GetType().Name, "，消耗：", Since(stepStart));
        }
        ULog.Info("项目初始化Initialzing总花费：", Since(start));

        var asyncSteps = ZanboExecutionOrderUtil.SortItemsByExecutionOrder(steps.OfType<IAppAsyncInitializer>());
        if (asyncSteps.Count > 0)
            EasyCoroutine.Ins.StartCoroutine(StartAsyncInitializing(asyncSteps));
        else
            Finish();
    }

    private static Routine StartAsyncInitializing(List<IAppAsyncInitializer> runningAsyncInitializers)
    {
        long start = Stopwatch.GetTimestamp();
        float startTime = Time.Real,
            warningTime = FirstWarning;
        // Starts the steps in their order and drops those whose start fails, so nobody waits for
        // them.
        runningAsyncInitializers.RemoveAll(step => !Safely.Do(step.Initialize));
        // The body runs at least once: if no start succeeded, there is still one empty pass and
        // one yield before Finish.
        do
        {
            bool isLate = Time.Real - startTime > warningTime;
            // Runs backwards, so that removing an item shifts only those already looked at.
            for (int i = runningAsyncInitializers.Count - 1; i >= 0; i--)
            {
                var step = runningAsyncInitializers[i];
                // Stays true if Done throws, so a step that can't answer is removed like a
                // finished one.
                bool done = true;
                if (Safely.Do(() => done = step.Done) && !done)
                {
                    // The time in the message stops at 15, however long the wait.
                    if (isLate)
                        WarnAyncTime(step.GetType().FullName!, (int)Math.Min(warningTime, LastWarning));
                    continue;
                }
                runningAsyncInitializers.RemoveAt(i);
                ULog.Info("项目初始化AysncInit：", step.GetType().Name, "花费：", Since(start));
            }
            // Warnings fall due after 5, 10 and 15 seconds and then at 16, 17 and so on.
            if (isLate)
                warningTime += warningTime < LastWarning ? 5 : 1;
            yield return null;
        } while (runningAsyncInitializers.Count > 0);
        ULog.Info("项目初始化Async Initialzing总花费：", Since(start));
        Finish();
    }

    private static void Finish()
    {
        state.Value = State.Initialized;
        ULog.Info("━━━━━━━━━━━━━━━项目初始化完毕━━━━━━━━━━━━━━━");
    }

    private static void WarnAyncTime(string name, int time) =>
        ULog.Error("AppAysncIntializer:", name, "took over ", time, "and didn't finished yet!");

    private static string Since(long start) => $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds}ms";
}
