using Kitchen.Restaurant.Guests;

namespace Kitchen.Restaurant.Hud;

/// <summary>Marks what has times of its own. The guests' stand in <see cref="TimeConfigure"/>.</summary>
public sealed class TimeConfigures : Component;
