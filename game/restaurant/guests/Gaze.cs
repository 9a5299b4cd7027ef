namespace Kitchen.Restaurant.Guests;

/// <summary>
/// Turns a waiting guest's head to what is interesting: food in the child's hand before all, else the child, a neighbour,
/// the counter. On its way out, well fed, it looks back.
/// </summary>
public sealed class Gaze : Component
{
    // degrees at most; how quickly it follows
    private const float Aside = 42;
    private const float OverTheShoulder = 75;
    private const float Behind = 155; // it stays at the shoulder over which it looks
    private const float Up = 18;
    private const float Down = 24;
    private const float Speed = 7;
    private const string Idle = "idle";
    private const float WithGesture = 0.35f; // its gestures turn the head, too

    // seconds
    private const float ShortLook = 1.4f;
    private const float LongLook = 4;

    // of all looks; the rest goes to the counter
    private const float ChildShare = 0.55f;
    private const float NeighbourShare = 0.8f;

    private static readonly Vector3 counter = new(0, 0.15f, 0.3f),
        face = new(0, 0.24f, 0);

    public required Npc Guest { get; init; }
    public required SceneObject Head { get; init; }

    private Animator gestures = null!;
    private Vector3? wish; // a place in the room; none: the child
    private Vector2 turn; // down and aside, in degrees
    private Quaternion posed = Quaternion.Identity;
    private float until;

    protected override void Created() => gestures = Object.Get<Animator>()!;

    /// <summary>The animator finds the head as it has left it.</summary>
    protected override void Update() => Head.Turn = posed;

    protected override void AfterUpdate()
    {
        var goal = Guest.IsWaiting && (Attraction.Now?.WorldAt ?? Wish()) is { } place ? AnglesTo(place) : default;
        if (gestures.State().Name != Idle)
            goal *= WithGesture;
        if (Guest.LooksBack)
            goal = AnglesTo(Room.At("camera_restaurant"), OverTheShoulder) with { X = 0 }; // a mark: guests outlive the scene's camera
        turn += (goal - turn) * (1 - MathF.Exp(-Speed * Time.Delta));
        posed = Head.Turn;
        var body = Object.WorldTurn;
        Head.WorldTurn = body * World.Turn(new(turn, 0)) * Quaternion.Conjugate(body) * Head.WorldTurn;
    }

    private Vector3? Wish()
    {
        if (Time.Now < until)
            return wish;
        until = Time.Now + Chance.Real(ShortLook, LongLook);
        float choice = Chance.Real();
        wish =
            choice < ChildShare ? null
            : choice < NeighbourShare ? Neighbour()
            : counter;
        return wish;
    }

    private Vector3? Neighbour()
    {
        foreach (var seat in NpcRule.Instance!.seatPlace)
            if (seat != Object.Parent && seat.Children is [var other, ..])
                return other.WorldAt + face;
        return null;
    }

    private Vector2 AnglesTo(Vector3 place, float most = Aside)
    {
        var way = Vector3.Transform(place - Head.WorldAt, Quaternion.Conjugate(Object.WorldTurn));
        float aside = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI,
            down = -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI;
        if (MathF.Abs(aside) > Behind)
            aside = MathF.CopySign(aside, turn.Y);
        return new(Math.Clamp(down, -Up, Down), Math.Clamp(aside, -most, most));
    }
}
