namespace Engine;

/// <summary>
/// What really happens outside: the window's mouse and touch screen report here, and so does the scripted finger of tests.
/// From any time between frames; the game takes it in at step 3 of its next frame.
/// </summary>
public sealed class Hand
{
    internal enum What
    {
        Press,
        Move,
        Release,
        KeyDown,
        KeyUp,
        LoseFocus,
    }

    internal readonly record struct Happening(What What, int Finger, Vector2 At, Key Key);

    internal Queue<Happening> Waiting { get; } = new();

    /// <summary>Finger 0 is the mouse. Pixels from the bottom left.</summary>
    public void Press(int finger, Vector2 at) => Waiting.Enqueue(new(What.Press, finger, at, Key.None));

    public void Move(int finger, Vector2 at) => Waiting.Enqueue(new(What.Move, finger, at, Key.None));

    public void Release(int finger, Vector2 at) => Waiting.Enqueue(new(What.Release, finger, at, Key.None));

    public void KeyDown(Key key) => Waiting.Enqueue(new(What.KeyDown, 0, default, key));

    public void KeyUp(Key key) => Waiting.Enqueue(new(What.KeyUp, 0, default, key));

    public void LoseFocus() => Waiting.Enqueue(new(What.LoseFocus, 0, default, Key.None));
}

public sealed partial class Game
{
    public Hand Hand { get; } = new();
}
