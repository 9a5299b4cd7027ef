namespace Kitchen.Foundation.Interface;

/// <summary>What a stage's controls share: their rectangle, and places on the screen by parts of it.</summary>
public abstract class BaseUIController : Component
{
    protected Element? mRectTransform { get; private set; }

    protected override void Created() => mRectTransform = Object.Get<Element>();

    public static Vector2 ViewportPointToScreenPoint(Vector2 viewportPoint) => viewportPoint * Window.Size;

    /// <summary>In pixels from the screen's middle.</summary>
    public static Vector2 ViewportPointToAnchordPosition(Vector2 viewportPoint) =>
        (viewportPoint - new Vector2(0.5f)) * Window.Size;
}
