namespace Kitchen.Foundation.Screen;

/// <summary>
/// Anchors a picture where a thing of the world is seen, in pixels. In the game `Over` keeps pictures over things.
/// </summary>
public sealed class FitSceenManager : Component
{
    public required Picture img { get; init; }
    public required SceneObject pos { get; init; }

    protected override void FirstFrame()
    {
        var seen = Camera.ToScreen(pos.WorldAt);
        img.AnchorLow = img.AnchorHigh = new(seen.X, seen.Y);
    }
}
