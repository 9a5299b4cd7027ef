using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>`IsVirtual`: on a clock of its own, frames as fast as they can be computed, and no sound device.</summary>
public sealed record GameOptions
{
    public bool IsVirtual { get; init; }
    public int Seed { get; init; } = Environment.TickCount;
    public string Folder { get; init; } = ""; // the player's own files; empty: kept in memory
    public string Packaged { get; init; } = ""; // what came with the game; empty: `resources/`
    public bool IsForDevelopers { get; init; }
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>(); // language, region, channel ...
}

/// <summary>
/// One running game. Static members speak to the game that runs on this thread, so several can run side by side.
/// </summary>
public sealed partial class Game : IDisposable
{
    private static readonly AsyncLocal<Game?> current = new();
    private static int slots;
    private const int PageSize = 128;

    private readonly Queue<Action> later = [];
    private readonly List<Running> routines = [];
    private readonly List<Component> newcomers = [];
    private readonly HookList updates = new(),
        afterUpdates = new(),
        fixedSteps = new(),
        acts = new();
    private readonly List<(Living Thing, double At)> leaving = [];
    private readonly Stack<List<Component>> spares = [];
    private readonly object?[]?[] values = new object?[128][]; // in pages: no value moves while another thread, which builds a scene, needs more room
    private int births;
    private Complaint complaint;
    private int thread;

    public Game(GameOptions? options = null)
    {
        Options = options ?? new();
        (Scenes, Mixer) = (new(this), new(Time));
        Enter();
        Scenes.Start();
    }

    public GameOptions Options { get; }
    public GameTime Time { get; } = new();
    public List<LogEntry> Exceptions { get; } = []; // whoever tests the game looks here
    internal TweenList Tweens { get; } = new();
    internal SceneStage Scenes { get; }
    internal Sight Sight { get; } = new();

    public static Game Current =>
        current.Value
        ?? throw new InvalidOperationException(
            "No game runs on this thread: start one, or start the thread from a game."
        );

    internal static Game? Running => current.Value;
    internal bool IsOnItsThread => thread == Environment.CurrentManagedThreadId;

    /// <summary>From any thread: runs at the beginning of the next frame.</summary>
    public static void Later(Action action) => Current.Queue(action);

