namespace Kitchen.Restaurant.Counter;

/// <summary>Whoever knows what stands on a plate.</summary>
public interface IMatch
{
    /// <summary>A portion of the dish waves, if there is one.</summary>
    bool MatchMessage(string dish);
    bool MatchsWithoutAction(string dish);
}

/// <summary>A dish on the counter, with its portions below it.</summary>
public sealed class FoodList : Component, IMatch
{
    public int id { get; private set; } // the place where it stands
    public List<int> foodList { get; set; } = [];

    public void SetId(int id) => this.id = id;

    public bool MatchMessage(string dish)
    {
        var portions = Object
            .Children.Select(child => child.Get<PropAtrribute>())
            .Where(food => food?.type.ToString() == dish)
            .ToArray();
        if (portions.Length == 0)
            return false;
        Chance.Of(portions)!.ShakeFood();
        return true;
    }

    public bool MatchsWithoutAction(string dish) =>
        Object.Children.Any(child => child.Get<PropAtrribute>()?.type.ToString() == dish);
}
