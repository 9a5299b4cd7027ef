namespace Kitchen.Restaurant.Hud;

/// <summary>Dims the room while a finished dish is shown.</summary>
public sealed class GCanvasControl : Component
{
    public required Curtain mask { get; init; }

    public void ShowMask() => mask.Draw(true);

    public void HideMask() => mask.Draw(false);
}
