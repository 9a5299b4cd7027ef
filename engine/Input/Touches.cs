namespace Engine;

/// <summary>
/// Fingers and keys of one game. Who gets which event is decided here, once a frame. What would undo a press or release
/// of this frame waits for the next one, so every tap is seen, however short, and a press where it was, however slow the game.
/// </summary>
internal sealed partial class Touches
{
    private const float Slack = 6 / 768f; // of the window's height: small hands tremble

    private readonly List<Held> held = [];
    private readonly Stack<Held> spares = [];
    private readonly List<Aimed> below = [];
    private readonly Aim aim = new();
    private ulong keysChanged;

    /// <summary>A finger on the screen. The object that it was pressed on keeps it.</summary>
    private sealed class Held
    {
        public int Id;
        public bool IsHidden,
            IsDragging,
            HasJustCome,
            HasGone;
        public Vector2 At,
            PressedAt,
            Told; // told: the place in its last event
        public Vector2 Before; // where it was a frame ago
        public bool IsResting,
            IsAtEdge,
            HasMoved, // far from where it was pressed
            MeansIt; // it met something that a finger can take, click or drag
        public Vector2 Stands; // its place while it hardly moves
        public float Since, // when it came there
            Patience; // seconds until it may be a resting hand
        public Vector2 Led; // the way onto a thing beside which it came down
        public float Moved; // its greatest distance from there

        /// <summary>What is left of the way that it was led: a finger that moves finds back to its own place.</summary>
        public Vector2 Aside => Led == default ? default : Led * Math.Max(1 - Moved / (WayBack * Led.Length()), 0);

        public Aimed On;
        public SceneObject? Released,
            Clicked,
            BeganDrag,
            Dragged,
            EndedDrag,
            Rubbed,
            Entered,
            Left;
    }

    // ---- what Pointer and Keys tell

