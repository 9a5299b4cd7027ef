namespace Engine;

/// <summary>What one finger does, a step for each frame. It goes the way of every real finger: through <see cref="Hand"/>.</summary>
internal sealed class Gestures(int finger)
{
    private const float Turns = 2; // circles a second while it rubs

    private readonly Sighting sighting = new();
    private Vector2 at;
    private float reach;

    public bool IsDown { get; private set; }
    private static Hand Hand => Game.Current.Hand;

    public Routine Press(Spot spot, bool aims = true)
    {
        (at, reach) = aims ? sighting.Aim(spot) : sighting.Find(spot);
        Hand.Press(finger, at);
        IsDown = true;
        yield return null;
    }

    public Routine MoveTo(Spot spot, float seconds)
    {
        var from = at;
        for (float start = Time.Real, part = 0; part < 1; )
        {
            // the goal may move meanwhile, and the last frame ends on it
            part = seconds <= 0 ? 1 : Math.Min((Time.Real - start + Time.RealDelta) / seconds + 1e-4f, 1); // sums of frames fall short by a hair
            Move(Vector2.Lerp(from, sighting.Find(spot).Middle, part));
            yield return null;
        }
    }

    public Routine Rub(float seconds)
    {
        var middle = at;
        float radius = Math.Max(reach / 3, Pointer.DragThreshold * 2);
        for (float start = Time.Real, gone = 0; gone < seconds - 1e-4f; gone = Time.Real - start)
        {
            var (sin, cos) = MathF.SinCos(gone * Turns * 2 * MathF.PI);
            Move(middle + radius * new Vector2(cos, sin));
            yield return null;
        }
    }

    public static Routine Rest(float seconds)
    {
        for (float start = Time.Real; Time.Real - start < seconds - 1e-4f; )
            yield return null;
    }

    public Routine Release()
    {
        if (!IsDown)
            yield break;
        Hand.Release(finger, at);
        IsDown = false;
        yield return null;
    }

    public static Routine Type(Key key)
    {
        Hand.KeyDown(key);
        yield return null;
        Hand.KeyUp(key);
        yield return null;
    }

    private void Move(Vector2 to) => Hand.Move(finger, at = to);
}
