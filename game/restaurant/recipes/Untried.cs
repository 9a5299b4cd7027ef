namespace Kitchen.Restaurant.Recipes;

/// <summary>Recipes that the child has bought and not cooked yet.</summary>
public static class Untried
{
    private const string Key = "untried-";

    public static bool Contains(string dish) => Saved.Has(Key + dish);

    public static void Add(string dish) => Saved.Set(Key + dish, 1);

    public static void Remove(string dish) => Saved.Remove(Key + dish);
}
