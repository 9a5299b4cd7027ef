using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>How the window lies on its screen, and keeps that one's pace.</summary>
public sealed unsafe partial class Desktop
{
    private const float Pictures = 60; // a second
    private const float Hair = 0.02f; // some screens have 59.94

    private bool wasFullScreen;

    public bool IsFullScreen => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    /// <summary>The player has changed between window and full screen.</summary>
    public event Action<bool>? FullScreenChanged;

    /// <summary>The running game's <see cref="Window"/> gets size and density.</summary>
    public void Tell() =>
        (Window.Size, Window.Density) = (
            Painter.Window,
            SDL_GetWindowDisplayScale(window) is > 0 and var scale ? scale : 1
        );

    private void Measure()
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width > 0 && height > 0)
            Painter.Window = new(width, height); // a minimised one may have no size: nothing is laid out for that
        if (Game.Running != null)
            Tell();
    }

    /// <summary>Also without anybody who manages windows, the first one fills the screen.</summary>
    private static Vector2 ScreenSize()
    {
        var mode = SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay());
        return mode == null ? Usual : new(mode->w, mode->h);
    }

    /// <summary>By whatever key or button of the system.</summary>
    private void FollowFullScreen()
    {
        if (IsFullScreen == wasFullScreen)
            return;
        wasFullScreen = IsFullScreen;
        SDL_SetWindowMouseGrab(window, wasFullScreen); // beside a second screen the next click would land on the desktop
        if (!wasFullScreen)
            Fit();
        FullScreenChanged?.Invoke(wasFullScreen);
    }

    /// <summary>In the middle of its screen, as large as things are there, but no larger than the screen: the title bar has to be within reach.</summary>
    private void Fit()
    {
        SDL_SyncWindow(window); // only then it has a frame
        SDL_Rect room;
        int top,
            left,
            bottom,
            right;
        var screen = SDL_GetDisplayForWindow(window);
        SDL_GetDisplayUsableBounds(screen, &room);
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        (room.x, room.y, room.w, room.h) = (room.x + left, room.y + top, room.w - left - right, room.h - top - bottom);
        var wish = Usual * Math.Max(SDL_GetDisplayContentScale(screen), 1);
        int width = Math.Min((int)wish.X, room.w),
            height = Math.Min((int)wish.Y, room.h);
        SDL_SetWindowSize(window, width, height);
        SDL_SetWindowPosition(window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
        SDL_SyncWindow(window);
    }

    /// <summary>
    /// A screen of 120 pictures a second shows each of the game's twice, if its driver can be asked for that. A Mac's may fall
    /// silent after sleep, and whoever waits for it never wakes: there <see cref="Launch"/> alone keeps the pace.
    /// </summary>
    private void KeepPace()
    {
        if (isHidden || OperatingSystem.IsMacOS())
        {
            SDL_GL_SetSwapInterval(0);
            return;
        }
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        float rate = mode == null ? 1 : mode->refresh_rate / Pictures;
        int times = (int)MathF.Round(rate);
        if (times < 2 || Math.Abs(rate / times - 1) > Hair || !SDL_GL_SetSwapInterval(times))
            SDL_GL_SetSwapInterval(1);
    }
}
