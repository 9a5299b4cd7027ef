using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Transition;

namespace Kitchen.Testing;

/// <summary>
/// A child that has never played and can't read: it does what the white hand shows, and nothing else. The patient one
/// watches the hand for a moment first; the quick one doesn't wait until there is a hand to be seen. Some lift their finger
/// only for a tap, or where nothing has come of it.
/// </summary>
public sealed class Copycat : Component
{
    // seconds
    private const float Watching = 2.5f; // until the hand has shown all of it
    private const float Breath = 0.25f;
    private const int Frames = 3; // of it are spent on looking and pressing, so that it lasts as long on a slow computer
    private const float Longest = 2.5f; // then it looks anew
    private const float LongestHold = 8;

    private const float Haste = 0.5f; // of a calm hand's time
    private const float Near = 0.02f; // of the window's height
    private const float Speed = 3; // of them a second, from one stroke to the next
    private const int Points = 32; // of a way
    private const int Trust = 3; // so often it repeats a stroke before it lifts its finger

    public bool IsQuick { get; init; }
    public bool Clings { get; init; } // its finger stays on the glass from one gesture to the next
    public int Finger { get; init; } // 0: it plays with the mouse
    public float Misses { get; init; } // by such a part of the window's shorter side it aims beside, now to the left, now to the right

    /// <summary>So often it has done the same at the same place, one time after the other.</summary>
    public int Tries { get; private set; }

    /// <summary>What it does just now, or did last.</summary>
    public Gesture? Doing { get; private set; }
    public int Gestures { get; private set; } // so far
    public Vector2 At { get; private set; } // its finger
    public bool IsDown { get; private set; }

    private readonly List<IndicationUISetController> hints = [];
    private readonly List<Gesture> gestures = [];
    private Vector2 start; // of what it did last
    private readonly Vector2[] way = new Vector2[Points + 1];

    protected override void Created()
    {
        Object.KeepAcrossScenes();
        Run(Play(), pauses: true);
    }

    /// <summary>Lets go of what it holds when it is called away.</summary>
    protected override void Destroyed()
    {
        if (IsDown)
            LetGo();
    }

    private void LetGo()
    {
        Game.Current.Hand.Release(Finger, At);
        IsDown = false;
    }

    private Routine Play()
    {
        float busy = Time.Real;
        while (true)
        {
            var next = Look();
            busy = next == null ? busy : Time.Real;
            if (IsDown && Time.Real - busy > Watching)
                LetGo(); // there is nothing more to do with it
            for (float since = Time.Real; !IsQuick && next != null && Look() == next && Time.Real - since < Watching; )
                yield return null;
            if (next != null && Look() == next)
            {
                bool isTheSame = next == Doing && Vector2.Distance(next.Way(0), start) < Near * Window.Size.Y;
                (Doing, Tries, start) = (next, isTheSame ? Tries + 1 : 1, next.Way(0));
                Gestures++;
                for (var moves = Do(next); moves.MoveNext(); )
                    yield return moves.Current;
                for (float since = Time.Real; Time.Real - since + Frames * Time.RealDelta < Breath; )
                    yield return null;
            }
            yield return null;
        }
    }

    private Routine Do(Gesture gesture)
    {
        var beside = new Vector2(Misses * Math.Min(Window.Size.X, Window.Size.Y) * (Gestures % 2 == 0 ? 1 : -1), 0);
        for (int i = 0; i <= Points; i++)
            way[i] = gesture.Way((float)i / Points) + beside; // as it is now: things come along with the finger
        var hand = Game.Current.Hand;
        bool strokes = gesture.Kind is GestureKind.Swipe or GestureKind.Rub or GestureKind.Circle or GestureKind.Shake;
        if (IsDown && (!strokes || Tries > Trust))
        {
            LetGo();
            yield return null;
        }
        while (IsDown && At != way[0])
        {
            float left = Vector2.Distance(At, way[0]),
                step = Speed * Window.Size.Y * Time.RealDelta;
            hand.Move(Finger, At = left <= step ? way[0] : Vector2.Lerp(At, way[0], step / left));
            yield return null;
        }
        if (!IsDown)
            hand.Press(Finger, At = way[0]);
        IsDown = true;
        yield return null;

        float seconds = gesture.Seconds * (IsQuick ? Haste : 1),
            atMost = gesture.Kind == GestureKind.Hold ? LongestHold : Longest;
        for (float start = Time.Real, part = 0; gesture.Lasts ? GoesOn(start) : part < 1 && seconds > 0; )
        {
            part = (Time.Real - start + Time.RealDelta) / seconds;
            hand.Move(Finger, At = Along(gesture.Lasts ? part % 1 : Math.Min(part, 1)));
            yield return null;
        }
        if (!Clings || !strokes)
            LetGo();

        // some hints vanish while a finger does what they ask for
        bool GoesOn(float start) =>
            Time.Real - start < atMost && gesture != null && (!IsQuick || Look() is not { } other || other == gesture);
    }

    private Vector2 Along(float part)
    {
        int i = Math.Min((int)(part * Points), Points - 1);
        return Vector2.Lerp(way[i], way[i + 1], part * Points - i);
    }

    private Gesture? Look() =>
        !IsQuick ? FindShown()
        : ControlUV.Ins is { blackPanel.IsOn: true } ? null
        : FindAsked();

    private Gesture? FindShown()
    {
        Gather(gestures);
        return gestures.Find(one => one.Object.WorldScale.X > 0 && one.Object.GetBelow<Picture>() != null);
    }

    /// <summary>The gesture that the child is asked for. What can wait comes last.</summary>
    private Gesture? FindAsked()
    {
        Gather(hints);
        Gather(gestures);
        return hints.Find(one => one.Waits == 0 && IsInPicture(one.Asked))?.Asked
            ?? gestures.Find(one => one.Object.Get<IndicationUIController>() == null && IsInPicture(one))
            ?? hints.Find(one => IsInPicture(one.Asked))?.Asked;
    }

    /// <summary>Some things are still on their way.</summary>
    private static bool IsInPicture(Gesture? gesture) =>
        gesture?.Way(0) is { } start && start == Vector2.Clamp(start, Vector2.Zero, Window.Size);

    private static void Gather<T>(List<T> into)
        where T : class
    {
        into.Clear();
        foreach (var thing in Scenes.Active.Objects)
            thing.AllBelow(into);
    }
}
