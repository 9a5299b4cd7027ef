using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>
/// A loaf rises while the dough that it comes of shrinks away inside it. The dough sinks more than it narrows, or the loaf
/// would look out below it while it is flat; and the loaf begins narrower, for its corners are less round.
/// </summary>
public sealed class SanMingZhiProgress : Component, IBakeProgress
{
    private const float Narrower = 0.6f; // the dough in the end
    private const float Corners = 0.82f; // the loaf at first
    private const float Hidden = 0.9f; // from here on nobody sees it

    public required SceneObject dough { get; init; }
    public required SceneObject tusi { get; init; }
    public required SceneObject spread { get; init; } // holds the dough
    public required SceneObject tin { get; init; } // holds the loaf

    public void BakeProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        float part = Ease.OutSine.At(progress);
        tusi.IsOn = part > 0;
        tusi.Scale = new(1, part, 1);
        dough.Scale = new(1 - part);
        float wide = Math.Min(part, Hidden);
        wide = (1 - Narrower * wide) / (1 - wide);
        spread.Scale = new(wide, 1, wide);
        float full = Corners + (1 - Corners) * part;
        tin.Scale = new(full, 1, full);
        foreach (var bread in (ReadOnlySpan<SceneObject>)[tusi, dough]) // of one colour as long as both are seen
            bread.Get<Renderer>()!.Material.Set(LookValue.Degree, progress);
    }
}
