using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>Doughnuts rise and brown together, quickly at first.</summary>
public sealed class TianTianQuanBakeProgress : Component, IBakeProgress
{
    public required float targetScale { get; init; } // their height in the end
    public required SceneObject[] dounuts { get; init; }

    public void BakeProgress(float progress)
    {
        float part = Ease.OutSine.At(Math.Clamp(progress, 0, 1));
        foreach (var ring in dounuts)
        {
            ring.Get<Renderer>()!.Material.Set(LookValue.Degree, part);
            ring.Scale = ring.Scale with { Y = part * targetScale };
        }
    }
}
