using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>All food in the soup begins to swim: it spreads over the surface and bobs, and the spoon pushes it about.</summary>
internal sealed class Swim : Component
{
    private const float Room = 0.13f; // from the pan's middle
    private const float Lift = 0.035f; // or half of it would bob below the surface

    public required float Surface { get; init; } // above the pan's bottom

    protected override void FirstFrame()
    {
        var pan = Scene.First<StirFryDragFoodIndex>()!.foodParent;
        pan.At += Lift * Vector3.UnitY;
        var pieces = pan.Children;
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Get<Body>() is { } body)
                Begin(pieces[i], body, Room * Sunflower.Seed(i, pieces.Count));
    }

    private void Begin(SceneObject piece, Body body, Vector2 spot)
    {
        var from = piece.WorldAt;
        piece.At = new(spot.X, Surface - Lift, spot.Y);
        piece.FlyFrom(from);
        piece.Add(new Floats { Body = body, Home = spot });
        piece.Add<OnionAction>();
    }
}

/// <summary>Soup carries it and slows it down. Where it has been pushed away from it drifts back to.</summary>
internal sealed class Floats : Component
{
    private const float Slowness = 0.5f; // seconds until the soup has stopped it
    private const float Back = 4; // speed that it gets in a second, for each unit of the way

    public required Body Body { get; init; }
    public required Vector2 Home { get; init; } // in the pan

    private float yaw;

    protected override void FirstFrame()
    {
        Body.Falls = false;
        yaw = Chance.Real(0, 360);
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
