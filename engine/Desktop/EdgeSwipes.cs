using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// On Windows' touch screens a swipe from the edge opens the system's panels, and what a child carries falls. A window that
/// fills the screen may keep such swipes for itself.
/// </summary>
internal static unsafe partial class EdgeSwipes
{
    private const int SetValue = 6,
        Release = 2; // places in the store's table of operations
    private const ushort Truth = 11; // the kind of value

    [StructLayout(LayoutKind.Sequential)]
    private struct Name
    {
        public Guid Group;
        public uint Number;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Value
    {
        public ushort Kind;
        private readonly ushort a,
            b,
            c;
        public long Content;
        private readonly long more;
    }

    private static readonly Guid propertyStore = new("886D8EEB-8CF2-4446-8D02-CDBA1DBDCF99");
    private static readonly Guid edgeGesture = new("32CE38B2-2C9A-41B1-9BC5-B3784394AA44");

    public static void Keep(SDL_Window* window, bool keeps)
    {
        if (!OperatingSystem.IsWindows())
            return;
        nint handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        if (SHGetPropertyStoreForWindow(handle, propertyStore, out void*** store) != 0)
            return;
        var name = new Name { Group = edgeGesture, Number = 2 };
        var value = new Value { Kind = Truth, Content = keeps ? ushort.MaxValue : 0 };
        ((delegate* unmanaged<void*, Name*, Value*, int>)(*store)[SetValue])(store, &name, &value);
        ((delegate* unmanaged<void*, uint>)(*store)[Release])(store);
    }

    [LibraryImport("shell32.dll")]
    private static partial int SHGetPropertyStoreForWindow(nint window, in Guid kind, out void*** store);
}
