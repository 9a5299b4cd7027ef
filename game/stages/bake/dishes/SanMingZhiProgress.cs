using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>A loaf rises while the dough that it comes of shrinks away inside it.</summary>
public sealed class SanMingZhiProgress : Component, IBakeProgress
{
    public required SceneObject dough { get; init; }
    public required SceneObject tusi { get; init; }

    public void BakeProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        float part = Ease.OutSine.At(progress);
        tusi.IsOn = part > 0;
        tusi.Scale = new(1, part, 1);
        dough.Scale = new(1 - part);
        foreach (var bread in (ReadOnlySpan<SceneObject>)[tusi, dough]) // of one colour as long as both are seen
            bread.Get<Renderer>()!.Material.Set(LookValue.Degree, progress);
    }
}
