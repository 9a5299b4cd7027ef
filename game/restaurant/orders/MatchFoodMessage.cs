using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Orders;

/// <summary>The dishes that stand on the counter, as often as they stand there.</summary>
public sealed class MatchFoodMessage(int plateCount)
{
    public int plateCount { get; } = plateCount; // more than that are welcome, too
    public List<string> plateMesList { get; } = [];

    public void AddFoodName(string dish) => plateMesList.Add(dish);

    public void AddFoodName(DishesType dish) => AddFoodName(dish.ToString());

    public void RemoveName(string dish) => plateMesList.Remove(dish);

    public void Clear() => plateMesList.Clear();

    public int Count() => plateMesList.Count;

    public bool IsEmpty() => plateMesList.Count == 0;

    public bool Match(string dish) => plateMesList.Contains(dish);

    /// <summary>Ask only while something stands there.</summary>
    public string FindOneExitedVeg() => Chance.Of(plateMesList);

    /// <summary>Two dishes for one guest, two different ones if possible.</summary>
    public string?[] FindDoubleExitVeg()
    {
        int second = Chance.Whole(Count());
        string first = FindOneExitedVeg();
        if (plateMesList[second] == first)
            second = (second + 1) % Count();
        return [first, plateMesList[second]];
    }
}
