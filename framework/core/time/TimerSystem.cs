/*
 * Creates timers for callers, keeps them in one list and moves them on in two passes, one for each
 * frame and one for each fixed step. Every timer meets both passes, but its mode lets only one of
 * them trigger it. Removing a timer just marks its entry; the next pass drops it. A callback that
 * throws is logged by the timer, so the pass goes on.
 */
namespace Kelvo.Zanbo;

/// <summary>Moves timers on until they have run out, are removed or lose their owner. Without an owner they outlive scenes.</summary>
public sealed class TimerSystem : LazyMonoSingleton<TimerSystem>
{
    private const string Leak = "因为refObj无法被内存回收，会引起内存泄漏，请在合适的地方主动RemoveTimer";

    private readonly List<Item> items = [];

    private sealed class Item(SimpleTimer timer, object? refObject)
    {
        public readonly SimpleTimer timer = timer;
        /// <summary>
        /// A strong reference: an owner that is no Living stays in memory until its timers run out
        /// or RemoveTimer is called and a pass has dropped them.
        /// </summary>
        public readonly object? refObject = refObject;
        public bool isRemoved;

        /// <summary>
        /// Completed is false for a Time of 0, so the last case catches a timeout of 0 seconds that
        /// has fired. A timer that was stopped early matches none of these and stays listed, ready
        /// for another Start.
        /// </summary>
        public bool IsOver =>
            isRemoved
            || refObject is Living { IsDestroyed: true }
            || timer.Completed
            || timer is { Mode: SimpleTimerMode.Timeout, Time: 0, IsRunning: false, TriggerTimes: > 0 };
    }

    public static SimpleTimer Timeout(float seconds, Action callback, object? owner = null) =>
        Start(SimpleTimerMode.Timeout, seconds, _ => callback(), owner);

    /// <summary>
    /// With a period of 0.5 a frame of 1.2 seconds calls back twice, with the counts 1 and 2 if it
    /// is the first, and carries 0.2 over. A period of 0 fires once a frame.
    /// </summary>
    public static SimpleTimer Interval(float seconds, Action<int> callback, object? owner = null) =>
        Start(SimpleTimerMode.Interval, seconds, callback, owner);

    public static SimpleTimer FrameLoop(Action callback, object? owner = null) =>
        Start(SimpleTimerMode.FrameLoop, 0, _ => callback(), owner);

    public static SimpleTimer FixedFrameLoop(Action callback, object? owner = null) =>
        Start(SimpleTimerMode.FixedFrameLoop, 0, _ => callback(), owner);

    [Obsolete(Leak)]
    public static SimpleTimer Timeout(object owner, float seconds, Action callback) =>
        Timeout(seconds, callback, owner);

    [Obsolete(Leak)]
    public static SimpleTimer Interval(object owner, float seconds, Action<int> callback) =>
        Interval(seconds, callback, owner);

    [Obsolete(Leak)]
    public static SimpleTimer FrameLoop(object owner, Action callback) => FrameLoop(callback, owner);

    [Obsolete(Leak)]
    public static SimpleTimer FixedFrameLoop(object owner, Action callback) => FixedFrameLoop(callback, owner);

    /// <summary>Nobody's timers stay.</summary>
    public static void RemoveTimer(object? owner)
    {
        if (owner is null)
            return;
        // Marks without removing, so it may be called from a callback while Pass walks the list.
        foreach (var item in Ins.items)
            if (ReferenceEquals(item.refObject, owner))
                item.isRemoved = true;
    }

    public static void RemoveTimer(SimpleTimer timer)
    {
        if (Ins.items.FindLast(item => item.timer == timer && !item.isRemoved) is { } found)
            found.isRemoved = true;
    }

    protected override void OnAwake()
    {
        Object.Name = "[TimerSystem]";
        Object.KeepAcrossScenes();
    }

    protected override void Update() => Pass(static timer => timer.Update());

    protected override void FixedStep() => Pass(static timer => timer.FixedUpdate());

    private static SimpleTimer Start(SimpleTimerMode mode, float seconds, Action<int> callback, object? owner)
    {
        var timer = new SimpleTimer(mode);
        timer.OnTrigger += callback;
        timer.Start(seconds);
        Ins.items.Add(new(timer, owner));
        return timer;
    }

    /// <summary>Newest first. Nothing leaves the list but here, so callbacks may remove and add what they like.</summary>
    private void Pass(Action<SimpleTimer> advance)
    {
        // Going backwards, a removal shifts only entries already visited, and a timer added by a
        // callback lands behind the index and waits for the next pass.
        for (int i = items.Count - 1; i >= 0; i--)
            if (items[i].IsOver)
                items.RemoveAt(i);
            else
                advance(items[i].timer);
    }
}
