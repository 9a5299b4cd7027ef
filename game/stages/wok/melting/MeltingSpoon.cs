namespace Kitchen.Stages.Wok;

/// <summary>Its head swims where the finger is, and stays in the chocolate when that goes over the rim.</summary>
internal sealed class MeltingSpoon : Component
{
    private const float Room = 0.085f; // for the middle of its head
    private const float OnChunks = 0.035f; // above their places
    private const float Quickness = 18; // the larger, the sooner it is there

    public required StirFryDragCollider Led { get; init; }
    public required SceneObject Liquid { get; init; }
    public required SceneObject Chunk { get; init; } // one of those that melt

    protected override void AfterUpdate()
    {
        var bowl = Object.Parent!;
        var middle = bowl.ToLocal(Liquid.WorldAt);
        var at = Object.At with { Y = Math.Max(middle.Y, bowl.ToLocal(Chunk.WorldAt).Y + OnChunks) };
        if (Led.isDrag && Camera.Ray(Pointer.At).Meet(new(Vector3.UnitY, -Liquid.WorldAt.Y)) is { } finger)
        {
            var way = (bowl.ToLocal(finger) - middle) with { Y = 0 };
            var nearest = (middle + way * (Room / Math.Max(way.Length(), Room))) with { Y = at.Y };
            at = Vector3.Lerp(at, nearest, 1 - MathF.Exp(-Quickness * Time.Delta));
        }
        Object.At = at;
    }
}
