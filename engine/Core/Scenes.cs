using System.Collections.Concurrent;

namespace Engine;

/// <summary>The places of the game, each built by a C# function.</summary>
public static class Scenes
{
    private static readonly ConcurrentDictionary<string, (int Number, Action<Scene> Build)> known = new();

    /// <summary>A place that every game can go to. `build` runs while the scene sleeps, perhaps on another thread: it may read files and art.</summary>
    public static void Add(string name, int number, Action<Scene> build) => known[name] = (number, build);

    public static Scene Active => Game.Current.Scenes.Active;

    /// <summary>Holds what outlives the others.</summary>
    public static Scene Kept => Game.Current.Scenes.Keeper;
    public static IEnumerable<string> Names => known.Keys;

    public static bool Exists(string name) => known.ContainsKey(name);

    /// <summary>After the change: the old scene, the new one.</summary>
    public static event Action<Scene, Scene> Changed
    {
        add => Game.Current.Scenes.Changed += value;
        remove => Game.Current.Scenes.Changed -= value;
    }

    /// <summary>The least time in seconds that passes between <see cref="LoadLater(string)"/> and the new scene.</summary>
    public static float LoadingTime
    {
        get => Game.Current.Scenes.LoadingTime;
        set => Game.Current.Scenes.LoadingTime = value;
    }

    /// <summary>At the end of this frame; of two the later wins.</summary>
    public static void Load(string name)
    {
        if (Find(name) is { } scene)
            Game.Current.Scenes.Next = scene;
    }

    /// <summary>In addition to what is there.</summary>
    public static void LoadOnTop(string name)
    {
        if (Find(name) is { } scene)
            Game.Current.Scenes.OnTop.Add(scene);
    }

    /// <summary>Builds the scene on another thread. Null, and an entry in the log, if nobody knows it.</summary>
    public static SceneLoad? LoadLater(string name) =>
        Find(name) is { } scene ? Game.Current.Scenes.Begin(scene) : null;

    public static SceneLoad? LoadLater(int number)
    {
        foreach (var (name, scene) in known)
            if (scene.Number == number)
                return LoadLater(name);
        Log.Error($"There is no scene number {number}.");
        return null;
    }

    internal static Scene Build(string name)
    {
        var (number, build) = known[name];
        var scene = new Scene(name, number);
        build(scene);
        return scene;
    }

    private static string? Find(string name)
    {
        if (known.ContainsKey(name))
            return name;
        Log.Error($"There is no scene \"{name}\".");
        return null;
    }
}

/// <summary>A scene on its way. A routine may wait for it; it ends when the scene has replaced the old one, or was given up.</summary>
public sealed class SceneLoad : Wait
{
    internal const float Ready = 0.9f;

    private readonly Task<Scene> task;
    private readonly float from;

    internal SceneLoad(string name, bool isAlone)
    {
        Name = name;
        from = Game.Current.Time.Real;
        task = Task.Run(() => Scenes.Build(name));
        if (isAlone)
            ((IAsyncResult)task).AsyncWaitHandle.WaitOne(); // with a clock of its own a game can't tell how long it took
    }

    public string Name { get; }
    public bool IsHeldBack { get; set; }
    public bool HasEnded { get; internal set; }
    public bool HasFailed => task.IsFaulted; // there is no such place now: the old one goes on
    public float Progress =>
        HasEnded ? 1
        : task.IsCompleted ? Ready
        : Math.Min(0.1f + (Game.Current.Time.Real - from) * 0.5f, 0.8f);
    protected internal override bool IsOver => HasEnded;

    internal bool CanEnter(float leastTime) =>
        task.IsCompleted && !IsHeldBack && Game.Current.Time.Real - from >= leastTime;

    internal Scene Result => task.GetAwaiter().GetResult();
}

/// <summary>What runs now and what comes next.</summary>
internal sealed class SceneStage(Game game)
{
    public readonly Scene Keeper = new("kept", -1) { IsKeeper = true };
    public readonly List<string> OnTop = [];
    private readonly List<Scene> others = [],
        running = []; // others: loaded on top
    private SceneLoad? load;
    private bool hasBegun;

    public Scene Active { get; private set; } = new("", -1);
    public string? Next { get; set; }
    public float LoadingTime { get; set; }
    public Action<Scene, Scene>? Changed { get; set; }

    /// <summary>All that run now, in a list that the next call fills anew.</summary>
    public List<Scene> Running
    {
        get
        {
            running.Clear();
            running.Add(Active);
            running.AddRange(others);
            running.Add(Keeper);
            return running;
        }
    }

    public void Start()
    {
        Keeper.Wake();
        Active.Wake();
    }

    public SceneLoad Begin(string name)
    {
        Drop();
        return load = new(name, game.Options.IsVirtual);
    }

    /// <summary>Step 12 of the frame.</summary>
    public void Step()
    {
        if (Next != null || load != null || OnTop.Count > 0)
            Change(); // apart, or each frame would make room for its lambdas
    }

    private void Change()
    {
        if (Next is { } name)
        {
            Next = null;
            Drop();
            Try(name, () => Enter(Scenes.Build(name)));
        }
        else if (load != null && load.CanEnter(LoadingTime))
        {
            var ready = load;
            load = null;
            Try(ready.Name, () => Enter(ready.Result));
            ready.HasEnded = true;
        }
        for (int i = 0; i < OnTop.Count; i++) // also what a Created asks for
        {
            string top = OnTop[i];
            Try(
                top,
                () =>
                {
                    var scene = Scenes.Build(top);
                    others.Add(scene);
                    scene.Wake();
                }
            );
        }
        OnTop.Clear();
    }

    public void End()
    {
        Drop();
        foreach (var scene in others)
            scene.End();
        Active.End();
        Keeper.End();
    }

    private void Enter(Scene scene)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Game.TellBeforeFirstScene();
        }
        var old = Active;
        foreach (var other in others)
            other.End();
        others.Clear();
        old.End();
        Active = scene;
        scene.Wake();
        foreach (var listener in Delegate.EnumerateInvocationList(Changed))
            try
            {
                listener(old, scene);
            }
            catch (Exception error)
            {
                Log.Escaped(error);
            }
    }

    private void Drop()
    {
        if (load != null)
            load.HasEnded = true;
        load = null;
    }

    private static void Try(string name, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error($"The scene \"{name}\" can't be shown.");
            Log.Escaped(error);
        }
    }
}
