using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: leads pieces to their places, with a broad side below. A slice that other food has covered slips out
/// and comes to lie on top.
/// </summary>
internal sealed class SlidingFood : Component
{
    // seconds
    private const float SlideTime = 0.15f;
    private const float LieDownTime = 0.3f;
    private const float Soft = 0.06f; // nothing stops with a jerk
    private const float Flight = 0.7f; // food in a pan that is tossed or pushed is left alone

    private const float Climb = 0.6f; // speed upwards at most, at the pan's wall

    // of what covers a slice
    private const float Near = 0.05f;
    private const float Thick = 0.035f;

    public bool IsFlying => Time.Now - moved <= Flight;

    /// <summary>When the food lies in the pan again after the last toss or push.</summary>
    public float Landing => moved + Flight;

    private readonly List<Slide> slides = [];
    private float moved = float.NegativeInfinity;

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

    /// <summary>The spatula lifts nothing.</summary>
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
            var way = (slide.To - slide.Piece.Spot()) / left;
            var up = Vector3.Transform(Vector3.UnitY, slide.Piece.WorldTurn);
            float rise = slide.Top is { } top ? (top - slide.Piece.At.Y) / left : Math.Min(body.Speed.Y, Climb);
            body.Speed = new(way.X, rise, way.Y);
            body.Spinning = Vector3.Cross(up, up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY) / SlideTime;
            slide.Left -= GameTime.FixedStep;
            slides[i] = slide;
        }
    }

    public void Push(SceneObject piece, Vector2 seat) =>
        Begin(piece, seat, SlideTime, isHidden: piece.Get<FallsFlat>() != null && IsCovered(piece));

    public void LayDown(SceneObject slice, Vector2 seat) => Begin(slice, seat, LieDownTime, isHidden: true);

    public bool IsCovered(SceneObject slice) => TopOf(slice.Spot()) > slice.At.Y + Thick;

    private void Begin(SceneObject piece, Vector2 seat, float seconds, bool isHidden)
    {
        int known = slides.Count - 1;
        while (known >= 0 && slides[known].Piece != piece)
            known--;
        var slide = new Slide
        {
            Piece = piece,
            To = seat,
            Left = seconds,
        };
        if (isHidden || (known >= 0 && slides[known].Top != null))
        {
            slide.Top = TopOf(seat);
            piece.Get<Collider>()!.IsZone = true; // it slips out between the others
        }
        if (known >= 0)
            slides[known] = slide;
        else
            slides.Add(slide);
    }

    private void LetGo()
    {
        foreach (var slide in slides)
            End(slide);
        slides.Clear();
        moved = Time.Now;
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
        string below = pieces[0].Kind();
        float top = PanShape.Seen(place.Length()) + Thick;
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Kind() == below && Vector2.Distance(pieces[i].Spot(), place) < Near)
                top = Math.Max(top, pieces[i].At.Y + Thick);
        return top;
    }
}
