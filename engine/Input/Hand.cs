namespace Engine;

/// <summary>
/// What really happens outside: the window's mouse and touch screen report here, and so does the scripted finger of tests.
/// From any time between frames; the game takes it in at step 3 of its next frame.
/// </summary>
public sealed class Hand
{
    // seconds of the game, for a tap and for a stroke
    private const float TooLate = 0.5f;
    private const float FarTooLate = 1;

    internal enum What
    {
        Press,
        Move,
        Release,
        LetGo,
        LoseFocus,
    }

    /// <summary>`Since`: how long the game had run.</summary>
    internal readonly record struct Happening(What What, int Finger, Vector2 At, float Since);

    /// <summary>`IsDown` is null for all keys at once, when the window loses the focus.</summary>
    internal readonly record struct Stroke(Key Key, bool? IsDown);

    /// <summary>A slow computer hasn't heard all of it yet.</summary>
    public bool IsAhead => Waiting.Count > 0;

    internal List<Happening> Waiting { get; } = [];
    internal Queue<Stroke> Strokes { get; } = new(); // keys wait for no finger
    internal float Now { get; set; }

    /// <summary>Finger 0 is the mouse. Pixels from the bottom left.</summary>
    public void Press(int finger, Vector2 at) => Add(What.Press, finger, at);

    public void Move(int finger, Vector2 at) => Add(What.Move, finger, at);

    public void Release(int finger, Vector2 at) => Add(What.Release, finger, at);

    /// <summary>It lifts, but it doesn't click.</summary>
    public void LetGo(int finger, Vector2 at) => Add(What.LetGo, finger, at);

    public void KeyDown(Key key) => Strokes.Enqueue(new(key, true));

    public void KeyUp(Key key) => Strokes.Enqueue(new(key, false));

    public void LoseFocus()
    {
        Add(What.LoseFocus, 0, default);
        Strokes.Enqueue(new(Key.None, null));
    }

    private void Add(What what, int finger, Vector2 at) => Waiting.Add(new(what, finger, at, Now));

    /// <summary>
    /// Quick hands are faster than a slow computer, which can hear a tap only every other frame. Of the taps and strokes that have
    /// waited too long only the newest counts, or the game would answer later and later.
    /// </summary>
    internal void ForgetTheLate()
    {
        bool isNewest = true;
        for (int i = Waiting.Count - 1; i >= 0; i--)
        {
            var press = Waiting[i];
            float late = Now - press.Since;
            if (press.What != What.Press || late < TooLate || FindEnd(i, isTap: late < FarTooLate) is not { } end)
                continue;
            if (!isNewest)
                for (int k = end; k >= i; k--)
                    if (Waiting[k].Finger == press.Finger)
                        Waiting.RemoveAt(k);
            isNewest = false;
        }
    }

    private int? FindEnd(int start, bool isTap)
    {
        for (int i = start + 1; i < Waiting.Count; i++)
            if (Waiting[i].What == What.LoseFocus)
                return null;
            else if (Waiting[i].Finger != Waiting[start].Finger)
                continue;
            else if (
                isTap
                && (
                    Waiting[i].What == What.LetGo
                    || Vector2.Distance(Waiting[i].At, Waiting[start].At) > Touches.DragThreshold
                )
            )
                return null;
            else if (Waiting[i].What is What.Release or What.LetGo)
                return i;
        return null;
    }
}

public sealed partial class Game
{
    public Hand Hand { get; } = new();
}
