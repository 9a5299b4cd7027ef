using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>All food in the soup begins to swim: it lies at the surface and bobs, and the spoon pushes it about.</summary>
internal sealed class Swim : Component
{
    private const float Room = 0.14f; // from the pan's middle

    public required float Surface { get; init; } // above the pan's bottom

    protected override void FirstFrame()
    {
        var pieces = Scene.First<StirFryDragFoodIndex>()!.foodParent.Children;
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Get<Body>() is { } body)
            {
                var (lay, aside) = (pieces[i].WorldAt, pieces[i].At with { Y = 0 });
                pieces[i].At = aside * Math.Min(Room / aside.Length(), 1) + Surface * Vector3.UnitY; // not in the pan's wall
                pieces[i]
                    .Add(
                        new Floats
                        {
                            Body = body,
                            Surface = Surface,
                            Home = Room * Sunflower.Seed(i, pieces.Count),
                            Way = lay - pieces[i].WorldAt,
                        }
                    );
                pieces[i].Add<OnionAction>();
            }
    }
}

/// <summary>
/// Soup carries it and slows it down, and it drifts back to its place when it has been pushed away. What bobs down is seen leaping
/// as far up instead: below the surface half of the food would be hidden.
/// </summary>
internal sealed class Floats : Component
{
    private const float Slowness = 0.5f; // seconds until the soup has stopped it
    private const float ComeTime = 0.3f;
    private const float Back = 4; // speed that it gets in a second, for each unit of the way

    public required Body Body { get; init; }
    public required float Surface { get; init; }
    public required Vector2 Home { get; init; } // in the pan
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
        var way = new Vector3(Home.X - Object.At.X, 0, Home.Y - Object.At.Z);
        var speed = Body.Speed with { Y = 0 };
        Body.Speed = speed * MathF.Exp(-GameTime.FixedStep / Slowness) + way * (Back * GameTime.FixedStep);
        Body.Spinning = Vector3.Zero;
        Object.Turn = World.Turn(new(0, yaw, 0));
    }
}
