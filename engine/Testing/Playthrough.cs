namespace Engine;

/// <summary>
/// Plays a template or a scene without a window or sound device, as fast as frames can be computed. Each has a game of its
/// own. Its end fails on exception entries.
/// </summary>
public sealed class Playthrough : IDisposable
{
    private const float Frame = 1 / 60f;
    private const int Most = 250_000; // frames: who waits in vain ends some day

    private readonly List<ScriptedFinger> fingers = [];

    public Playthrough(SceneObject template, GameOptions? options = null)
        : this(options)
    {
        Viewpoint.Ensure(template);
        Scenes.Active.Add(template);
    }

    public Playthrough(string scene, GameOptions? options = null)
        : this(options)
    {
        Scenes.Load(scene);
        Step();
    }

    public Playthrough(GameOptions? options = null) =>
        Game = new((options ?? new() { Seed = 1 }) with { IsVirtual = true });

    public Game Game { get; }
    public float FrameTime { get; set; } = Frame;

    public void Step(int frames = 1)
    {
        if (Game.Time.Frame > Most)
            throw new TimeoutException($"The test still waits, after {Most} frames.");
        for (int i = 0; i < frames; i++)
            Game.Frame(FrameTime);
    }

    public void Wait(float seconds)
    {
        Game.Enter();
        double end = Game.Time.RealSeconds + seconds - 1e-4;
        while (Game.Time.RealSeconds < end)
            Step();
    }

    /// <summary>Fails when it takes longer than `atMost` seconds of game time.</summary>
    public void Until(Func<bool> condition, float atMost = 60)
    {
        Game.Enter();
        for (double end = Game.Time.RealSeconds + atMost; !condition(); Step())
            if (Game.Time.RealSeconds > end)
                throw new TimeoutException($"It didn't come within {atMost} s.");
    }

    /// <summary>A touch at the thing's middle on the screen. Fails if something else would take it.</summary>
    public void Tap(Spot spot) => Press(spot).Release();

    /// <summary>The finger stays down until its `Release`. Meanwhile another one may press.</summary>
    public ScriptedFinger Press(Spot spot) => FreeFinger().Press(spot, aims: true);

    public void Drag(Spot thing, Spot to, float seconds = 0.3f) => Press(thing).MoveTo(to, seconds).Release();

    /// <summary>As a drag, but from wherever the finger meets the screen.</summary>
    public void Swipe(Spot from, Spot to, float seconds = 0.3f) =>
        FreeFinger().Press(from, aims: false).MoveTo(to, seconds).Release();

    public void Press(Key key) => Follow(Gestures.Type(key));

    /// <summary>"tap egg; wait 1; drag spoon bowl 0.5", see <see cref="Script.Usage"/>.</summary>
    public void Do(string script)
    {
        Game.Enter();
        for (var steps = new Script(script); steps.Step(); )
            Step();
    }

    public Running Run(Routine routine)
    {
        Game.Enter();
        return SceneObject.Create("test").Add(new Runner()).Run(routine);
    }

    public T Find<T>()
        where T : class
    {
        Game.Enter();
        return Scenes.Active.First<T>(withInactive: true)
            ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");
    }

    public SceneObject Named(string name)
    {
        Game.Enter();
        return Scenes.Active.Named(name, withInactive: true)
            ?? throw new InvalidOperationException($"There is no \"{name}\".");
    }

    public void Dispose()
    {
        Game.Dispose();
        if (Game.Exceptions.Count > 0)
            throw new InvalidOperationException(
                $"The game had {Game.Exceptions.Count} errors, first: {Game.Exceptions[0].Trace}"
            );
    }

    internal void Follow(Routine steps)
    {
        for (Game.Enter(); steps.MoveNext(); )
            Step();
    }

    private ScriptedFinger FreeFinger()
    {
        if (fingers.Find(one => !one.IsDown) is { } free)
            return free;
        fingers.Add(new(this, fingers.Count));
        return fingers[^1];
    }

    private sealed class Runner : Component;
}
