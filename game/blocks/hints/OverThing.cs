namespace Kitchen.Blocks.Hints;

/// <summary>Keeps a piece of the interface over a thing, or on the way from there to a point of the world.</summary>
public sealed class OverThing : Component
{
    public const float Lean = 55; // degrees: from below a hand would lie outside the picture

    // shares of the screen's height
    private const float Low = 0.3f;
    private const float Lowest = 0.2f;
    private const float Narrow = 1.3f; // width for each height
    private const float Room = 150; // units: with less to the right it is a left hand

    public required SceneObject Thing { get; init; }
    public required SceneObject Arm { get; init; } // leans to the side where there is room
    public Vector3 Offset { get; init; }
    public Camera? View { get; set; }
    public Vector3? To { get; set; }
    public float Share { get; set; } // of that way
    public bool IsFar { get; set; } // what lies aside is measured in heights of the picture

    private bool IsOnScreen => Thing.GetAbove<Canvas>() is { Kind: CanvasKind.Screen };

    /// <summary>The world is small in narrow windows, and so is a hand over it.</summary>
    private float Size => IsOnScreen ? 1 : Math.Min(1, Math.Max(Window.Size.X / Window.Size.Y, 1) / Narrow);

    /// <summary>In which it measures what lies aside, in its own units.</summary>
    public float Unit => IsFar ? Window.Size.Y / Pixels : 1;

    private float Pixels => Size * Object.Parent!.WorldScale.X; // for each of its units

    /// <summary>A pixel: on the way by `share`, and from there `aside`.</summary>
    public Vector2 ToScreen(float share, Vector2 aside) => Find(share).AsVector2() + aside * Unit * Pixels;

    protected override void SwitchedOn() => AfterUpdate();

    protected override void AfterUpdate()
    {
        if (Thing == null)
            return;
        if (Object.Scale.X != 0)
            Object.Scale = new(Size);
        var seen = Find(Share);
        Object.WorldAt = new(seen.X, seen.Y, Object.WorldAt.Z);
        float high = seen.Y / Window.Size.Y,
            side = To == null && Window.Size.X - seen.X < Room * Object.Parent!.WorldScale.X ? -1 : 1;
        Arm.Turn = World.Turn(new(0, 0, side * Lean * Math.Clamp((Low - high) / (Low - Lowest), 0, 1)));
        Arm.Scale = new(side, 1, 1);
    }

    private Vector3 Find(float share)
    {
        var at = Thing.ToWorld(Offset);
        if (!IsOnScreen)
            at = (View.Alive() ?? Camera).ToScreen(at);
        return To is { } end ? Vector3.Lerp(at, Camera.ToScreen(end), share) : at;
    }
}
