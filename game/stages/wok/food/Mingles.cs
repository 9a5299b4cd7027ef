using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: with each stroke of the spatula what came last slides aside and fans out over the rest. Every kind
/// spreads over the whole pan, so they get between one another. Food that has the pan for itself spreads, too.
/// </summary>
internal sealed class Mingles : Component
{
    internal const float Highest = 0.2f; // above that a piece is in the air

    private const float Stroke = 0.12f; // of the spatula, from one push to the next
    private const float Reach = 0.24f; // around it
    private const float InPlace = 0.025f; // so near its place a piece stays

    // from the pan's middle
    private const float Wide = 0.21f; // the outermost pieces, long ones less
    private const float OffTheWall = 0.17f; // the outermost slices: on the wall one would see their edge
    private const float OnTheWall = 0.17f; // what was in the pan first may lie anywhere up to here
    private const float Inside = 0.11f; // where it slides back to from farther out

    // radians
    private const float TakenAlong = 0.12f; // by each stroke
    private const float NextKind = 1.3f; // two kinds don't lie on each other

    public required DragPan Finger { get; init; }
    public required SlidingFood Sliding { get; init; }

    private Vector3 last; // of the tool; none while it is out of the pan
    private float way,
        turned; // radians

    protected override void Update()
    {
        var tool = Finger.colliderObj;
        var now = tool.IsOn ? Object.ToLocal(tool.WorldAt) : default;
        if (now != default && last != default)
            way += Vector3.Distance(now, last);
        if (way >= Stroke && !Sliding.IsFlying)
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
            var at = piece.Spot();
            if (
                piece.At.Y > Highest
                || Vector2.Distance(at, new(tool.X, tool.Z)) > Reach
                || piece.Get<StirFryFoodShake>() is not { IsOn: true }
            )
                continue;
            bool isBelow = !isAlone && piece.Kind() == pieces[0].Kind();
            if (isBelow && at.Length() < OnTheWall)
                continue;
            var seat = piece.Get<SideBySide>()?.Seat ?? (isBelow ? Vector2.Normalize(at) * Inside : Seat(i));
            if (Vector2.Distance(seat, at) > InPlace)
                Sliding.Push(piece, seat);
        }
    }

    /// <summary>Where a piece belongs when its kind lies spread over the pan.</summary>
    public Vector2 Seat(int number)
    {
        var pieces = Object.Children;
        string kind = pieces[number].Kind();
        int first = number,
            before = 0,
            all = 0;
        for (int i = pieces.Count - 1; i >= 0; i--)
        {
            if (pieces[i].Kind() != kind)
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
            if (pieces[i].Kind() != pieces[0].Kind())
                return false;
        return true;
    }
}
