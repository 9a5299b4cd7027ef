namespace Kitchen.Blocks.Condiments;

/// <summary>
/// While a finger holds a bottle over a vessel its mouth stays above the opening, however low or far aside the finger is: all
/// that comes out lands inside.
/// </summary>
public sealed class PoursInto : Component
{
    private const float Quickness = 10; // the larger, the sooner it is there
    private const float Within = 0.6f; // share of the opening
    private const float Above = 0.065f; // the rim

    public required Vector3 Middle { get; init; } // of the opening, in the world
    public required float Radius { get; init; }

    private SceneObject seen = null!,
        mouth = null!;
    private Vector3 aside;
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
        bottle.OnDragEnd += (_, _) => isOver = false;
    }

    protected override void AfterUpdate()
    {
        var goal = isOver ? Nearest(mouth.WorldAt - aside) : Vector3.Zero;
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
