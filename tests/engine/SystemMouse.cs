using SDL;

namespace Engine.Tests;

/// <summary>What a scripted finger does goes out to the system and comes back through the window, as a mouse's doings would.</summary>
internal sealed unsafe class SystemMouse : Component
{
    protected override void AfterUpdate()
    {
        var waiting = Game.Current.Hand.Waiting;
        foreach (var one in waiting)
        {
            var type = one.What switch
            {
                Hand.What.Press => SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
                Hand.What.Release => SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                _ => SDL_EventType.SDL_EVENT_MOUSE_MOTION,
            };
            Push(type, one.At);
        }
        waiting.Clear();
    }

    /// <summary>`at`: pixels from the bottom left.</summary>
    public static void Push(SDL_EventType type, Vector2 at, int button = 1)
    {
        var what = new SDL_Event();
        at.Y = Window.Size.Y - at.Y;
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION)
            what.motion = new()
            {
                type = type,
                x = at.X,
                y = at.Y,
            };
        else if (type == SDL_EventType.SDL_EVENT_MOUSE_REMOVED)
            what.mdevice = new() { type = type };
        else
            what.button = new()
            {
                type = type,
                button = (byte)button,
                down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
                x = at.X,
                y = at.Y,
            };
        SDL3.SDL_PushEvent(&what);
    }

    /// <summary>A finger on the touch screen. `at`: parts of the window, from the top left.</summary>
    public static void Touch(SDL_EventType type, ulong finger, Vector2 at)
    {
        var what = new SDL_Event
        {
            tfinger = new()
            {
                type = type,
                fingerID = (SDL_FingerID)finger,
                x = at.X,
                y = at.Y,
            },
        };
        SDL3.SDL_PushEvent(&what);
    }

    public static void Key(SDL_Scancode key, SDL_Keymod with)
    {
        var what = new SDL_Event
        {
            key = new()
            {
                type = SDL_EventType.SDL_EVENT_KEY_DOWN,
                scancode = key,
                mod = with,
                down = true,
            },
        };
        SDL3.SDL_PushEvent(&what);
    }
}
