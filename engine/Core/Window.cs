namespace Engine;

/// <summary>What the game sees of its window. Without one it has 1280 x 720 pixels.</summary>
public static class Window
{
    private static readonly PerGame<Vector2> size = new(() => new(1280, 720));
    private static readonly PerGame<float> density = new(() => 1);
    private static readonly PerGame<Action?> resized = new();
    private static readonly PerGame<bool> keepsSwipes = new();

    /// <summary>In real pixels.</summary>
    public static Vector2 Size
    {
        get => size.Value;
        set
        {
            if (size.Value == value)
                return;
            size.Value = value;
            resized.Value.Tell();
        }
    }

    public static event Action Resized
    {
        add => resized.Value += value;
        remove => resized.Value -= value;
    }

    /// <summary>Pixels for one unit of a normal screen.</summary>
    public static float Density
    {
        get => density.Value;
        set => density.Value = value;
    }

    /// <summary>Swipes from the screen's edge are the game's, not the system's. A grown-up without a keyboard needs the system's somewhere.</summary>
    public static bool KeepsSwipes
    {
        get => keepsSwipes.Value;
        set => keepsSwipes.Value = value;
    }
    public static Area Safe => new(Vector2.Zero, Size);
}

/// <summary>The world around the game: settings, pauses, the end.</summary>
public sealed partial class Game
{
    private static readonly PerGame<Action?> paused = new(),
        resumed = new(),
        quitting = new(),
        lowMemory = new(),
        beforeFirstScene = new();
    private static readonly PerGame<Action<bool>?> focus = new();
    private static readonly PerGame<bool> wantsToQuit = new();
    private static readonly PerGame<(string Language, string Region)> home = new(() =>
        Current.Options.IsVirtual ? ("en", "US") : Desktop.Home()
    );

    /// <summary>Nobody sees the window: minimised, hidden or covered.</summary>
    public static event Action Paused
    {
        add => paused.Value += value;
        remove => paused.Value -= value;
    }

    /// <summary>Seen again.</summary>
    public static event Action Resumed
    {
        add => resumed.Value += value;
        remove => resumed.Value -= value;
    }

    /// <summary>After a last <see cref="Paused"/>.</summary>
    public static event Action Quitting
    {
        add => quitting.Value += value;
        remove => quitting.Value -= value;
    }

    /// <summary>Once.</summary>
    public static event Action BeforeFirstScene
    {
        add => beforeFirstScene.Value += value;
        remove => beforeFirstScene.Value -= value;
    }

    public static event Action LowMemory
    {
        add => lowMemory.Value += value;
        remove => lowMemory.Value -= value;
    }

    /// <summary>Pauses nothing.</summary>
    public static event Action<bool> FocusChanged
    {
        add => focus.Value += value;
        remove => focus.Value -= value;
    }

    public static bool IsForDevelopers => Current.Options.IsForDevelopers;
    public static string Language => Setting("language") ?? home.Value.Language;
    public static string Region => Setting("region") ?? home.Value.Region;

    /// <summary>From the command line, the player's settings file or a test; null where nobody has set it.</summary>
    public static string? Setting(string name) => Current.Options.Settings.GetValueOrDefault(name);

    /// <summary>Closes the game after this frame.</summary>
    public static void Leave() => wantsToQuit.Value = true;

    public static bool IsLeaving => wantsToQuit.Value;

    /// <summary>The window was minimised or restored: no frame runs meanwhile.</summary>
    public void Pause(bool pause)
    {
        Enter();
        (pause ? paused : resumed).Value.Tell();
    }

    public void Focus(bool has)
    {
        Enter();
        focus.Value.Tell(has);
    }

    public void LackMemory()
    {
        Enter();
        lowMemory.Value.Tell();
    }

    internal static void TellBeforeFirstScene() => beforeFirstScene.Value.Tell();

    partial void Quit()
    {
        paused.Value.Tell();
        quitting.Value.Tell();
    }
}
