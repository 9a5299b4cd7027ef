using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>A message that needs no window of the game.</summary>
internal static unsafe partial class Notice
{
    private const uint IsError = 0x10;

    /// <summary>
    /// Answers when it is closed. Some systems don't break its lines. Windows shows it by itself: a program that was started
    /// within a packed folder is there alone, without its libraries.
    /// </summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows())
            MessageBox(0, text, title, IsError);
        else
            SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);
}
