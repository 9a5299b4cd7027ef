using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: with each stroke of the spatula what came last leaps up a little and fans out over the rest. Every
/// kind spreads over the whole pan, so they get between one another. Food that has the pan for itself leaps, too.
/// </summary>
public sealed class Mingles : Component
{
    private const float Stroke = 0.12f; // of the spatula, from one leap to the next
    private const float Reach = 0.24f; // around it
    private const float Wide = 0.17f; // so far from the middle pieces come to lie, long ones less
    private const float Settled = 0.025f; // so near its place a piece stays
    private const float Highest = 0.2f; // above that it is in the air already
    private const float Air = 0.22f; // seconds
    private const float Gravity = 9.81f;

    // radians
    private const float TakenAlong = 0.12f; // by each stroke
    private const float NextKind = 1.3f; // two kinds don't lie on each other

    public required DragPan Finger { get; init; }

    private Vector3 last; // of the tool; none while it is out of the pan
    private float way,
        turned; // radians

    protected override void Update()
    {
        var tool = Finger.colliderObj;
        var now = tool.IsOn ? Object.ToLocal(tool.WorldAt) : default;
        if (now != default && last != default)
            way += Vector3.Distance(now, last);
        if (way >= Stroke)
        {
            way = 0;
            turned += TakenAlong * MathF.Sign(last.Z * now.X - last.X * now.Z);
            Spread(now);
        }
        last = now;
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
                || (!isAlone && KindOf(piece) == KindOf(pieces[0]))
            )
                continue;
            var row = piece.Get<SideBySide>();
            var aside = (row?.Seat ?? Seat(i)) - Flat(piece.At);
            if (aside.Length() > Settled || row?.IsBelow(tool) == true)
                Leap(piece, aside);
        }
    }

    /// <summary>It comes down with a broad side below.</summary>
    private static void Leap(SceneObject piece, Vector2 aside)
    {
        var body = piece.Get<Body>()!;
        var up = Vector3.Transform(Vector3.UnitY, piece.WorldTurn);
        body.Speed = new(aside.X / Air, Gravity * Air / 2, aside.Y / Air);
        body.Spinning = Vector3.Cross(up, up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY) / Air;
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
        var seed = (Wide - MathF.Abs(size.X - size.Z) / 4) * Sunflower.Seed(before, all);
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
