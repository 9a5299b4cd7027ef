namespace Engine;

/// <summary>The plane of an element as the painter needs it: from its units to the world, and to pixels where it faces the screen.</summary>
internal readonly struct Sheet
{
    private readonly Vector3 origin,
        right,
        up;
    private readonly Vector2 pixel; // where the origin is seen

    public Sheet(Canvas canvas, in Matrix4x4 at)
    {
        (origin, right, up) = (at.Translation, new(at.M11, at.M12, at.M13), new(at.M21, at.M22, at.M23));
        float size = up.Length();
        if (canvas.Kind == CanvasKind.World)
        {
            Scale = canvas.Scale * size / Math.Max(canvas.Object.WorldScale.Y, 1e-9f);
            return;
        }
        float unit = canvas.Object.WorldScale.Y; // in the world
        Scale = canvas.Scale * size / unit;
        pixel = Canvas.ToPixel(canvas, origin);
        IsUpright =
            (right / size - canvas.Object.Right).LengthSquared() < 1e-8f
            && (up / size - canvas.Object.Up).LengthSquared() < 1e-8f;
    }

    /// <summary>Pixels for one unit.</summary>
    public float Scale { get; }

    /// <summary>Neither turned nor stretched nor in the world: it can keep to whole pixels.</summary>
    public bool IsUpright { get; }
    public Vector3 Stand => new(pixel, Scale);

    public Vector3 this[float x, float y] => origin + x * right + y * up;

    /// <summary>The nearest place on a whole pixel.</summary>
    public Vector2 Snap(Vector2 place)
    {
        var at = pixel + place * Scale;
        return (new Vector2(MathF.Floor(at.X + 0.49f), MathF.Floor(at.Y + 0.49f)) - pixel) / Scale; // halves are frequent and never exact
    }
}
