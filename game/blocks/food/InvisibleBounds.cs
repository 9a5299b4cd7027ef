namespace Kitchen.Blocks.Food;

/// <summary>How far things may be pushed about in the pan. The child looks along -z: `right` has the smaller x, `up` the smaller z.</summary>
public sealed class InvisibleBounds : Component
{
    public required SceneObject left { get; init; }
    public required SceneObject right { get; init; }
    public required SceneObject up { get; init; }
    public required SceneObject dowm { get; init; }

    /// <summary>The nearest place so far away from the edges. Its height stays.</summary>
    public Vector3 Clamp(Vector3 point, float margin) => Clamp(point, margin, margin, margin);

    public Vector3 Clamp(Vector3 point, float beside, float above, float below) =>
        new(
            Within(point.X, right.WorldAt.X + beside, left.WorldAt.X - beside),
            point.Y,
            Within(point.Z, up.WorldAt.Z + above, dowm.WorldAt.Z - below)
        );

    private static float Within(float value, float low, float high) =>
        low < high ? Math.Clamp(value, low, high) : (low + high) / 2;
}
