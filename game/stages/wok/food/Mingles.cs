using Kitchen.Blocks.Food;
using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: with each stroke of the spatula what came last slides aside and fans out over the rest. Every kind
/// spreads over the whole pan, so they get between one another. Food that has the pan for itself spreads, too.
/// </summary>
public sealed class Mingles : Component
{
    private const float Stroke = 0.12f; // of the spatula, from one push to the next
    private const float Reach = 0.24f; // around it
    private const float Wide = 0.21f; // so far from the middle pieces come to lie, long ones less...
    private const float OffTheWall = 0.17f; // ...and slices: on the wall one would see their edge
    private const float OnTheWall = 0.17f; // what has been pushed so far up slides back...
    private const float Inside = 0.11f; // ...to here
    private const float InPlace = 0.025f; // so near its place a piece stays
    private const float Highest = 0.2f; // above that it is in the air
    private const float Flight = 0.7f; // seconds: food in a pan that is tossed or pushed is left alone
    private const float SlideTime = 0.15f; // seconds
    private const float Soft = 0.06f; // seconds: it doesn't stop with a jerk
    private const float Climb = 0.6f; // speed upwards at most, at the pan's wall

    // seconds since the last stroke: between these two, slices that are hidden come out and lie down
    private const float Calm = 0.3f;
    private const float Settled = 2.5f;
    private const float LieDownTime = 0.3f;
    private const float Pause = 0.6f; // from one look to the next: they drop first
    private const float Seen = 0.55f; // cosine: so much of its face looks at the child

    // of what covers a slice
    private const float Near = 0.05f;
    private const float Thick = 0.035f;

    // radians
    private const float TakenAlong = 0.12f; // by each stroke
    private const float NextKind = 1.3f; // two kinds don't lie on each other

    public required DragPan Finger { get; init; }

    private Vector3 last; // of the tool; none while it is out of the pan
    private float way,
        turned; // radians

    private readonly List<Slide> slides = [];
    private float moved = float.NegativeInfinity,
        stirred = float.NegativeInfinity,
        looked = float.NegativeInfinity;

    private struct Slide
    {
        public SceneObject Piece;
        public Vector2 To;
        public float Left; // seconds
        public float? Top; // where it comes to lie, if other food has covered it
    }

    protected override void Created()
    {
        this.Hear(GNotify.Messages.STF_PAN_ROLL, LetGo);
        this.Hear(GNotify.Messages.STF_PAN_MOVE, LetGo);
    }

    private void LetGo()
    {
        foreach (var slide in slides)
            End(slide);
        slides.Clear();
        moved = Time.Now;
    }

    /// <summary>It is led there, with a broad side below. The spatula lifts nothing.</summary>
    protected override void FixedStep()
    {
        for (int i = slides.Count - 1; i >= 0; i--)
        {
            var slide = slides[i];
            if (
                slide.Left <= 0
                || slide.Piece == null
                || slide.Piece.Parent != Object
                || slide.Piece.Get<Body>() is not { IsHeld: false } body
            )
            {
                End(slide);
                slides.RemoveAt(i);
                continue;
            }
            float left = Math.Max(slide.Left, Soft);
            var way = (slide.To - Flat(slide.Piece.At)) / left;
            var up = Vector3.Transform(Vector3.UnitY, slide.Piece.WorldTurn);
            float rise = slide.Top is { } top ? (top - slide.Piece.At.Y) / left : Math.Min(body.Speed.Y, Climb);
            body.Speed = new(way.X, rise, way.Y);
            body.Spinning = Vector3.Cross(up, up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY) / SlideTime;
            slide.Left -= GameTime.FixedStep;
            slides[i] = slide;
        }
    }

    protected override void Update()
    {
        var tool = Finger.colliderObj;
        var now = tool.IsOn ? Object.ToLocal(tool.WorldAt) : default;
        if (now != default && last != default)
            way += Vector3.Distance(now, last);
        if (way >= Stroke && Time.Now - moved > Flight)
        {
            way = 0;
            turned += TakenAlong * MathF.Sign(last.Z * now.X - last.X * now.Z);
            Spread(now);
        }
        last = now;
        if (tool.IsOn)
            stirred = Time.Now;
        float still = Time.Now - Math.Max(stirred, moved + Flight);
        if (still is > Calm and < Settled && Time.Now - looked > Pause)
            LayDown();
    }

