using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Wok;

/// <summary>It may hang high over the pan. Then the strip with the stages steps aside, so that the child sees it pour.</summary>
public sealed class Overhead : Component
{
    private const float High = 0.78f; // of the picture

    public required float Height { get; init; } // above its pivot

    private StageStrip? strip;

    protected override void FirstFrame() => strip = Scene.First<StageStrip>();

    protected override void Update()
    {
        if (
            Camera.ToViewport(Object.WorldAt + Height * Vector3.UnitY) is
            { X: > 0.25f and < 0.75f, Y: > High and < 1.5f }
        )
            strip.Alive()?.StepAside();
    }
}
