namespace Kitchen.Restaurant.Guests;

/// <summary>What guests had in common. The game's are <see cref="Npc"/>.</summary>
public abstract class BaseNpc : Component
{
    public BaseNpc _Clone(BaseNpc other) => other;
}
