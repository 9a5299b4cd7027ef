namespace Engine;

/// <summary>One finger on the screen, or the mouse with its button down. In pixels from the bottom left.</summary>
public readonly record struct Finger(int Id, Vector2 At, Vector2 Way);

/// <summary>
/// The first finger: mouse, touch screen and scripted pointer give the same. Every tap is seen, however short. A button
/// that took the press hides it from here, and a hand that only lies at the picture's edge is no finger.
/// </summary>
public static class Pointer
{
    private static Touches All => Game.Current.Touches;

    public static bool IsDown => All.FirstFinger != null;
    public static bool WentDown => All.WentDown;
    public static bool WentUp => All.WentUp;

    /// <summary>It went up because the finger left the glass, not because its hand only rests there.</summary>
    public static bool WasLifted => All.WasLifted;

    /// <summary>It was pressed on what a finger can take, click or drag.</summary>
    public static bool HasMetSomething => All.FirstMeansIt;

    /// <summary>Also where the mouse is with its button up.</summary>
    public static Vector2 At => All.At;
    public static int Count => All.Fingers.Count;
    public static IReadOnlyList<Finger> Fingers => All.Fingers;

    /// <summary>What was chosen last, until a finger presses something else.</summary>
    public static SceneObject? Selected => All.Selected.Alive();

    /// <summary>So many pixels a finger moves before it drags.</summary>
    public static float DragThreshold => Touches.DragThreshold;

    /// <summary>The tilt of a device that the game was thought for: z is 1 in the frame in which the child tosses the pan.</summary>
    public static Vector3 Tilt => All.Toss ? Vector3.UnitZ : Vector3.Zero;

    /// <summary>The toss button was pressed, or the pan shaken: the next frame's <see cref="Tilt"/> tells. The space bar does the same.</summary>
    public static void Toss() => All.WantsToss = true;

    /// <summary>
    /// For whatever begins to listen: a finger that is down already begins anew. In the next frame it counts as lifted,
    /// and as it moves on it is pressed again. Whoever waits for a click isn't disturbed.
    /// </summary>
    public static void BeginAnew() => All.BeginsAnew = true;

    /// <summary>The last press was no new touch: its finger had been down before, and has moved on.</summary>
    public static bool BeganAnew => All.BeganAnew;

    /// <summary>All objects below the first finger instead of what the list held, topmost first.</summary>
    public static void Hits(List<Touch> into) => All.Find(into);
}

public enum Key
{
    None,
    Escape,
    Space,
    Enter,
    Left,
    Right,
    Up,
    Down,
    Tab,
    Backspace,
    F11,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
}

public static class Keys
{
    public static bool IsDown(Key key) => (Game.Current.Touches.KeysDown & Touches.Bit(key)) != 0;

    public static bool WentDown(Key key) => (Game.Current.Touches.KeysWentDown & Touches.Bit(key)) != 0;
}
