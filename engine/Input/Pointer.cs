namespace Engine;

/// <summary>One finger on the screen, or the mouse with its button down. In pixels from the bottom left.</summary>
public readonly record struct Finger(int Id, Vector2 At, Vector2 Way);

/// <summary>
/// The first finger: mouse, touch screen and scripted pointer give the same. Every tap is seen, however short. A button
/// that took the press hides it from here.
/// </summary>
public static class Pointer
{
    public static bool IsDown => throw new NotImplementedException();
    public static bool WentDown => throw new NotImplementedException();
    public static bool WentUp => throw new NotImplementedException();
    public static Vector2 At => throw new NotImplementedException();
    public static int Count => throw new NotImplementedException();
    public static IReadOnlyList<Finger> Fingers => throw new NotImplementedException();

    /// <summary>The tilt of a device that the game was thought for: z is 1 in the frame in which the child tosses the pan.</summary>
    public static Vector3 Tilt => throw new NotImplementedException();

    /// <summary>The toss button was pressed: the next frame's <see cref="Tilt"/> tells.</summary>
    public static void Toss() => throw new NotImplementedException();

    /// <summary>All objects below the first finger, topmost first.</summary>
    public static void Hits(List<Touch> into) => throw new NotImplementedException();
}

public enum Key { None, Escape, Space, Enter, Left, Right, Up, Down, Tab, Backspace, F11, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z }

public static class Keys
{
    public static bool IsDown(Key key) => throw new NotImplementedException();
    public static bool WentDown(Key key) => throw new NotImplementedException();
}
