namespace Kitchen.Blocks.Scatter;

/// <summary>Finds places on food by rays from all around. The game's sprinkles have their places in the models.</summary>
internal static class MeshRain
{
    private const float Away = 10;

    /// <summary>From a chance direction towards the middle; angles in degrees. Null if the ray misses.</summary>
    public static Vector3? Land(
        Collider surface,
        Vector3 middle,
        GenerationDirection direction,
        (float From, float To) axis,
        (float From, float To) plane
    )
    {
        var (sinAxis, cosAxis) = MathF.SinCos(float.DegreesToRadians(Chance.Real(axis.From, axis.To)));
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Chance.Real(plane.From, plane.To)));
        Vector3 way = direction switch
        {
            GenerationDirection.XYPlaneAroundXAxis => new(cos, sin * cosAxis, sin * sinAxis),
            GenerationDirection.XYPlaneAroundYAxis => new(cos * cosAxis, sin, -cos * sinAxis),
            _ => new(cos * cosAxis, cos * sinAxis, sin),
        };
        return surface.Hit(new(middle + Away * way, -way), 2 * Away, out var hit) ? hit.Point : null;
    }
}
