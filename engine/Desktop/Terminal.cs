using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>On Windows the game has no console of its own, so that none stands behind its window.</summary>
public static partial class Terminal
{
    private const int Parent = -1;

    /// <summary>What the game says appears where it was started from, if that is a terminal.</summary>
    public static void Join()
    {
        if (
            OperatingSystem.IsWindows()
            && AttachConsole(Parent)
            && !(Console.IsOutputRedirected || Console.IsErrorRedirected)
        )
            Console.OutputEncoding = Encoding.Unicode; // any letter, and the terminal's own setting stays as it is
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