    /// <summary>For a moment in which nothing is seen: what was let go of leaves the memory now, or a frame of play would wait for it.</summary>
    public static void Tidy()
    {
        if (Current.Sight.HasView)
            SoundDevice.PlayThrough(static () =>
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true)
            );
    }

    /// <summary>While somebody plays: what was let go of leaves the memory soon, and no frame waits for it.</summary>
    public static void TidyAside()
    {
        if (Current.Sight.HasView)
            Task.Run(async () =>
            {
                const int Moment = 1000; // milliseconds
                await Task.Delay(Moment); // until it is really gone
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
                await Task.Delay(Moment); // until the card has let go of its part
                Painter.GiveMemoryBack();
            });
    }

    /// <summary>Before each frame, so that one test may step two games in turn.</summary>
    public void Enter()
    {
        if (current.Value != this)
            current.Value = this;
        thread = Environment.CurrentManagedThreadId;
    }

    /// <summary>One frame in its fixed order. `draw` follows the game and changes nothing in it.</summary>
    public void Frame(float seconds, Action? draw = null)
    {
        Enter();
        Time.Advance(seconds);

        RunLater();
        BeginWithNewcomers();
        while (Time.Due >= GameTime.FixedStep - 1e-6f)
        {
            Time.Due -= GameTime.FixedStep;
            fixedSteps.Run(static one => one.RunFixedStep());
            using (Effort.Of("bodies", ""))
                Try(static game => game.StepBodies());
            StepRoutines(Wait.FixedStep);
        }
        using (Effort.Of("touch", ""))
            Try(static game => game.ReadInput());

        BeginWithNewcomers();
        updates.Run(static one => one.RunUpdate());
        StepRoutines(null);
        using (Effort.Of("tweens", ""))
            Tweens.Step(Time);
        acts.Run(static one => one.RunAct());
        TellMoments();
        FlyOn();
        afterUpdates.Run(static one => one.RunAfterUpdate());
        StepRoutines(Wait.EndOfFrame);
        DestroyLeaving();
        Try(static game => game.EndFrame());

        BeginWithNewcomers();
        Try(static game => game.Sight.Look());
        if (draw != null)
            using (Effort.Of("drawing", ""))
                Show(draw);
        Scenes.Step();
    }

    public void Dispose()
    {
        Enter();
        Quit();
        Scenes.End();
        Bodies.End();
        for (int i = 0; i < routines.Count; i++)
            routines[i].Stop(); // a clean-up may start others
        EndFrame();
        current.Value = null;
    }

    // ---- what the parts of the engine join in; each stands with its part

    partial void StepBodies();

    partial void ReadInput();

    partial void TellMoments();

    partial void FlyOn();

    partial void EndFrame();

    partial void Quit();

    // ---- inside

    internal static int NewSlot() => Interlocked.Increment(ref slots) - 1;

    internal ref object? Slot(int slot)
    {
        ref var page = ref values[slot / PageSize];
        if (page == null)
            Interlocked.CompareExchange(ref page, new object?[PageSize], null);
        return ref page[slot % PageSize];
    }

    internal int NextBirth() => births++;

    internal void Welcome(Component component) => newcomers.Add(component);

    internal void Queue(Action action)
    {
        lock (later)
            later.Enqueue(action);
    }

    internal void Start(Running routine)
    {
        routines.Add(routine);
        routine.Move(this);
    }

    internal void Remove(Living thing, float after)
    {
        if (after <= 0)
            thing.IsLeaving = true;
        leaving.Add((thing, Time.ScaledSeconds + after - 1e-6));
    }

    internal List<Component> Borrow() => spares.TryPop(out var list) ? list : [];

    internal void Return(List<Component> list)
    {
        list.Clear();
        spares.Push(list);
    }

    /// <summary>Hooks and calls of the game are caught one by one; whatever else goes wrong costs a step, never the game.</summary>
    private void Try(Action<Game> step)
    {
        try
        {
            step(this);
        }
        catch (Exception error)
        {
            complaint.Write(error);
        }
    }

    private void RunLater()
    {
        int count;
        lock (later)
            count = later.Count;
        for (; count > 0; count--)
        {
            Action action;
            lock (later)
                action = later.Dequeue();
            Safely.Call(action);
        }
    }

    /// <summary>
    /// FirstFrame of whatever is new. Who is off again by now comes back when switched on. Who leaves soon waits for its end:
    /// it begins after all if it is taken off what goes.
    /// </summary>
    private void BeginWithNewcomers()
    {
        if (newcomers.Count == 0)
            return;
        int kept = 0;
        for (int i = 0; i < newcomers.Count; i++)
        {
            var one = newcomers[i];
            if (one.HasStarted || !one.IsActive)
                continue;
            if (one.IsLeaving || one.Object.LeavesSoon)
            {
                newcomers[kept++] = one;
                continue;
            }
            using (Effort.Of("first frame", one))
                one.Start();
            if (one.IsDestroyed)
                continue;
            if (one.Traits.Update)
                updates.Add(one);
            if (one.Traits.FixedStep)
                fixedSteps.Add(one);
            if (one.Traits.AfterUpdate)
                afterUpdates.Add(one);
            if (one.Traits.Act)
                acts.Add(one);
        }
        newcomers.RemoveRange(kept, newcomers.Count - kept);
    }

    private void StepRoutines(Wait? moment)
    {
        int count = routines.Count; // what starts here has run up to its first wait already
        for (int i = 0; i < count; i++)
            routines[i].Step(this, moment);
        if (moment != null)
            return;
        int kept = 0;
        for (int i = 0; i < routines.Count; i++)
            if (!routines[i].HasEnded)
                routines[kept++] = routines[i];
        routines.RemoveRange(kept, routines.Count - kept);
    }

    private void DestroyLeaving()
    {
        if (leaving.Count == 0)
            return;
        int kept = 0,
            count = leaving.Count; // what goes may ask for more to go: that comes at the end of the next frame
        for (int i = 0; i < count; i++)
        {
            var (thing, at) = leaving[i];
            if (thing.IsDestroyed)
                continue;
            if (at > Time.ScaledSeconds)
                leaving[kept++] = leaving[i];
            else if (thing is SceneObject whole)
                whole.DestroyNow();
            else
                ((Component)thing).DestroyNow();
        }
        leaving.RemoveRange(kept, count - kept);
    }

    /// <summary>Components with the same hook: lower orders first, then older ones.</summary>
    private sealed class HookList
    {
        private readonly List<Component> all = [],
            added = [];
        private bool isRunning;

        public int Count => all.Count;

        public void Add(Component component)
        {
            if (isRunning)
                added.Add(component);
            else
                Insert(component);
        }

        public void Run(Action<Component> hook)
        {
            isRunning = true;
            int kept = 0;
            for (int i = 0; i < all.Count; i++)
            {
                var one = all[i];
                if (one.IsDestroyed)
                    continue;
                all[kept++] = one;
                if (!one.IsActive)
                    continue;
                try
                {
                    using var _ = Effort.Of("hook", one);
                    hook(one);
                }
                catch (Exception error)
                {
                    one.Report(error);
                }
            }
            all.RemoveRange(kept, all.Count - kept);
            isRunning = false;
            foreach (var component in added)
                Insert(component);
            added.Clear();
        }

        private void Insert(Component component)
        {
            int at = all.Count;
            while (at > 0 && Compare(all[at - 1], component) > 0)
                at--;
            all.Insert(at, component);
        }

        private static int Compare(Component a, Component b) =>
            a.Traits.Order != b.Traits.Order ? a.Traits.Order.CompareTo(b.Traits.Order) : a.Born.CompareTo(b.Born);
    }
}

/// <summary>
/// `await Game.Main` goes on in the game's next frame, `await Game.Worker` on another thread. With a clock of its own a game
/// can't tell how long such work took: there both go on at once.
/// </summary>
public sealed partial class Game
{
    public static Hop Main => new(Current, toWorker: false);
    public static Hop Worker => new(Current, toWorker: true);

    public readonly struct Hop(Game game, bool toWorker) : INotifyCompletion
    {
        public Hop GetAwaiter() => this;

        public bool IsCompleted => toWorker ? game.Options.IsVirtual : game.IsOnItsThread;

        public void GetResult() { }

        public void OnCompleted(Action continuation)
        {
            if (toWorker)
                Task.Run(continuation);
            else
                game.Queue(continuation);
        }
    }
}
