namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// The finger that cuts, as <see cref="Pointer"/> tells of the first one. Children hold the board with one hand and cut with
/// the other: a finger that rests leaves the knife to the next one. Of two that come side by side the one on the line cuts.
/// </summary>
public static class KnifeHand
{
    private const float Rest = 0.25f; // seconds without a move

    private static readonly PerGame<CuttingFinger> hand = new(() => new());

    public static bool IsDown => Now.Finger != null;
    public static bool WentDown => Now.WentDown;
    public static bool WentUp => Now.WentUp;
    public static Vector2 At => Now.At;

    /// <summary>The strip along the line that is to be cut next.</summary>
    public static void Await(Element line) => hand.Value.Line = line;

    private static CuttingFinger Now
    {
        get
        {
            var now = hand.Value;
            now.Follow();
            return now;
        }
    }

    private sealed class CuttingFinger
    {
        public int? Finger;
        public bool WentDown,
            WentUp;
        public Vector2 At;
        public Element? Line;

        private int frame,
            fingers;
        private int? next; // takes over
        private Vector2 rests; // where the finger that cuts has come to rest
        private float since; // and when

        /// <summary>Once a frame.</summary>
        public void Follow()
        {
            if (frame == Time.Frame)
                return;
            frame = Time.Frame;
            WentDown = WentUp = false;
            if (Finger is { } cutting)
                Go(On(cutting));
            else if ((On(next) ?? Moving()) is { } one)
                Take(one);
            else
                At = Pointer.At;
            fingers = Pointer.Count;
        }

        private void Go(Finger? cutting)
        {
            if (cutting is not { } finger)
            {
                if (Pointer.WentUp)
                    At = Pointer.At;
                LetGo();
                return;
            }
            At = finger.At;
            if (Vector2.Distance(At, rests) > Pointer.DragThreshold)
                (rests, since) = (At, Time.Real);
            if (Moving(except: finger.Id) is not { } other)
                return;
            bool cameWithIt = Pointer.Count > fingers && IsOnLine(other) && !IsOnLine(finger);
            if (Time.Real - since < Rest && !cameWithIt)
                return;
            next = other.Id;
            LetGo();
        }

        private void Take(Finger one)
        {
            (Finger, At, rests, since, next) = (one.Id, one.At, one.At, Time.Real, null);
            WentDown = true;
        }

        private void LetGo() => (Finger, WentUp) = (null, true);

        private static Finger? On(int? id)
        {
            foreach (var finger in Pointer.Fingers)
                if (finger.Id == id)
                    return finger;
            return null;
        }

        /// <summary>The finger that moves, or one that has just come; on the line rather than beside it.</summary>
        private Finger? Moving(int? except = null)
        {
            Finger? found = null;
            for (int i = Pointer.Count - 1; i >= 0; i--)
            {
                var finger = Pointer.Fingers[i];
                if (finger.Id == except || (i < fingers && finger.Way == Vector2.Zero))
                    continue;
                if (IsOnLine(finger))
                    return finger;
                found ??= finger;
            }
            return found;
        }

        /// <summary>Or above or below it.</summary>
        private bool IsOnLine(Finger finger) =>
            Line.Alive() is { IsActive: true } strip
            && MathF.Abs(strip.FromScreen(finger.At).X) <= strip.Area.Size.X / 2;
    }
}
