namespace Kitchen;

/// <summary>Where the cooking bar hangs: on the right, just below the strip with the stages, whatever form the window has.</summary>
public sealed class BarSpot : Component
{
    private const float Below = 133; // units of the interface, from the upper edge

    private Canvas screen = null!;

    protected override void FirstFrame() => screen = ProgressBar.Instance!.Object.GetAbove<Canvas>()!;
    protected override void AfterUpdate() => Object.WorldAt = Camera.FromViewport(new(1, 1 - Below * screen.Scale / Window.Size.Y, 1));
}
