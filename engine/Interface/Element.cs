namespace Engine;

public enum Align
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Middle,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>
/// A rectangle of the interface, in units of its canvas, y up. Anchors are shares of the parent's rectangle: where both
/// are the same the element keeps its <see cref="Size"/>, else it stretches with the parent. Turn and scale are the object's.
/// Its pivot stands where the object stands: moving one moves the other.
/// </summary>
public class Element : Component
{
    private Vector2 anchorLow = new(0.5f),
        anchorHigh = new(0.5f),
        pivot = new(0.5f),
        size = new(100),
        place;
    private Vector2 origin; // in the parent: from here `place` counts
    private Vector2 stood; // where the object was put; elsewhere by now, game code has moved it
    private bool coversCanvas; // on the canvas's own object there is nothing to choose
    private bool? takesFinger;

    public Vector2 AnchorLow
    {
        get => anchorLow;
        set => Change(ref anchorLow, value);
    }
    public Vector2 AnchorHigh
    {
        get => anchorHigh;
        set => Change(ref anchorHigh, value);
    }
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>Its own size; of a stretched side, how much it is larger than its anchors span.</summary>
    public Vector2 Size
    {
        get => size;
        set => Change(ref size, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 Place
    {
        get
        {
            Notice();
            return place;
        }
        set => Change(ref place, value);
    }

    /// <summary>From the anchors to its corners.</summary>
    public Vector2 OffsetLow
    {
        get => Place - size * pivot;
        set
        {
            var more = OffsetLow - value;
            place -= more * (Vector2.One - pivot);
            Size += more;
        }
    }

    public Vector2 OffsetHigh
    {
        get => Place + size * (Vector2.One - pivot);
        set
        {
            var more = value - OffsetHigh;
            place += more * pivot;
            Size += more;
        }
    }

    /// <summary>Around its pivot.</summary>
    public Area Area { get; private set; } = new(-50, -50, 100, 100);
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>Does a finger meet it? Unless told, it does if something on its object answers fingers.</summary>
    public bool TakesFinger
    {
        get => takesFinger ?? TouchKind.IsAnsweredBy(Object);
        set => takesFinger = value;
    }

    /// <summary>At a corner, a side or the middle of its parent, `place` away from there.</summary>
    public void PutAt(Align spot, Vector2 place = default)
    {
        AnchorLow = AnchorHigh = spot.Share;
        Place = place;
    }

    /// <summary>As large as its parent, but for an edge.</summary>
    public void Cover(float edge = 0)
    {
        (AnchorLow, AnchorHigh) = (Vector2.Zero, Vector2.One);
        (OffsetLow, OffsetHigh) = (new(edge), new(-edge));
    }

    /// <summary>A place on the screen, in pixels, as a place in this element.</summary>
    public Vector2 FromScreen(Vector2 pixel) =>
        Meet(Canvas.RayAt(Canvas, pixel), out var place, out _) ? place : default;

    public Vector2 ToScreen(Vector2 place) => Canvas.ToPixel(Canvas, ToWorld(place));

    public Vector3 ToWorld(Vector2 place) => Object.ToWorld(new(place, 0));

    public Tween PlaceTo(Vector2 place, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => Place, (from, t) => Place = from + (place - from) * t);

    public Tween SizeTo(Vector2 size, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => Size, (from, t) => Size = from + (size - from) * t);

    // ---- inside

    /// <summary>Where a ray meets its plane, inside or outside of its area.</summary>
    internal bool Meet(in Ray ray, out Vector2 place, out float distance)
    {
        ref readonly var m = ref Object.Matrix;
        Vector3 right = new(m.M11, m.M12, m.M13),
            up = new(m.M21, m.M22, m.M23),
            from = ray.From - m.Translation;
        var normal = Vector3.Cross(right, up);
        float facing = Vector3.Dot(normal, ray.Way),
            flatness = normal.LengthSquared();
        (place, distance) = (default, 0);
        if (facing * facing <= 1e-10f * flatness)
            return false; // seen from its edge, or shrunk to nothing
        distance = -Vector3.Dot(normal, from) / facing;
        var at = from + distance * ray.Way;
        place =
            new Vector2(Vector3.Dot(Vector3.Cross(at, up), normal), Vector3.Dot(Vector3.Cross(right, at), normal))
            / flatness;
        return distance >= 0;
    }

    /// <summary>After a change of what is around it.</summary>
    internal void Settle()
    {
        Notice();
        Arrange();
    }

    internal override void Hung(bool keptPlace)
    {
        if (Object.Get<Element>() is { } first && first != this)
            throw new InvalidOperationException(
                $"\"{Object.Name}\" is a {first.GetType().Name} already: put the {GetType().Name} on an object below it."
            );
        if (!keptPlace)
            Notice();
        Arrange(keptPlace);
    }

    internal override void CopiedFrom(Component original)
    {
        var other = (Element)original;
        other.Notice();
        (anchorLow, anchorHigh, pivot, size, place) = (
            other.anchorLow,
            other.anchorHigh,
            other.pivot,
            other.size,
            other.place
        );
        (origin, stood, coversCanvas, takesFinger, Area) = (
            other.origin,
            other.stood,
            other.coversCanvas,
            other.takesFinger,
            other.Area
        );
        Object.Pose = other.Object.Pose;
    }

    private void Change(ref Vector2 value, Vector2 to)
    {
        Notice();
        value = to;
        Arrange();
    }

    private void Notice()
    {
        if (Object is null || coversCanvas)
            return;
        var at = new Vector2(Object.At.X, Object.At.Y);
        if (at == stood)
            return;
        stood = at;
        place = at - origin;
    }

    private void Arrange(bool keepsPlace = false)
    {
        var (corner, room) = (Vector2.Zero, Vector2.Zero);
        if (Object is not null)
        {
            var canvas = Object.Get<Canvas>();
            coversCanvas = canvas is not null;
            if (canvas is not null)
                (anchorLow, anchorHigh, pivot, size, place) = (new(0.5f), new(0.5f), new(0.5f), canvas.Size, default);
            else if (Object.Parent is { } parent)
                (corner, room) = parent.Get<Element>()?.Area ?? parent.Get<Canvas>()?.Area ?? default;
        }

        var span = anchorHigh - anchorLow;
        origin = corner + room * (anchorLow + span * pivot);
        if (Object is not null && !coversCanvas)
        {
            var at = Object.At;
            if (keepsPlace)
                place = new Vector2(at.X, at.Y) - origin;
            else if (new Vector2(at.X, at.Y) != origin + place)
                Object.At = new(origin + place, at.Z);
            stood = new(Object.At.X, Object.At.Y);
        }

        var whole = room * span + size;
        var area = new Area(-whole * pivot, whole);
        if (area == Area)
            return;
        Area = area;
        if (Object is not null)
            SettleBelow(Object);
    }

    internal static void SettleBelow(SceneObject parent)
    {
        for (int i = 0; i < parent.Children.Count; i++)
            parent.Children[i].Get<Element>()?.Settle();
    }
}

public static class Alignment
{
    extension(Align align)
    {
        /// <summary>Of a rectangle: (0, 0) is its lower left corner.</summary>
        public Vector2 Share => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
    }
}
