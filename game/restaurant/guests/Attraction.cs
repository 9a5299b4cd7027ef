namespace Kitchen.Restaurant.Guests;

/// <summary>What all eyes in the room follow just now: food in the child's hand, a coin that drops.</summary>
public static class Attraction
{
    private static readonly PerGame<SceneObject?> now = new();

    public static SceneObject? Now
    {
        get => now.Value.Alive();
        set => now.Value = value;
    }
}
