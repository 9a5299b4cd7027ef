namespace Kitchen.Stages.Wok;

/// <summary>All food in the soup begins to swim: it lies at the surface and bobs, and the spoon pushes it about.</summary>
internal sealed class Swim : Component
{
    public required float Surface { get; init; } // above the pan's bottom

    protected override void FirstFrame()
    {
        foreach (var piece in Scene.First<StirFryDragFoodIndex>()!.foodParent.Children)
            if (piece.Get<Body>() is { } body)
            {
                var (lay, aside) = (piece.WorldAt, piece.At with { Y = 0 });
                piece.At = aside * Math.Min(Floats.Room / aside.Length(), 1) + Surface * Vector3.UnitY; // not in the pan's wall
                piece.Add(
                    new Floats
                    {
                        Body = body,
                        Surface = Surface,
                        Way = lay - piece.WorldAt,
                    }
                );
                piece.Add<OnionAction>();
            }
    }
}

/// <summary>
/// Soup carries it and slows it down, and it stays in the pan. What bobs down is seen leaping as far up instead: below the surface
/// half of the food would be hidden.
/// </summary>
internal sealed class Floats : Component
{
    public const float Room = 0.15f; // from the pan's middle

    private const float Slowness = 0.5f; // seconds until the soup has stopped it
    private const float Back = 2; // speed for each unit beyond that
    private const float ComeTime = 0.3f;

    public required Body Body { get; init; }
    public required float Surface { get; init; }
    public required Vector3 Way { get; init; } // to where it lay: it is seen coming from there

    private float yaw,
        coming = 1;
    private Renderer look = null!;

    protected override void FirstFrame()
    {
        Body.Falls = false;
        yaw = Chance.Real(0, 360);
        look = Object.GetBelow<Renderer>()!;
    }

    protected override void AfterUpdate()
    {
        coming = Math.Max(coming - Time.Delta / ComeTime, 0);
        look.Aside = coming * Way + 2 * Math.Max(Surface - Object.At.Y, 0) * Vector3.UnitY;
    }

    protected override void FixedStep()
    {
        var way = Object.At with { Y = 0 };
        float beyond = Math.Max(way.Length() - Room, 0);
        var speed = Body.Speed with { Y = 0 };
        Body.Speed = speed * MathF.Exp(-GameTime.FixedStep / Slowness);
        if (beyond > 0)
            Body.Speed -= Vector3.Normalize(way) * (Back * beyond);
        Body.Spinning = Vector3.Zero;
        Object.Turn = World.Turn(new(0, yaw, 0));
    }
}
