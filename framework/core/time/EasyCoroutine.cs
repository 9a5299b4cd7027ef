/*
 * Runs each routine in a pooled runner and keeps the lent runners in a list. A runner steps its
 * routine only while the owner, which it holds weakly, is alive. Update looks through the list and
 * takes back runners that are done or have lost their owner; StopCoroutine takes them back early.
 * Both go through Recycle, and the pool then disables the runner for its next use.
 */
namespace Kelvo.Zanbo;

/// <summary>
/// Runs routines for code that is no component. A routine ends with its owner; without one it outlives scenes. The number
/// that a start answers belongs to the runner, so a later routine may get it again.
/// </summary>
public sealed class EasyCoroutine : LazyMonoSingleton<EasyCoroutine>
{
    private readonly List<EasyCoroutineScript> _items = [];
    private MonoBehaviourPool<EasyCoroutineScript> _pool = null!;

    /// <summary>
    /// A null routine still gets a runner and a number, and the next Update takes that runner back.
    /// Without an owner the manager itself is the owner, so passing it to StopCoroutine ends such
    /// routines together.
    /// </summary>
    public uint StartCoroutine(Routine? routine, object? owner = null)
    {
        var runner = _pool.Get()!;
        runner.Run(routine, owner ?? this);
        _items.Add(runner);
        return runner.ID;
    }

    [Obsolete("因为refObj无法被内存回收，会引起内存泄漏，请勿使用此方法")]
    public uint StartCoroutine(object owner, Routine? routine) => StartCoroutine(routine, owner);

    public void StopCoroutine(object owner) => Recycle(runner => runner.Owner == owner);

    public void StopCoroutine(uint id) => Recycle(runner => runner.ID == id);

    protected override void OnAwake()
    {
        _pool = new(
            Object,
            inPoolFn: runner => runner.Disable(),
            outPoolFn: runner => runner.Enable(),
            capacity: 10,
            maxCapacity: 20
        );
        Object.Name = "[EasyCoroutine]";
        Object.KeepAcrossScenes();
    }

    protected override void Update() => Recycle(static runner => !runner.IsAlive || !runner.IsRunning);

    private void Recycle(Predicate<EasyCoroutineScript> choice)
    {
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            if (i >= _items.Count || !choice(_items[i]))
                continue; // a routine's clean-up may stop others
            var runner = _items[i];
            // It leaves the list before the pool stops it, so a clean-up that calls StopCoroutine
            // for the same owner cannot hand it back twice.
            _items.RemoveAt(i);
            _pool.Set(runner);
        }
    }
}

/// <summary>Runs one routine after the other.</summary>
public sealed class EasyCoroutineScript : Component
{
    private static readonly PerGame<uint> __ID__ = new();

    private WeakReference? refObject;
    private Running? targetCoroutine;

    public uint ID { get; } = ++__ID__.Value;
    public object? Owner => refObject?.Target;
    public bool IsAlive => Owner is not (null or Living { IsDestroyed: true });
    public bool IsRunning => targetCoroutine is { HasEnded: false };

    public void Run(Routine? routine, object owner)
    {
        // Set before the routine starts: Steps asks IsAlive ahead of the first step and would end
        // at once without an owner.
        refObject = new(owner);
        targetCoroutine = routine == null ? null : Run(Steps(routine));
    }

    public void Enable() => IsOn = true;

    public void Disable()
    {
        targetCoroutine?.Stop();
        IsOn = false;
        refObject = null;
        targetCoroutine = null;
    }

    private Routine Steps(Routine routine)
    {
        // Disposes the routine when the loop ends, also when the owner has gone, so that its
        // finally blocks run.
        using (routine)
            while (IsAlive && routine.MoveNext())
                yield return routine.Current;
    }
}
