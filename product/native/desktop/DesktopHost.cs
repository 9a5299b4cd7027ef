using System.Text;

namespace Kelvo.Product;

/// <summary>
/// The native program beside the game, on a desktop: splash, notes, dialogs, files, the way out. It starts no program and
/// opens no address. What can't exist here is answered truthfully, so that the game goes on.
/// </summary>
public sealed partial class DesktopHost : IHost
{
    private const string Main = "PlatformSystem";
    private const string Plugins = "PluginSystem";
    private const float SplashTime = 1.5f; // seconds
    private const string ErrorFile = "errors.txt";
    private const int LongestErrorFile = 100_000;
    private const float HelpTime = 15; // seconds in which a grown-up may come and read

    private readonly Folder own = Files.Own; // the last error may come from any thread
    private readonly Dictionary<(string Type, string Method), Func<object?[], object?>> methods;
    private readonly Dictionary<string, Func<KVJsonObject?, object?>> commands;
    private Splash? splash;
    private Dialog? exit,
        gate;

    public DesktopHost()
    {
        var log = new Lazy<GameLogFile>();
        methods = new()
        {
            [(Main, "startSplash")] = _ => StartSplash(),
            [(Main, "intoGame")] = _ => EndSplash(),
            [(Main, "showToast")] = given => Toast.Show((string)given[0]!),
            [(Plugins, "makeText")] = given => Toast.Show((string)given[0]!),
            [(Main, "showExitGameDialog")] = _ => exit = exit.Alive() ?? ExitDialog.Show(),
            [(Main, "showVerify")] = _ =>
                gate = gate.Alive() ?? ParentGate.Show(answer => Tell("VERIFY_CALLBACK", answer)),
            [("PluginAlertDialog", "showAlertDialog")] = given => ShowAlert(given),
            [(Main, "openProtocol")] = given => Answer((string)given[0]!),
            [(Main, "readFromAssets")] = given => Files.Packaged.Read((string)given[0]!),
            [(Main, "addGameLog")] = given => log.Value.Add((string)given[0]!, (string)given[1]!, (int)given[2]!),
        };
        commands = new()
        {
            ["base/exit"] = _ => Leave(),
            ["base/getCountry"] = _ => Game.Region,
            ["base/getLanguage"] = _ => Game.Language,
            ["business/getSoundPath"] = _ => VoiceFolder,
            ["util/supportBundle"] = _ => Directory.GetDirectories(Files.Packaged.Root, "gbundle*").Length > 0,
            ["analysis/caughtm3dError"] = given =>
                NoteError(given?.AsDictionary<string>().GetValueOrDefault("error") ?? ""),
        };
        OfferStorage();
        DeclineTheRest();
        Game.Paused += () => Tell("pause");
        Game.Resumed += () => Tell("resume");
        Saved.Refused += () => Toast.Show(CantSave(), HelpTime);
    }

    /// <summary>The child plays on meanwhile.</summary>
    private static string CantSave() =>
        BasicEntryInternalExt.IsLanguageKindofChinese()
            ? "进度无法保存：请检查磁盘空间和文件夹权限。"
            : "Can't save: is the disk full, or the folder locked?";

    public object? Call(string type, string method, object?[] arguments) =>
        methods.GetValueOrDefault((type, method))?.Invoke(arguments);

    private static void Tell(string message, string text = "") => NativePluginEventHandler.Ins?.Receive(message, text);

    /// <summary>In the next frame: who has asked may not listen yet.</summary>
    private static object? TellSoon(string message, string text = "")
    {
        Game.Later(() => Tell(message, text));
        return null;
    }

    /// <summary>To "kelvo://path?json".</summary>
    private string Answer(string address)
    {
        string[] parts = address[OpenProtocol.SCHEME.Length..].Split('?', 2);
        if (!commands.TryGetValue(parts[0], out var command))
            return KVJson.Serialize(new { Status = 0 });
        object? answer = command(parts is [_, var given] ? KVJson.Deserialize(given) : null);
        return KVJson.Serialize(new { Status = 1, Data = answer == null ? "" : KVJson.Serialize(answer) });
    }

    /// <summary>Voices that somebody has put into the player's folder.</summary>
    private string? VoiceFolder =>
        Path.Combine(own.Root, "sound", BasicEntryInternalExt.GetLanguage()) is var folder && Directory.Exists(folder)
            ? folder
            : null;

    private object? StartSplash()
    {
        splash = Splash.Show();
        Tweens.Call(SplashTime, () => Tell("END_SPLASH"));
        return null;
    }

    private object? EndSplash()
    {
        if (splash.Alive() is { } shown)
        {
            Game.Tidy(); // of what only the start has needed, behind the picture that still stands
            shown.Fade();
        }
        splash = null;
        return null;
    }

    /// <summary>Perhaps from another thread: a dialog belongs to the game's own.</summary>
    private static object? ShowAlert(object?[] given)
    {
        if (given is [string title, string message, string ok, string cancel, var listener])
            ThreadHelper.QueueOnMainThread(() =>
                AlertDialog.Show(title, message, ok, cancel, listener as AlertView.OnClickListener)
            );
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
