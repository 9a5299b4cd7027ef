namespace Engine;

/// <summary>
/// Several small children at once, a hand that lies on the glass, a parent who looks something up, a window that is pulled
/// about, a computer that stutters and sleeps. Whoever runs the frames calls <see cref="Next"/> before each of them. The same
/// seed does the same.
/// </summary>
public sealed class WildHands(int seed)
{
    private const float Frame = 1 / 60f;
    private const int Fingers = 3;

    // one in so many frames
    private const int Disturbance = 150;
    private const int ChangeOfMind = 60;
    private const int MoodLasts = 400;
    private const int HandStays = 1000; // on the glass, or away from it

    private static readonly Vector2 least = new(480, 360),
        largest = new(2000, 1200); // windows

    private enum Deed
    {
        Tap,
        Drag,
        Rub,
        Hold,
    }

    private struct Finger
    {
        public Deed Deed;
        public int Left; // frames until it lets go
        public Vector2 At,
            Goal;
    }

    private readonly Random random = new(seed);
    private readonly Finger[] fingers = new Finger[Fingers];
    private readonly Palm palm = new(Fingers);
    private readonly Sighting sighting = new();
    private float eagerness = 0.1f; // how soon a free finger presses again
    private Deed? favourite;
    private bool isAway; // another window is in front

    private static readonly Key[] keys = [Key.Space, Key.Enter, Key.Left, Key.Right, Key.Escape];

    /// <summary>Answers how many seconds the frame lasts. `canLeave`: also by Escape.</summary>
    public float Next(bool canLeave = true)
    {
        if (random.Next(MoodLasts) == 0)
        {
            eagerness = MathF.Pow(random.NextSingle(), 2);
            favourite = random.Next(3) == 0 ? null : (Deed)random.Next(4);
        }
        for (int i = 0; i < Fingers; i++)
            if (fingers[i].Left > 0)
                GoOn(i);
            else if (random.NextSingle() < eagerness / (1 + 2 * i))
                Begin(i);
        palm.Tremble();
        if (random.Next(HandStays) == 0)
            MovePalm();
        return random.Next(Disturbance) == 0 ? Disturb(canLeave) : Frame;
    }

    /// <summary>Everybody lets go, but for a hand that lies there, and a grown-up puts the window right.</summary>
    public void Rest(Vector2 window)
    {
        for (int i = 0; i < Fingers; i++)
            if (fingers[i].Left > 0)
                Game.Current.Hand.Release(i, fingers[i].At);
        Array.Clear(fingers);
        if (isAway)
            Game.Current.Focus(true);
        isAway = false;
        bool stays = palm.Lies;
        palm.Lift();
        Window.Size = window;
        if (stays)
            MovePalm();
    }

    /// <summary>Away, or anywhere along the edges.</summary>
    private void MovePalm()
    {
        float along = random.NextSingle(),
            beside = random.Next(2) == 0 ? 0.03f : 0.97f;
        if (palm.Lies)
            palm.Lift();
        else
            palm.LieDown(random.Next(2) == 0 ? new(along, beside) : new(beside, along));
    }

    private void Begin(int number)
    {
        ref var finger = ref fingers[number];
        finger.At = Somewhere();
        finger.Goal = Somewhere();
        finger.Deed = favourite ?? (Deed)random.Next(4);
        finger.Left = finger.Deed switch
        {
            Deed.Tap => random.Next(5),
            Deed.Hold => random.Next(30, 500),
            _ => random.Next(4, 150),
        };
        Game.Current.Hand.Press(number, finger.At);
        if (finger.Left == 0)
            Game.Current.Hand.Release(number, finger.At); // shorter than a frame
    }

    private void GoOn(int number)
    {
        ref var finger = ref fingers[number];
        if (finger.Deed is Deed.Drag or Deed.Rub)
        {
            finger.At = Vector2.Lerp(finger.At, finger.Goal, Math.Min(1, 3f / finger.Left));
            if (finger.Deed == Deed.Rub)
                finger.At += Window.Size.Y / 20 * new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
            Game.Current.Hand.Move(number, finger.At);
        }
        if (random.Next(ChangeOfMind) == 0)
            finger.Goal = Somewhere();
        if (--finger.Left <= 0)
            Game.Current.Hand.Release(number, finger.At);
    }

    private float Disturb(bool canLeave)
    {
        var game = Game.Current;
        switch (random.Next(8))
        {
            case < 2:
                return 0.2f + 1.8f * random.NextSingle();
            case < 4:
                var key = keys[random.Next(canLeave ? keys.Length : keys.Length - 1)];
                game.Hand.KeyDown(key);
                game.Hand.KeyUp(key);
                break;
            case 4:
                var size = Vector2.Lerp(least, largest, random.NextSingle());
                Window.Size = Vector2.Round(size * new Vector2(1, 0.6f + 1.4f * random.NextSingle())); // some stand upright
                break;
            case 5:
                LoseHold();
                game.Focus(!isAway);
                isAway = !isAway;
                break;
            case 6:
                LoseHold();
                game.Pause(true);
                game.Pause(false);
                break;
            case 7:
                game.LackMemory();
                break;
        }
        return Frame;
    }

    private void LoseHold()
    {
        palm.Lift();
        Game.Current.Hand.LoseFocus();
        Array.Clear(fingers);
    }

    /// <summary>Mostly on something that answers, also beyond the window's edge.</summary>
    private Vector2 Somewhere()
    {
        if (random.Next(3) > 0)
        {
            var things = Scenes
                .Active.All<Component>()
                .Where(one => TouchKind.IsAnsweredBy(one.Object))
                .Select(one => one.Object)
                .Distinct()
                .ToArray();
            if (things.Length > 0)
                try
                {
                    return sighting.Find(things[random.Next(things.Length)]).Middle;
                }
                catch (ScriptException) { } // nobody sees it
        }
        return new Vector2(random.NextSingle() * 1.2f - 0.1f, random.NextSingle() * 1.2f - 0.1f) * Window.Size;
    }
}
