using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>Cheese melts: the shreds shrink away, and what has run together below them turns golden.</summary>
public sealed class YangCongtangProgress : Component, IBakeProgress
{
    public required Renderer rend { get; init; }
    public required SceneObject[] thingsToShrink { get; init; }

    public void BakeProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        foreach (var thing in thingsToShrink)
        {
            thing.Scale = new(1 - progress);
            rend.Material.Set(LookValue.Degree, progress);
        }
    }
}
