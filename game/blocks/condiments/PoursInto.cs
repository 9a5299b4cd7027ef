namespace Kitchen.Blocks.Condiments;

/// <summary>
/// While a finger holds a bottle over a vessel its mouth stays above the opening, however low or far aside the finger is: all
/// that comes out lands inside. Once it has poured enough it rises, or it would turn upright in the food.
/// </summary>
public sealed class PoursInto : Component
{
    private const float Quickness = 10; // the larger, the sooner it is there
    private const float Within = 0.6f; // share of the opening
    private const float Above = 0.065f; // the rim
    private const float Rises = 0.14f;

    public required Vector3 Middle { get; init; } // of the opening, in the world
    public required float Radius { get; init; }

    private SceneObject seen = null!,
        mouth = null!;
    private Vector3 aside,
        rest; // aside while it doesn't pour
    private bool isOver;

    protected override void Created()
    {
        mouth = Object.FindBelow("content")!;
        seen = new SceneObject("seen");
        while (Object.Children is [var part, ..])
            seen.Add(part);
        Object.Add(seen);
    }

    protected override void FirstFrame()
    {
        var bottle = Object.Get<CondimentV2Base>()!;
        bottle.OnInZone += (_, _) => isOver = true;
        bottle.OnDragEnd += (_, _) =>
        {
            isOver = false;
            if (bottle.GetCurrentProgress() > 1)
                rest = aside + Rises * Vector3.UnitY;
        };
    }

    protected override void AfterUpdate()
    {
        var goal = isOver ? Nearest(mouth.WorldAt - aside) : rest;
        aside += (goal - aside) * (1 - MathF.Exp(-Quickness * Time.Delta));
        seen.At = Vector3.Transform(aside, Quaternion.Conjugate(Object.WorldTurn)) / Object.WorldScale;
    }

    /// <summary>From there to a good place for the mouth.</summary>
    private Vector3 Nearest(Vector3 from)
    {
        var way = from - Middle;
        var flat = new Vector2(way.X, way.Z);
        if (flat.Length() > Radius * Within)
            flat *= Radius * Within / flat.Length();
        return new Vector3(flat.X, Math.Max(way.Y, Above), flat.Y) - way;
    }
}