    private void Spread(Vector3 tool)
    {
        var pieces = Object.Children;
        bool isAlone = AreAlike(pieces);
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (
                piece.At.Y > Highest
                || Flat(piece.At - tool).Length() > Reach
                || piece.Get<StirFryFoodShake>() is not { IsOn: true }
            )
                continue;
            var at = Flat(piece.At);
            bool isBelow = !isAlone && KindOf(piece) == KindOf(pieces[0]);
            if (isBelow && at.Length() < OnTheWall)
                continue;
            var seat = piece.Get<SideBySide>()?.Seat ?? (isBelow ? Vector2.Normalize(at) * Inside : Seat(i));
            if (Vector2.Distance(seat, Flat(piece.At)) > InPlace)
                Push(piece, seat);
        }
    }

    /// <summary>Slices that stand on their edge or lie below other food get their place on top.</summary>
    private void LayDown()
    {
        looked = Time.Now;
        var pieces = Object.Children;
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Get<FallsFlat>() != null && pieces[i].At.Y < Highest && IsHidden(pieces[i]))
                Push(pieces[i], Seat(i), liesDown: true);
    }

    private bool IsHidden(SceneObject slice)
    {
        var up = Vector3.Transform(Vector3.UnitY, slice.WorldTurn);
        var toChild = Vector3.Normalize(Camera.Object.WorldAt - slice.WorldAt);
        return MathF.Abs(Vector3.Dot(up, toChild)) < Seen || IsCovered(slice);
    }

    private bool IsCovered(SceneObject slice) => TopOf(Flat(slice.At)) > slice.At.Y + Thick;

    private void Push(SceneObject piece, Vector2 seat, bool liesDown = false)
    {
        var slide = new Slide
        {
            Piece = piece,
            To = seat,
            Left = liesDown ? LieDownTime : SlideTime,
        };
        int known = slides.Count - 1;
        while (known >= 0 && slides[known].Piece != piece)
            known--;
        if (known >= 0)
            slide.Top = slides[known].Top;
        if (piece.Get<FallsFlat>() != null && (slide.Top != null || liesDown || IsCovered(piece)))
        {
            slide.Top = TopOf(seat);
            piece.Get<Collider>()!.IsZone = true; // it slips out between the others
        }
        if (known >= 0)
            slides[known] = slide;
        else
            slides.Add(slide);
    }

    private static void End(Slide slide)
    {
        if (slide.Top != null)
            slide.Piece.Alive()?.Get<Collider>()!.IsZone = false;
    }

    /// <summary>Of the food that was in the pan first.</summary>
    private float TopOf(Vector2 place)
    {
        var pieces = Object.Children;
        string below = KindOf(pieces[0]);
        float top = PanShape.Seen(place.Length()) + Thick;
        for (int i = 0; i < pieces.Count; i++)
            if (KindOf(pieces[i]) == below && Vector2.Distance(Flat(pieces[i].At), place) < Near)
                top = Math.Max(top, pieces[i].At.Y + Thick);
        return top;
    }

    /// <summary>Where a piece belongs when its kind lies spread over the pan.</summary>
    private Vector2 Seat(int number)
    {
        var pieces = Object.Children;
        string kind = KindOf(pieces[number]);
        int first = number,
            before = 0,
            all = 0;
        for (int i = pieces.Count - 1; i >= 0; i--)
        {
            if (KindOf(pieces[i]) != kind)
                continue;
            first = i;
            all++;
            if (i < number)
                before++;
        }
        var (sin, cos) = MathF.SinCos(turned + NextKind * first);
        var size = pieces[number].Get<Renderer>()!.Mesh.Bounds.Size * pieces[number].Scale;
        float wide = pieces[number].Get<FallsFlat>() != null ? OffTheWall : Wide;
        var seed = (wide - MathF.Abs(size.X - size.Z) / 4) * Sunflower.Seed(before, all);
        return new(seed.X * cos - seed.Y * sin, seed.X * sin + seed.Y * cos);
    }

    private static bool AreAlike(IReadOnlyList<SceneObject> pieces)
    {
        for (int i = 1; i < pieces.Count; i++)
            if (KindOf(pieces[i]) != KindOf(pieces[0]))
                return false;
        return true;
    }

    private static Vector2 Flat(Vector3 way) => new(way.X, way.Z);

    private static string KindOf(SceneObject piece) => piece.Get<StirFrySpecialTag>()?.tags[0] ?? "";
}
