namespace Kitchen.Restaurant.Orders;

/// <summary>The dishes that guests wait for.</summary>
public sealed class MentionList
{
    private readonly List<string> mentionList = [];

    public bool IsContain(string dish) => mentionList.Contains(dish);

    public void AddVeg(string?[] order) => mentionList.AddRange(order.OfType<string>());

    public void Clear() => mentionList.Clear();

    public void RemoveVeg(string?[] order)
    {
        foreach (string dish in order.OfType<string>())
            mentionList.Remove(dish);
    }
}
