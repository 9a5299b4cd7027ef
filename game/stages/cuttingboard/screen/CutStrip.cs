using Kitchen.Foundation.Input;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// The strip along a cut line. Small hands begin above the food and end far below it, or saw to and fro, without lifting the
/// finger: a swipe is the part of the way that lies on the strip, and it is over where the finger leaves it or turns back.
/// </summary>
public sealed class CutStrip : Component
{
    public required SlideInputReceiver Receiver { get; init; }
    public required CutlineController Line { get; init; }

    private Element strip = null!;
    private Vector2 last; // where the finger was, in pixels
    private Vector2 began, // where the swipe begins
        aside, // the last place before it went up or down the line
        farthest; // its farthest place along the line
    private Vector2? leftAt; // told a frame later than where it came in, however fast it was

    protected override void Created() => strip = Object.Get<Element>()!;

    protected override void SwitchedOn()
    {
        KnifeHand.Await(strip);
        (last, leftAt) = (KnifeHand.At, null);
    }

    protected override void SwitchedOff()
    {
        if (Receiver.isPointerDown)
            Tell(isDown: false, last);
    }

    protected override void Update()
    {
        if (leftAt is { } end)
        {
            Tell(isDown: false, end);
            leftAt = null;
        }
        if (KnifeHand.WentDown)
            last = KnifeHand.At;
        if (KnifeHand.IsDown || KnifeHand.WentUp)
            Follow(last, KnifeHand.At);
        last = KnifeHand.At;
        if (Receiver.isPointerDown)
            Line.Show(Math.Clamp((strip.FromScreen(last) - strip.Area.Corner).Y / strip.Area.Size.Y, 0, 1));
    }

    private void Follow(Vector2 from, Vector2 to)
    {
        bool isOn = Crosses(strip.FromScreen(from), strip.FromScreen(to), out float enters, out float leaves);
        if (!Receiver.isPointerDown)
        {
            if (!isOn || (KnifeHand.WentUp && from == to))
                return;
            began = aside = farthest = Vector2.Lerp(from, to, enters);
            Tell(isDown: true, began);
            if (leaves < 1 || KnifeHand.WentUp)
                leftAt = Vector2.Lerp(from, to, leaves);
        }
        else if (HasTurned(to))
            Tell(isDown: false, farthest);
        else if (!isOn || leaves < 1 || KnifeHand.WentUp)
            Tell(isDown: false, Vector2.Lerp(from, to, isOn ? leaves : 0));
    }

    /// <summary>
    /// Up or down the line; a finger that only trembles hasn't. One that comes from the side, or from the last line, begins its
    /// swipe where it turns into this one.
    /// </summary>
    private bool HasTurned(Vector2 at)
    {
        var up = Vector2.Normalize(strip.ToScreen(Vector2.UnitY) - strip.ToScreen(Vector2.Zero));
        float way = Vector2.Dot(farthest - began, up),
            now = Vector2.Dot(at - began, up),
            least = Pointer.DragThreshold;
        if (MathF.Abs(way) >= least && (way - now) * MathF.Sign(way) >= least)
            return true;
        if (MathF.Abs(way) < least && MathF.Abs(now) >= least)
            Tell(isDown: true, began = aside);
        if (MathF.Abs(now) < least)
            aside = at;
        if (MathF.Abs(now) > MathF.Abs(way))
            farthest = at;
        return false;
    }

    /// <summary>Between which parts of a way it lies on the strip.</summary>
    private bool Crosses(Vector2 from, Vector2 to, out float enters, out float leaves)
    {
        (enters, leaves) = (0, 1);
        var (low, high) = (strip.Area.Corner, strip.Area.High);
        for (int axis = 0; axis < 2; axis++)
        {
            float way = to[axis] - from[axis],
                first = low[axis] - from[axis],
                second = high[axis] - from[axis];
            if (way == 0)
            {
                if (first > 0 || second < 0)
                    return false;
                continue;
            }
            if (way < 0)
                (first, second) = (second, first);
            (enters, leaves) = (MathF.Max(enters, first / way), MathF.Min(leaves, second / way));
        }
        return enters <= leaves;
    }

    /// <summary>Meanwhile the line is eaten up by the knife.</summary>
    private void Tell(bool isDown, Vector2 at)
    {
        if (isDown)
            Line.PauseCutlineAnimation();
        else
            Line.RestartCutlineAnimation();
        Receiver.OnTouchInputReceived(isDown, new(0, at, default, Object, default), Object, 0);
    }
}
