namespace Engine;

/// <summary>
/// Two games with one folder would write over each other's coins. So the second one calls the first to the front and
/// goes. However the first one ends, the system lets go of its file.
/// </summary>
internal sealed class Turn(string folder) : IDisposable
{
    private const double Pause = 0.5; // seconds between two looks

    private readonly string mark = Path.Combine(folder, "running"),
        call = Path.Combine(folder, "called");
    private FileStream? held;
    private double nextLook;

    /// <summary>False: another game has the folder, and is called. One that can't be written to is everybody's.</summary>
    public bool Take()
    {
        try
        {
            Directory.CreateDirectory(folder);
            held = new(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.Delete(call);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!IsHeld(error))
                return true;
            Try(() => File.WriteAllBytes(call, []));
            return false;
        }
        return true;
    }

    /// <summary>Once after each call. `now` in seconds.</summary>
    public bool IsCalled(double now)
    {
        if (held == null || now < nextLook)
            return false;
        nextLook = now + Pause;
        return File.Exists(call) && Try(() => File.Delete(call));
    }

    public void Dispose() => held?.Dispose();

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
