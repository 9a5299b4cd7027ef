using Kitchen.Blocks.Food;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Stirring;

/// <summary>Red sauce, in which the whisk breaks slices of garlic into crumbs.</summary>
internal sealed class GarlicSauce : Component
{
    private const int Crumbs = 16;
    private const float CrumbSize = 0.9f;
    private const int Slices = 6;
    private const float Surface = 0.016f;
    private const float Room = 0.075f; // for slices, from the middle
    private const float Broken = 0.85f; // of the time

    private readonly List<SceneObject> slices = [];
    private SceneObject[] crumbs = [];
    private QPVMTweenBase? progress;
    private float shown = -1;

    public static SceneObject Create()
    {
        var sauce = Swirl.Create(0xE8412B, 0x8A3A20, "garlic_crumb/garlic_crumb", Crumbs);
        sauce.Add(new GarlicSauce());
        return sauce;
    }

    protected override void Created()
    {
        crumbs = [.. Object.Children];
        for (int i = 0; i < Slices; i++)
        {
            var spot = Sunflower.Seed(i, Slices) * Room;
            slices.Add(GarlicSpoon.Slice(Object, i, new(spot.X, Surface, spot.Y)));
        }
        Show(0);
    }

    protected override void Update()
    {
        progress ??= Object.Get<QPVMTweenPosition>();
        float share = progress.Alive()?.GetCurrentPercentage() ?? 0;
        if (share != shown)
            Show(share);
    }

    private void Show(float share)
    {
        shown = share;
        float broken = Math.Min(share / Broken, 1);
        foreach (var slice in slices)
            slice.Scale = new(1 - broken);
        foreach (var crumb in crumbs)
            crumb.Scale = new(CrumbSize * MathF.Sqrt(broken));
    }
}
