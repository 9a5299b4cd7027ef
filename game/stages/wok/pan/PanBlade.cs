namespace Kitchen.Stages.Wok;

/// <summary>The lower end of a tool, which mustn't pierce the pan.</summary>
public sealed class PanBlade
{
    private const float High = 0.1f; // what is higher above its lowest point belongs to the handle
    private const int Corners = 8;
    private const float Rim = 0.232f; // farthest from the pan's middle

    private readonly Vector3[] corners = new Vector3[Corners]; // as seen from the tool's pivot

    public PanBlade(SceneObject tool)
    {
        var points = tool.Get<Renderer>()!.Mesh.Vertices;
        float lowest = points.Min(point => point.At.Y);
        for (int i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            corners[i] = points
                .Where(point => point.At.Y < lowest + High)
                .MaxBy(point => point.At.X * sin + point.At.Z * cos)
                .At;
        }
    }

    /// <summary>The nearest place for the tool where all of its blade is in the pan.</summary>
    public Vector3 Inside(Vector3 at, Quaternion turn)
    {
        foreach (var corner in corners)
        {
            var spot = Spot(corner);
            float far = spot.Length();
            if (far > Rim)
                at -= new Vector3(spot.X, 0, spot.Y) * (1 - Rim / far);
        }
        float lift = 0;
        foreach (var corner in corners)
            lift = Math.Max(
                lift,
                StoveSpots.Pan.Y + PanShape.Seen(Spot(corner).Length()) - at.Y - Vector3.Transform(corner, turn).Y
            );
        return at + lift * Vector3.UnitY;

        Vector2 Spot(Vector3 corner)
        {
            var place = at + Vector3.Transform(corner, turn) - StoveSpots.Pan;
            return new(place.X, place.Z);
        }
    }
}