    public List<Finger> Fingers { get; } = [];
    public int? FirstFinger { get; private set; }
    public bool FirstMeansIt => FirstFinger is { } first && Find(first) is { MeansIt: true };
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }
    public bool WasLifted { get; private set; }
    public Vector2 At { get; private set; }
    public bool Toss { get; private set; }
    public SceneObject? Selected { get; private set; }
    public bool WantsToss { get; set; }
    public bool BeginsAnew { get; set; }
    public bool BeganAnew { get; private set; }
    public ulong KeysDown { get; private set; }
    public ulong KeysWentDown { get; private set; }

    public static ulong Bit(Key key) => 1UL << (int)key;

    public static float DragThreshold => Slack * Window.Size.Y;

    public void Find(List<Touch> into)
    {
        into.Clear();
        aim.Find(At, below);
        foreach (var (thing, point, _) in below)
            into.Add(new(FirstFinger ?? 0, At, default, thing, point));
    }

    public void Read(Hand hand)
    {
        WentDown = WentUp = WasLifted = false;
        KeysWentDown = keysChanged = 0;
        Clear();
        if (BeginsAnew)
            LayAllDown();
        FindResting();

        hand.Now = Time.Real;
        hand.ForgetTheLate();
        int taken = 0;
        while (taken < hand.Waiting.Count && Take(Shift(hand.Waiting[taken])))
            taken++;
        hand.Waiting.RemoveRange(0, taken);
        while (hand.Strokes.TryPeek(out var stroke) && Turn(stroke))
            hand.Strokes.Dequeue();
        Toss = WantsToss || (KeysWentDown & Bit(Key.Space)) != 0;
        WantsToss = false;
        for (int i = 0; i < held.Count; i++)
            if (held[i] is { HasGone: false, IsResting: false })
            {
                Watch(held[i]);
                Move(held[i]);
            }
        Count();
    }

    /// <summary>False: not in this frame.</summary>
    private bool Take(in Hand.Happening one)
    {
        var finger = Find(one.Finger);
        switch (one.What)
        {
            case Hand.What.Press:
                if (finger is { HasGone: true } || (finger == null && !MakeRoom()))
                    return false;
                if (finger == null)
                    Press(one.Finger, one.At);
                break;
            case Hand.What.Move:
                if (finger is { HasJustCome: true } || (finger is { IsResting: true } && !Rouse(finger, one.At)))
                    return false;
                if (finger != null)
                    finger.At = one.At;
                if (finger is { HasGone: false, IsResting: false })
                    Watch(finger); // before another one comes and takes it for a hand that lies there
                if (FirstFinger == one.Finger || (FirstFinger == null && one.Finger == 0 && finger == null))
                    At = one.At;
                break;
            case Hand.What.Release or Hand.What.LetGo:
                if (finger is { HasJustCome: true })
                    return false;
                if (finger is { IsResting: true })
                    finger.HasGone = true;
                else if (finger is { HasGone: false })
                    Release(finger, one.At, clicks: one.What == Hand.What.Release);
                break;
            case Hand.What.LoseFocus:
                foreach (var other in held)
                    if (other.HasJustCome)
                        return false;
                for (int i = 0; i < held.Count; i++)
                    if (held[i].IsResting)
                        held[i].HasGone = true;
                    else if (!held[i].HasGone)
                        Release(held[i], held[i].At, clicks: false);
                break;
        }
        return true;
    }

    private bool Turn(in Hand.Stroke stroke)
    {
        var (key, isDown) = stroke;
        if (isDown is not { } down)
        {
            if (keysChanged == 0)
                KeysDown = 0;
            return keysChanged == 0;
        }
        ulong bit = Bit(key);
        if (key == Key.None || (KeysDown & bit) != 0 == down)
            return true; // a held key repeats itself
        if ((keysChanged & bit) != 0)
            return false;
        keysChanged |= bit;
        KeysDown ^= bit;
        if (down)
            KeysWentDown |= bit;
        return true;
    }

    private void Press(int id, Vector2 at, bool isAnew = false)
    {
        var finger = spares.TryPop(out var spare) ? spare : new();
        held.Add(finger);
        var meant = FirstFinger == null ? PlaceFor(at) : at; // a stray finger beside something means nothing
        (finger.Led, finger.Moved, at) = (meant - at, 0, meant);
        (finger.Id, finger.At, finger.PressedAt, finger.Told, finger.Before) = (id, at, at, at, at);
        (finger.HasJustCome, finger.HasGone, finger.IsDragging) = (true, false, false);
        (finger.IsResting, finger.HasMoved) = (false, false);
        Stand(finger);
        finger.On = Topmost(at);

        var presser = TouchKind.Press.Handler(finger.On.Object);
        finger.IsHidden = presser?.Get<ITakesPress>() != null;
        finger.MeansIt = MeansIt(at, finger.On.Object);
        if (!finger.IsHidden && TakeTheLead(finger))
        {
            FirstFinger = id;
            At = at;
            (WentDown, BeganAnew) = (true, isAnew);
        }
        Count();

        var touch = Tell(finger);
        Enter(finger, finger.On.Object, touch);
        TouchKind.Press.Send(presser, touch);

        // found now, after whoever was pressed has perhaps taken it into another hand
        var on = finger.On.Object;
        finger.Released = TouchKind.Release.Handler(on);
        finger.Clicked = TouchKind.Click.Handler(on);
        finger.BeganDrag = TouchKind.BeginDrag.Handler(on);
        finger.Dragged = TouchKind.Drag.Handler(on);
        finger.EndedDrag = TouchKind.EndDrag.Handler(on);
        finger.Rubbed = TouchKind.Rub.Handler(on);
        finger.Patience =
            on?.GetAbove<IHeldDown>() != null ? Holding
            : finger.Clicked != null ? Busy
            : Plain;
        var chosen = TouchKind.Select.Handler(on);
        if (chosen != Selected)
            TouchKind.Select.Send(chosen, touch);
        Selected = chosen;
    }

    /// <summary>Once a frame for each finger on the screen.</summary>
    private void Move(Held finger)
    {
        var over = finger.HasJustCome && finger.At == finger.PressedAt ? finger.On.Object : Topmost(finger.At).Object;
        Enter(finger, over, Tell(finger));
        if (finger.At == finger.Told)
            return;
        if (!finger.IsDragging)
        {
            if (Vector2.Distance(finger.At, finger.PressedAt) < DragThreshold)
                return;
            finger.IsDragging = true;
            TouchKind.BeginDrag.Send(finger.BeganDrag, Tell(finger));
        }
        var touch = Tell(finger);
        finger.Told = finger.At;
        TouchKind.Drag.Send(finger.Dragged, touch);
        TouchKind.Rub.Send(finger.Rubbed.Alive() ?? TouchKind.Rub.Handler(over), touch);
    }

    private void Release(Held finger, Vector2 at, bool clicks)
    {
        finger.At = at;
        Move(finger);
        finger.HasGone = true;
        if (FirstFinger == finger.Id)
        {
            FirstFinger = null;
            At = at;
            (WentUp, WasLifted) = (true, clicks);
        }
        Count();

        var touch = Tell(finger) with { WasLifted = clicks };
        TouchKind.Release.Send(finger.Released, touch);
        // a drag of something else, like the page that a button lies on, is no click
        bool wasDragged = finger.IsDragging && finger.Dragged != null && finger.Dragged != finger.Clicked;
        if (
            clicks
            && !wasDragged
            && finger.Clicked != null
            && TouchKind.Click.Handler(Topmost(at).Object) == finger.Clicked
        )
            TouchKind.Click.Send(finger.Clicked, touch);
        if (finger.IsDragging)
            TouchKind.EndDrag.Send(finger.EndedDrag, touch);
        Enter(finger, null, touch);
    }

    /// <summary>From what the finger was over to what it is over now.</summary>
    private static void Enter(Held finger, SceneObject? over, in Touch touch)
    {
        var entered = TouchKind.Enter.Handler(over);
        var left = TouchKind.Leave.Handler(over);
        if (finger.Left != left)
            TouchKind.Leave.Send(finger.Left, touch);
        bool isNew = finger.Entered != entered;
        (finger.Entered, finger.Left) = (entered, left);
        if (!isNew)
            return;
        if (entered?.GetAbove<IHeldDown>() != null)
            finger.Patience = Holding; // it may have lain there before that could be held
        TouchKind.Enter.Send(entered, touch with { Object = over! });
    }

    private static Touch Tell(Held finger)
    {
        var (thing, point, view) = finger.On;
        if (view is null)
            point = new(finger.At, 0); // on the screen a point of the world is a pixel
        else if (finger.At != finger.PressedAt && !view.IsDestroyed)
            point = view.FromScreen(new(finger.At, view.ToScreen(point).Z));
        return new(finger.Id, finger.At, finger.At - finger.Told, thing, point, finger.PressedAt);
    }

    private Aimed Topmost(Vector2 at)
    {
        aim.Find(at, below);
        return below.Count > 0 ? below[0] : default;
    }

    private Held? Find(int id)
    {
        foreach (var finger in held)
            if (finger.Id == id)
                return finger;
        return null;
    }

    private void Count()
    {
        Fingers.Clear();
        foreach (var finger in held)
            if (finger is { IsHidden: false, HasGone: false, IsResting: false })
                Fingers.Add(new(finger.Id, finger.At, finger.At - finger.Before));
    }

    private void Clear()
    {
        for (int i = held.Count - 1; i >= 0; i--)
        {
            var finger = held[i];
            (finger.HasJustCome, finger.Before) = (false, finger.At);
            if (!finger.HasGone)
                continue;
            held.RemoveAt(i);
            Forget(finger);
            spares.Push(finger);
        }
    }

    private static void Forget(Held finger) =>
        (
            finger.On,
            finger.Released,
            finger.Clicked,
            finger.BeganDrag,
            finger.Dragged,
            finger.EndedDrag,
            finger.Rubbed
        ) = (default, null, null, null, null, null, null);
}

public sealed partial class Game
{
    internal Touches Touches { get; } = new();

    partial void ReadInput() => Touches.Read(Hand);
}
