namespace Kitchen.Restaurant.Hud;

/// <summary>Marks the button that leads home. The game's <see cref="CanvasManager"/> knows its own.</summary>
public sealed class ReturnButton : Component;
