namespace Engine;

/// <summary>Looks along +z. Switched off it draws nothing and is a pure pose.</summary>
public sealed class Camera : Component
{
    public bool IsMain { get; set; }
    public float ViewAngle { get; set; } = 30; // vertical, in degrees
    public float Breadth { get; set; } // at least so much is seen from side to side, at distance 1
    public float? HalfHeight { get; set; } // flat: half the picture's height in world units
    public float Near { get; set; } = 0.01f;
    public float Far { get; set; } = 100;
    public int Layers { get; set; } = Engine.Layers.All;
    public int Order { get; set; } // higher ones draw over lower ones
    public Area Area { get; set; } = new(0, 0, 1, 1); // of the window
    public PictureTarget? Target { get; set; } // instead of the window
    public Colour? Background { get; set; } // null: only the depth is cleared
    public bool Casts { get; set; } // fingers reach things through it; through the main one always

    public Vector2 Size => (Target?.Size ?? Window.Size) * Area.Size; // in pixels
    private float Ratio => Size.X / Size.Y;

    /// <summary>A picture that is too narrow for `Breadth` shows more above and below.</summary>
    public float SeenAngle => Math.Max(ViewAngle, MathF.Atan(Breadth / 2 / Ratio) * 360 / MathF.PI);

    public Matrix4x4 View => World.View(Object.WorldAt, Object.WorldTurn);
    public Matrix4x4 Projection =>
        HalfHeight is { } half
            ? World.Orthographic(half, Ratio, Near, Far)
            : World.Perspective(SeenAngle, Ratio, Near, Far);

    /// <summary>From the world to what the graphics card draws: pictures lie there with the top row first.</summary>
    internal Matrix4x4 ToPicture =>
        Target == null ? View * Projection : View * Projection * Matrix4x4.CreateScale(1, -1, 1);

    private Vector3 Corner => new((Target == null ? Window.Size : Target.Size) * Area.Corner, 0);

    /// <summary>Pixels from the bottom left; z is the depth along the view direction.</summary>
    public Vector3 ToScreen(Vector3 point) => World.ToScreen(point, View, Projection, Size) + Corner;

    public Vector3 FromScreen(Vector3 pixel) => World.FromScreen(pixel - Corner, View, Projection, Size);

    /// <summary>The same from 0 to 1.</summary>
    public Vector3 ToViewport(Vector3 point) => World.ToScreen(point, View, Projection, Vector2.One);

    public Vector3 FromViewport(Vector3 place) => World.FromScreen(place, View, Projection, Vector2.One);

    public Ray Ray(Vector2 pixel)
    {
        var near = FromScreen(new(pixel, Near));
        return new(near, Vector3.Normalize(FromScreen(new(pixel, Near + 1)) - near));
    }

    /// <summary>To a place in the world.</summary>
    public Tween MoveTo(Pose place, float seconds, Ease ease = default) =>
        Tweens.Move(
            this,
            seconds,
            ease,
            () => Object.Place,
            (from, t) => Object.Place = Pose.Blend(from, place, t) with { Scale = from.Scale }
        );

    public Tween ViewAngleTo(float angle, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => ViewAngle, (from, t) => ViewAngle = from + (angle - from) * t);
}

/// <summary>A picture that a camera draws into and a material shows.</summary>
public sealed class PictureTarget(int width, int height)
{
    public Vector2 Size => new(width, height);
}
