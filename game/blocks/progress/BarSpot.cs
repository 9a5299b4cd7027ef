namespace Kitchen.Blocks.Progress;

/// <summary>Where the cooking bar hangs: on the right, beside the strip with the stages, or just below it where there is no room.</summary>
public sealed class BarSpot : Component
{
    // units of the interface
    private const float Beside = 62; // from the window's upper edge
    private const float Below = 138; // from there, too
    private const float Length = 460 * CookingBar.Size;

    private Canvas screen = null!;
    private StageStrip? strip;

    protected override void FirstFrame()
    {
        screen = ProgressBar.Instance!.Object.GetAbove<Canvas>()!;
        strip = Scene.First<StageStrip>();
    }

    protected override void AfterUpdate()
    {
        float room = strip.Alive()?.Room ?? screen.Size.X / 2;
        Object.WorldAt = Camera.FromViewport(new(1, 1 - (room < Length ? Below : Beside) / screen.Size.Y, 1));
    }
}
