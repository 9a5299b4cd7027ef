namespace Kitchen.Blocks.Progress;

/// <summary>It may hang high over a pan or a bowl. Then the strip with the stages steps aside, so that the child sees it pour.</summary>
public sealed class Overhead : Component
{
    private const float High = 0.78f; // of the picture

    public Vector3 Middle { get; init; } // of the thing, on it
    public required float Height { get; init; } // above its middle, however it leans

    private StageStrip? strip;

    protected override void FirstFrame() => strip = Scene.First<StageStrip>();

    protected override void Update()
    {
        if (
            strip.Alive() is { } inTheWay
            && Camera.ToViewport(Object.ToWorld(Middle) + Height * Vector3.UnitY)
                is { X: > 0.3f and < 0.7f, Y: > High and < 1.5f }
        )
            inTheWay.StepAside();
    }
}
