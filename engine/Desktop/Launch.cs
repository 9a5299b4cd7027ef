using System.Diagnostics;
using System.Globalization;

namespace Engine;

/// <summary>
/// What follows the program's name: see <see cref="Option"/>. Each is also a setting that the game can ask for. The
/// player's own files lie where the system has them, or in "--folder".
/// </summary>
public sealed class Launch
{
    private const string InWindow = "inWindow"; // the player has left the full screen

    private readonly Dictionary<string, string> settings = [];
    private bool hasBegun; // from then on errors end what has failed, not the game

    public Launch(string[] words)
    {
        for (int i = 0; i < words.Length; i++)
            if (!words[i].StartsWith("--"))
                Others.Add(words[i]);
            else if (i + 1 < words.Length && !words[i + 1].StartsWith("--"))
                settings[words[i][2..]] = words[++i];
            else
                settings[words[i][2..]] = "yes";
    }

    public List<string> Others { get; } = [];
    public IReadOnlyDictionary<string, string> Settings => settings;
    public string? this[string name] => settings.GetValueOrDefault(name);
    public bool? IsPlain =>
        this["plain"] != null ? true
        : this["full"] != null ? false
        : null;

    public static Vector2? Size(string? text) =>
        text?.Split('x') is [var width, var height]
        && int.TryParse(width, out int w)
        && int.TryParse(height, out int h)
        && w > 0
        && h > 0
            ? new(w, h)
            : null;

    /// <summary>
    /// Runs the game in its window until it is left. `start` loads the first scene, `ground` is seen until its first picture,
    /// `others` are the game's own options. `prepare` is all that a single scene needs to be played. Answers the exit code.
    /// </summary>
    public static int Run(
        string title,
        string[] words,
        Action start,
        Colour ground = default,
        Action? prepare = null,
        params Option[] others
    )
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (words is ["shot", .. var wish])
            return QuickShot.Run(new(wish), prepare);
        if (words.Contains("--help"))
        {
            Console.WriteLine(Option.Usage(others));
            return 0;
        }
        if (Option.Complaint(words, others) is { } complaint)
        {
            Console.Error.WriteLine($"{complaint}\n\n{Option.Usage(others)}"); // who writes words has a terminal
            return 1;
        }
        var launch = new Launch(words);
        try
        {
            launch.Play(title, start, ground);
            return 0;
        }
        catch (Exception problem) when (!launch.hasBegun || problem is NoWindowException)
        {
            launch.Excuse(title, problem);
            return 1;
        }
    }

    private void Play(string title, Action start, Colour ground)
    {
        if (!Directory.Exists(Files.Resources.Root))
            throw new NoWindowException(
                $"{title} can't find its pictures and sounds.\nPlease unpack the whole folder that it came in, and start it there.\n\n找不到图片和声音。请先解压整个文件夹，再从那里启动。\n\n({Files.Resources.Root})"
            );
        string usual = PlayersFolder.Usual(title);
        using var held = new FolderLock(
            PlayersFolder.Of(this["folder"], usual, Environment.CurrentDirectory),
            elsewhere: PlayersFolder.Named(Environment.MachineName, usual)
        );
        if (!held.Take())
        {
            Console.Error.WriteLine(
                Say(
                    $"{title} runs already: its window comes to the front. Another player needs a --folder of their own.",
                    $"{title} 已经在运行，它的窗口会显示到最前面。另一位玩家需要自己的 --folder。"
                )
            );
            return;
        }
        float? hurry = float.TryParse(this["hurry"], out float frames) ? 1 / frames : null;
        using var game = new Game(
            new()
            {
                Folder = held.Folder,
                Settings = Settings,
                IsForDevelopers = this["developer"] != null,
                IsVirtual = hurry != null,
            }
        );
        using var desktop = new Desktop(title, Size(this["window"]), IsPlain, inWindow: Saved.Has(InWindow));
        desktop.Painter.Enter(null);
        desktop.Painter.Clear(new(ground.R, ground.G, ground.B, 1));
        desktop.Present();
        desktop.FullScreenChanged += full =>
        {
            if (full)
                Saved.Remove(InWindow);
            else
                Saved.Set(InWindow, 1);
        };
        desktop.View.TryOut();
        desktop.Tell();
        if (hurry == null)
            SoundDevice.Open(game);
        start();
        if (this["scene"] is { } scene)
            Scenes.Load(scene);
        hasBegun = true;
        ShowFrames(game, desktop, held, hurry);
        if (this["stopwatch"] != null)
            Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds);
    }

    /// <summary>Until the game is left. `hurry`: seconds for each frame, whatever the time is.</summary>
    private void ShowFrames(Game game, Desktop desktop, FolderLock held, float? hurry)
    {
        var pace = new Pace();
        while (!Game.IsLeaving)
        {
            desktop.ReadEvents(game);
            if (held.IsCalled(pace.Now))
                desktop.ComeForward();
            if (desktop.IsAway)
            {
                desktop.Rest();
                pace.Restart();
                continue;
            }
            desktop.Show(game, hurry ?? pace.Step());
            if (this["stopwatch"] is { } picture && (picture == "empty" || desktop.View.HasWorld))
                break;
        }
    }

    /// <summary>Who has started the game by a double click sees no terminal. Whoever measures doesn't wait for a click.</summary>
    private void Excuse(string title, Exception problem)
    {
        Console.Error.WriteLine(problem is NoWindowException ? problem.Message : problem);
        if (!Console.IsErrorRedirected || this["hurry"] != null || this["stopwatch"] != null)
            return;
        Notice.Show(
            title,
            problem is NoWindowException
                ? problem.Message
                : Say(
                    $"{title} can't start.\nPlease restart the computer and try again.\nIf that doesn't help, unpack the game anew.\n\n({problem.Message})",
                    $"{title} 无法启动。\n请重新启动电脑后再试。\n如果还是不行，请重新解压游戏。\n\n（{problem.Message}）"
                )
        );
    }

    /// <summary>In the player's language, also before there is a game.</summary>
    private string Say(string english, string chinese) =>
        (this["language"] ?? Desktop.Home().Language).StartsWith("zh") ? chinese : english;

    /// <summary>At most 60 frames a second, also on faster screens: some steps of the game count frames.</summary>
    private sealed class Pace
    {
        // a screen of 60 pictures a second sets the pace itself
        private const double Shortest = 1 / 60.0;
        private const double Slack = 0.002;

        private readonly Stopwatch clock = Stopwatch.StartNew();
        private double last,
            due;

        public double Now => clock.Elapsed.TotalSeconds;

        public float Step()
        {
            double wait = due - Slack - clock.Elapsed.TotalSeconds;
            if (wait > 0)
                SDL.SDL3.SDL_DelayPrecise((ulong)(wait * 1e9));
            double now = clock.Elapsed.TotalSeconds,
                passed = now - last;
            last = now;
            due = Math.Max(due + Shortest, now);
            return (float)passed;
        }

        public void Restart() => last = due = clock.Elapsed.TotalSeconds;
    }
}
