namespace Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Middle, Vector3 Size)
{
    public Vector3 Low => Middle - Size / 2;
    public Vector3 High => Middle + Size / 2;

    public static Bounds Between(Vector3 low, Vector3 high) => new((low + high) / 2, high - low);
    public Bounds With(Vector3 point) => Between(Vector3.Min(Low, point), Vector3.Max(High, point));
    public Bounds With(Bounds other) => Between(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));
    public bool Contains(Vector3 p) => Vector3.Clamp(p, Low, High) == p;
}

/// <summary>A rectangle: its lower left corner and its size.</summary>
public readonly record struct Area(Vector2 Corner, Vector2 Size)
{
    public Area(float x, float y, float width, float height) : this(new(x, y), new(width, height)) { }

    public Vector2 Middle => Corner + Size / 2;
    public Vector2 High => Corner + Size;
    public bool Contains(Vector2 p) => p.X >= Corner.X && p.Y >= Corner.Y && p.X <= High.X && p.Y <= High.Y;
}

/// <summary>As seen on screen, each part from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1), Clear = new(1, 1, 1, 0);

    public static implicit operator Vector4(Colour c) => new(c.R, c.G, c.B, c.A);
    public static implicit operator Colour(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>From 0xFF5E45, as the palette writes them.</summary>
    public static Colour Hex(int rgb, float alpha = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);
    public static Colour Blend(Colour a, Colour b, float t) => Vector4.Lerp(a, b, Math.Clamp(t, 0, 1));
    public Colour WithAlpha(float alpha) => this with { A = alpha };
}

/// <summary>`Way` has the length 1.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>Where it meets a plane in front of it; null when it runs along it or away from it.</summary>
    public Vector3? Meet(Plane plane)
    {
        float towards = Vector3.Dot(plane.Normal, Way);
        if (MathF.Abs(towards) < 1e-7f) return null;
        float distance = -(Vector3.Dot(plane.Normal, From) + plane.D) / towards;
        return distance < 0 ? null : At(distance);
    }
}

public static class Near
{
    private const float Hair = 0.00001f;

    public static bool IsNear(this float a, float b) => MathF.Abs(a - b) <= Hair;
    public static bool IsNear(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) <= Hair * Hair;
    public static bool IsNear(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) <= Hair * Hair;
}
