using System.Diagnostics;

namespace Engine;

/// <summary>
/// Two games with one folder would write over each other's coins. So the second one calls the first to the front and
/// goes. On another computer nobody would see that: there it plays in the folder `elsewhere`. However a game ends, the
/// system lets go of its file.
/// </summary>
internal sealed class FolderLock(string folder, string elsewhere, string? computer = null) : IDisposable
{
    // seconds
    private const double Pause = 0.5; // between two looks
    private const double Patience = 10; // the first one may still load something, or be closing

    private readonly string computer = computer ?? Environment.MachineName;
    private FileStream? held;
    private double nextLook;

    public string Folder { get; private set; } = folder;
    private string Mark => Path.Combine(Folder, "running");
    private string Place => Path.Combine(Folder, "computer");
    private string Call => Path.Combine(Folder, "called");

    /// <summary>False: another game has the folder, and was called. One that can't be written to is everybody's.</summary>
    public bool Take(double patience = Patience)
    {
        var clock = Stopwatch.StartNew();
        bool hasCalled = false;
        while (!Hold())
        {
            if (Folder != elsewhere && IsOnAnotherComputer())
            {
                Folder = elsewhere;
                continue;
            }
            if (!hasCalled)
                hasCalled = Try(() => File.WriteAllBytes(Call, []));
            else if (!File.Exists(Call))
                return false; // it was heard
            if (clock.Elapsed.TotalSeconds > patience)
                return false;
            Thread.Sleep(50);
        }
        return true;
    }

    /// <summary>Once after each call. `now` in seconds.</summary>
    public bool IsCalled(double now)
    {
        if (held == null || now < nextLook)
            return false;
        nextLook = now + Pause;
        return File.Exists(Call) && Try(() => File.Delete(Call));
    }

    public void Dispose()
    {
        if (held == null)
            return;
        Try(() => File.Delete(Place));
        held.Dispose();
    }

    private bool Hold()
    {
        try
        {
            Directory.CreateDirectory(Folder);
            held = new(Mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.WriteAllText(Place, computer);
            File.Delete(Call);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return held != null || !IsHeld(error);
        }
        return true;
    }

    private bool IsOnAnotherComputer()
    {
        string name = "";
        return Try(() => name = File.ReadAllText(Place)) && name != "" && name != computer;
    }

    /// <summary>Windows, Linux and macOS each have a number for it.</summary>
    private static bool IsHeld(Exception error) => error.HResult is unchecked((int)0x80070020) or 11 or 35;

    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
