namespace Kitchen.Blocks.Bending;

/// <summary>Bends its mesh once. The game uses a <see cref="BendObject"/>.</summary>
public sealed class BendTest : Component
{
    public enum BendAxis
    {
        X,
        Y,
        Z,
    }

    public float rotate { get; init; } = 90; // degrees from one end to the other
    public float bendReferencePoint { get; init; }
    public BendAxis axis { get; init; }

    protected override void FirstFrame()
    {
        var mesh = Object.Get<Renderer>()!.OwnMesh;
        var size = mesh.Bounds.Size;
        float length = axis == BendAxis.X ? size.Z : size.X;
        foreach (ref var vertex in mesh.Vertices.AsSpan())
        {
            var (x, y, z) = (vertex.At.X, vertex.At.Y, vertex.At.Z);
            float along = axis == BendAxis.X ? z : x,
                angle = rotate * -0.5f * (length * bendReferencePoint + along) / length;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            vertex.At = axis switch
            {
                BendAxis.X => new(x, y + sin * cos * z, cos * z),
                BendAxis.Y => new(cos * x, y, z + sin * cos * x),
                _ => new(cos * x, y + sin * cos * x, z),
            };
        }
        mesh.Changed();
    }
}
