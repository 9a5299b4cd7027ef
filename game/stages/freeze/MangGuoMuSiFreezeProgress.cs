using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Freeze;

/// <summary>What was still wet on the mousse vanishes.</summary>
public sealed class MangGuoMuSiFreezeProgress : Component, IBakeProgress
{
    public required Renderer fluid { get; init; }

    public void BakeProgress(float progress)
    {
        if (fluid == null)
            return;
        fluid.Material.Set(LookValue.Alpha, 1 - Math.Clamp(progress, 0, 1));
        if (progress >= 1)
            fluid.Object.Destroy();
    }
}
