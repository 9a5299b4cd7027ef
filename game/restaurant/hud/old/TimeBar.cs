using Kitchen.Foundation.Screen;

namespace Kitchen.Restaurant.Hud;

/// <summary>A bar on the screen, over something in the room. In the game the bubbles tell how long a guest has been waiting.</summary>
public sealed class TimeBar : Component
{
    private const float totalDis = 730.2f; // units, when it is full

    private static readonly PerGame<TimeBar?> found = new();

    public required Element rectTransfrom { get; init; } // what fills

    private SceneObject child = null!;

    public static TimeBar? instance => found.Value.Alive() ?? (found.Value = Scenes.Active.First<TimeBar>());

    protected override void Created()
    {
        child = Object.Children[0];
        child.IsOn = false;
    }

    public void SetPosition(Vector3 worldPoint, float scale)
    {
        child.IsOn = true;
        Object.Scale = Vector3.One;
        Object.Get<Element>()!.MoveOver(Camera, worldPoint);
        Object.Scale = new(scale);
    }

    public void SetSlider(float part) =>
        rectTransfrom.Size = rectTransfrom.Size with { X = Math.Clamp(part, 0, 1) * totalDis };

    public void HideTimeBar() => child.IsOn = false;
}
