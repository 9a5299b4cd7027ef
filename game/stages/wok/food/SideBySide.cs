using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>
/// On each of a few long pieces. However they are tossed and stirred, they come to lie in a row in the pan, so that one sees how
/// many there are.
/// </summary>
internal sealed class SideBySide : Component
{
    private const float Gap = 1.05f; // from one to the next, in widths
    private const float Shift = 0.012f; // along it, every other one
    private const float Narrow = 0.3f; // so much of its width meets others: each falls between its neighbours

    // seconds: until it is back at its place, until it turns that way, and free after a push of the pan
    private const float Way = 0.05f;
    private const float Slowness = 0.03f;
    private const float Free = 0.4f;

    // degrees for each unit from the middle
    private const float Fans = 20;
    private const float Leans = 90; // as the pan does

    public required int Place { get; init; }
    public required int Count { get; init; }

    /// <summary>Where it belongs in the pan.</summary>
    public Vector2 Seat { get; private set; }

    private float pushed = float.NegativeInfinity;

    protected override void Created()
    {
        float wide = Object.Get<Renderer>()!.Mesh.Bounds.Size.X * Object.Scale.X * StirFryDragFood2.Shrinks;
        this.Hear(GNotify.Messages.STF_PAN_MOVE, () => pushed = Time.Now);
        Seat = new((Place - (Count - 1) / 2f) * Gap * wide, Place % 2 == 0 ? Shift : -Shift);
        Object.Get<BoxCollider>()!.Size *= new Vector3(Narrow, 1, 1);
    }

    /// <summary>Spatula and pan push it aside, then it slides back.</summary>
    protected override void FixedStep()
    {
        if (Object.Get<Body>() is not { IsHeld: false, IsResting: false } body)
            return;
        if (Time.Now - pushed < Free)
            return;
        var aside = Seat - new Vector2(Object.At.X, Object.At.Z);
        const float Part = GameTime.FixedStep / Slowness;
        body.Speed = Vector3.Lerp(body.Speed, new(aside.X / Way, body.Speed.Y, aside.Y / Way), Part);
        body.Spinning = Askew() / Way;
    }

    /// <summary>The shortest turn that lays it along the others: axis times radians.</summary>
    private Vector3 Askew()
    {
        var wanted = World.Turn(new(0, Fans * Seat.X, Leans * Seat.X));
        var way = wanted * Quaternion.Conjugate(Object.Turn);
        var around = wanted * World.Turn(new(0, 180, 0)) * Quaternion.Conjugate(Object.Turn);
        if (MathF.Abs(around.W) > MathF.Abs(way.W))
            way = around;
        if (way.W < 0)
            way = -way;
        var axis = new Vector3(way.X, way.Y, way.Z);
        float sine = axis.Length();
        return sine == 0 ? axis : axis * (2 * MathF.Atan2(sine, way.W) / sine);
    }
}
