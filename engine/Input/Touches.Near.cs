namespace Engine;

/// <summary>A finger can take it though it handles no touches: it asks <see cref="Pointer"/> itself.</summary>
public interface ITaken
{
    bool CanBeTaken { get; }

    /// <summary>Whatever lies in front of it.</summary>
    bool IsTakenThroughOthers => false;
}

/// <summary>It answers touches, but no finger means it that has something else beside it.</summary>
public interface IBackground;

/// <summary>
/// Small hands press beside things. A finger that meets nothing is led onto the nearest thing that can be taken, and finds
/// back to its own place as it moves.
/// </summary>
internal sealed partial class Touches
{
    private const float NearMiss = 0.06f; // of the window's shorter side
    private const int Rings = 4;
    private const int Spokes = 16;
    private const float WayBack = 3; // as far as it was led, so many times

    private readonly List<Aimed> near = [];
    private readonly List<(Collider Collider, Camera View)> wanted = []; // what answers, close to the finger

    /// <summary>Where a finger that comes down here belongs.</summary>
    private Vector2 PlaceFor(Vector2 at)
    {
        if (Meets(at, isExact: true))
            return at;
        FindWanted(at);
        for (int ring = 1; ring <= Rings && wanted.Count > 0; ring++)
        for (int spoke = 0; spoke < Spokes; spoke++)
        {
            var (sin, cos) = MathF.SinCos(spoke * MathF.Tau / Spokes);
            var there = at + new Vector2(cos, sin) * (NearMiss * Unit * ring / Rings);
            if (IsOnWanted(there) && Meets(there, isExact: false))
                return there;
        }
        return at;
    }

    /// <summary>So that no rays are lost on an empty table.</summary>
    private void FindWanted(Vector2 at)
    {
        wanted.Clear();
        foreach (var collider in Game.Current.Colliders.All)
        {
            var thing = collider.Object;
            if (!(IsTaken(thing, isCovered: false) || Answers(thing)) || aim.CameraFor(thing) is not { } view)
                continue;
            var (middle, size) = collider.Bounds;
            var (seen, side) = (view.ToScreen(middle), view.ToScreen(middle + view.Object.Right * size.Length() / 2));
            float far = Vector2.Distance(at, new(seen.X, seen.Y)) - Math.Abs(side.X - seen.X);
            if (seen.Z > 0 && far < NearMiss * Unit)
                wanted.Add((collider, view));
        }
    }

    private bool IsOnWanted(Vector2 at)
    {
        foreach (var (collider, view) in wanted)
            if (collider.Hit(view.Ray(at), view.Far, out _))
                return true;
        return false;
    }

    /// <summary>What happens to a finger that was led, as if it were where it belongs.</summary>
    private Hand.Happening Shift(in Hand.Happening one)
    {
        if (
            one.What is not (Hand.What.Move or Hand.What.Release or Hand.What.LetGo)
            || Find(one.Finger) is not { } finger
        )
            return one;
        finger.Moved = Math.Max(finger.Moved, Vector2.Distance(one.At, finger.PressedAt - finger.Led));
        return one with { At = one.At + finger.Aside };
    }

    /// <summary>Is there something for a finger? Buttons keep their own area: beside them, only things in the world count.</summary>
    private bool Meets(Vector2 at, bool isExact)
    {
        aim.Find(at, near);
        bool isCovered = false,
            isFelt = false; // by a part of the interface that is as large as the picture: it means no place
        foreach (var (thing, _, _) in near)
        {
            if (thing.Get<Element>() is { } element)
            {
                if (!IsEverywhere(element))
                    return isExact;
                isFelt = true;
                continue;
            }
            if (IsTaken(thing, isCovered) || (!isCovered && !isFelt && Answers(thing)))
                return true;
            isCovered = true;
        }
        return false;
    }

    /// <summary>
    /// Can a finger take, click or drag what it has met? What only answers its press has done so, and what is as large as the
    /// picture means no place.
    /// </summary>
    private bool MeansIt(Vector2 at, SceneObject? on)
    {
        if (on?.Get<Element>() is not { } part || !IsEverywhere(part))
            if ((TouchKind.Click.Handler(on) ?? TouchKind.Drag.Handler(on) ?? TouchKind.Release.Handler(on)) != null)
                return true;
        aim.Find(at, near);
        bool isCovered = false;
        foreach (var (thing, _, _) in near)
        {
            if (thing.Get<Element>() != null)
                continue;
            if (IsTaken(thing, isCovered))
                return true;
            isCovered = true;
        }
        return false;
    }

    private static bool IsEverywhere(Element element)
    {
        var (corner, size) = element.Area;
        var (low, high) = (element.ToScreen(corner), element.ToScreen(corner + size));
        return Vector2.Min(low, Vector2.One) == low && Vector2.Max(high, Window.Size - Vector2.One) == high;
    }

    private static bool Answers(SceneObject thing) =>
        (
            TouchKind.Press.Handler(thing)
            ?? TouchKind.Click.Handler(thing)
            ?? TouchKind.BeginDrag.Handler(thing)
            ?? TouchKind.Drag.Handler(thing)
        )
            is { } one
        && one.Get<IBackground>() is null;

    private static bool IsTaken(SceneObject? thing, bool isCovered)
    {
        for (; thing is not null; thing = thing.Parent)
        for (int i = 0; i < thing.Components.Count; i++)
            if (
                thing.Components[i] is ITaken { CanBeTaken: true } one
                && thing.Components[i].IsActive
                && (!isCovered || one.IsTakenThroughOthers)
            )
                return true;
        return false;
    }
}
