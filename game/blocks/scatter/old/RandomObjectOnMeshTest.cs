namespace Kitchen.Blocks.Scatter;

/// <summary>A trial with fixed numbers: 36 rings of small things around a piece of food. The game's sprinkles have their places in the models.</summary>
public sealed class RandomObjectOnMeshTest : Component
{
    private const int Rings = 36;
    private const int Copies = 100; // in a ring, one a frame

    // degrees
    private const float RingWidth = 10;
    private static readonly (float, float) plane = (40, 140);

    public required SceneObject surfaceIngredient { get; init; }

    private MeshCollider meshCollider = null!;

    protected override void Created() => meshCollider = Object.Get<MeshCollider>()!;

    protected override void FirstFrame() => Run(Generate());

    private Routine Generate()
    {
        for (int ring = 0; ring < Rings; ring++)
        {
            float angle = ring * RingWidth;
            Log.Info($"currentYZMinDegree = {angle}");
            for (int i = 0; i < Copies; i++)
            {
                if (
                    MeshRain.Land(
                        meshCollider,
                        Object.WorldAt,
                        GenerationDirection.XYPlaneAroundXAxis,
                        (angle, angle + RingWidth),
                        plane
                    ) is
                    { } point
                )
                {
                    var copy = surfaceIngredient.Copy(Object);
                    (copy.Name, copy.WorldAt) = ($"clone{i + ring * Copies}", point);
                }
                yield return null;
            }
        }
    }
}
