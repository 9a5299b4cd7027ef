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

    public bool Meets(Bounds other) =>
        Vector3.Abs(Middle - other.Middle) * 2 is var way
        && way.X <= Size.X + other.Size.X
        && way.Y <= Size.Y + other.Size.Y
        && way.Z <= Size.Z + other.Size.Z;

    /// <summary>Around this box after it was moved, turned and resized.</summary>
    public Bounds Through(in Matrix4x4 matrix)
    {
        Vector3 x = new(matrix.M11, matrix.M12, matrix.M13),
            y = new(matrix.M21, matrix.M22, matrix.M23),
            z = new(matrix.M31, matrix.M32, matrix.M33);
        return new(
            Vector3.Transform(Middle, matrix),
            Vector3.Abs(x * Size.X) + Vector3.Abs(y * Size.Y) + Vector3.Abs(z * Size.Z)
        );
    }

    /// <summary>How many times `way` a ray goes until it comes in from outside, or null.</summary>
    internal float? Meet(Vector3 from, Vector3 way, float most, out Vector3 normal)
    {
        normal = default;
        float enter = float.NegativeInfinity,
            leave = most;
        for (int axis = 0; axis < 3; axis++)
        {
            float low = Low[axis] - from[axis],
                high = High[axis] - from[axis];
            if (way[axis] == 0)
            {
                if (low > 0 || high < 0)
                    return null;
                continue;
            }
            (low, high) = way[axis] > 0 ? (low / way[axis], high / way[axis]) : (high / way[axis], low / way[axis]);
            if (low > enter)
            {
                enter = low;
                normal = Vector3.Zero;
                normal[axis] = -MathF.Sign(way[axis]);
            }
            leave = MathF.Min(leave, high);
        }
        return enter >= 0 && enter <= leave && enter < most ? enter : null;
    }

    /// <summary>Does a ray touch it, also from inside?</summary>
    internal bool IsOnWay(Vector3 from, Vector3 way, float most)
    {
        var (low, high) = (Low, High);
        return Vector3.Clamp(from, low, high) == from || Meet(from, way, most, out _) != null;
    }
}

/// <summary>A rectangle: its lower left corner and its size.</summary>
public readonly record struct Area(Vector2 Corner, Vector2 Size)
{
    public Area(float x, float y, float width, float height)
        : this(new(x, y), new(width, height)) { }

    public Vector2 Middle => Corner + Size / 2;
    public Vector2 High => Corner + Size;

    public bool Contains(Vector2 p) => p.X >= Corner.X && p.Y >= Corner.Y && p.X <= High.X && p.Y <= High.Y;
}

/// <summary>As seen on screen, each part from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1),
        Clear = new(1, 1, 1, 0);

    public static implicit operator Vector4(Colour c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator Colour(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>From 0xFF5E45, as the palette writes them.</summary>
    public static Colour Hex(int rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public static Colour Blend(Colour a, Colour b, float t) => Vector4.Lerp(a, b, Math.Clamp(t, 0, 1));

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>As the graphics card reads it from a <see cref="Vertex"/>. A movement may overshoot: what is too much is cut off.</summary>
    internal uint Packed
    {
        get
        {
            var parts = Vector4.Clamp(this, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            return (uint)parts.X | (uint)parts.Y << 8 | (uint)parts.Z << 16 | (uint)parts.W << 24;
        }
    }
}

/// <summary>`Way` has the length 1.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>Where it meets a plane in front of it; null when it runs along it or away from it.</summary>
    public Vector3? Meet(Plane plane)
    {
        float towards = Vector3.Dot(plane.Normal, Way);
        if (MathF.Abs(towards) < 1e-7f)
            return null;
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
