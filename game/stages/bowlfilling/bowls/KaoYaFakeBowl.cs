using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.BowlFilling;

/// <summary>No bowl at all, but a duck: being filled it is covered, with one sauce after the other.</summary>
public sealed class KaoYaFakeBowl : Component, IMultiFluidBowl, IBowl
{
    public required Particles completeFx { get; init; }

    private Renderer renderer = null!;
    private float baseVal; // the sauces that it has already

    protected override void Created() => renderer = Object.Get<Renderer>()!;

    public void SelectSurface(int index) => baseVal = index;

    public void Fill(float level, float duration) =>
        renderer.Material.ValueTo(LookValue.Degree, baseVal + level, duration);

    public void Fill(float level) => renderer.Material.Set(LookValue.Degree, baseVal + level);

    public void CompletePresentation() => Bowl.Present(completeFx);

    public SceneObject? GetFillPosition(int index) => null;
}
