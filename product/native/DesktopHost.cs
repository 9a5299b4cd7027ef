using System.Text;

namespace Kelvo.Product;

/// <summary>
/// The native program beside the game, on a desktop: splash, short notes, files, the way out. Shops, advertisements,
/// accounts and counting don't exist here, so those calls are answered with nothing.
/// </summary>
public sealed partial class DesktopHost : IHost
{
    private const float SplashTime = 1.5f; // seconds
    private const string ErrorFile = "errors.txt";
    private const int LongestErrorFile = 100_000;

    private readonly Folder own = Files.Own; // the last error may come from any thread
    private readonly Dictionary<string, Func<object?[], object?>> methods;
    private readonly Dictionary<string, Func<KVJsonObject?, object?>> commands;
    private Splash? splash;

    public DesktopHost()
    {
        var log = new Lazy<GameLogFile>();
        methods = new()
        {
            ["startSplash"] = _ => StartSplash(),
            ["intoGame"] = _ => EndSplash(),
            ["showToast"] = given => Toast.Show((string)given[0]!),
            ["showExitGameDialog"] = _ => Leave(),
            ["showVerify"] = _ => Refuse(),
            ["openProtocol"] = given => Answer((string)given[0]!),
            ["addGameLog"] = given => log.Value.Add((string)given[0]!, (string)given[1]!, (int)given[2]!),
            ["readFromAssets"] = given => Files.Packaged.Read((string)given[0]!),
        };
        commands = new()
        {
            ["base/exit"] = _ => Leave(),
            ["base/getCountry"] = _ => Game.Region,
            ["base/getLanguage"] = _ => Game.Language,
            ["analysis/caughtm3dError"] = given =>
                NoteError(given?.AsDictionary<string>().GetValueOrDefault("error") ?? ""),
        };
        OfferStorage();
        Game.Paused += () => Tell("pause");
        Game.Resumed += () => Tell("resume");
    }

    public object? Call(string type, string method, object?[] arguments) =>
        methods.GetValueOrDefault(method)?.Invoke(arguments);

    private static void Tell(string message, string text = "") => NativePluginEventHandler.Ins?.Receive(message, text);

    /// <summary>To "kelvo://path?json".</summary>
    private string Answer(string address)
    {
        string[] parts = address[OpenProtocol.SCHEME.Length..].Split('?', 2);
        if (!commands.TryGetValue(parts[0], out var command))
            return KVJson.Serialize(new { Status = 0 });
        object? answer = command(parts is [_, var given] ? KVJson.Deserialize(given) : null);
        return KVJson.Serialize(new { Status = 1, Data = answer == null ? "" : KVJson.Serialize(answer) });
    }

    private object? StartSplash()
    {
        splash = Splash.Show();
        Tweens.Call(SplashTime, () => Tell("END_SPLASH"));
        return null;
    }

    private object? EndSplash()
    {
        splash.Alive()?.Fade();
        return null;
    }

    /// <summary>There is no question for grown-ups here, and what they'd have to allow stays closed.</summary>
    private static object? Refuse()
    {
        Game.Later(() => Tell("VERIFY_CALLBACK", "0")); // nobody listens yet
        return null;
    }

    private static object? Leave()
    {
        Game.Leave();
        return null;
    }

    /// <summary>The newest ones, for whoever mends the game. The file stays on this computer.</summary>
    private object? NoteError(string error)
    {
        string all =
            $"{(own.Read(ErrorFile) is { } old ? Encoding.UTF8.GetString(old) : "")}{DateTime.Now:s} {error}\n\n";
        own.Write(ErrorFile, Encoding.UTF8.GetBytes(all[Math.Max(0, all.Length - LongestErrorFile)..]));
        return null;
    }
}
