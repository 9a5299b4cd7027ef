using Kitchen.Foundation.Singletons;

namespace Kitchen.Foundation.Settings;

/// <summary>Answers questions about the menu.</summary>
public sealed class KeyConfigureManager : KSingleton<KeyConfigureManager>
{
    public required FoodConfigure _foodConfigure { get; init; }
    public required PlateConfigure _plateConfigure { get; init; }

    /// <summary>The group that a dish belongs to.</summary>
    public int GetKeyByName(string dish)
    {
        int group = Array.FindIndex(_foodConfigure.foodList, one => one.foodType.Any(food => food.name == dish));
        if (group >= 0)
            return group;
        Log.Info("There is Wrong in KeyValueManagerKeyName");
        return 0;
    }

    /// <summary>All dishes of a group.</summary>
    public List<string> GetTypeName(int group) =>
        [.. _foodConfigure.foodList[group].foodType.Select(food => food.name)];

    /// <summary>The first dish of a group that is a key of the table.</summary>
    public string? GetVegByList<T>(int group, IReadOnlyDictionary<string, T> table)
    {
        foreach (var food in _foodConfigure.foodList[group].foodType)
            if (table.ContainsKey(food.name))
                return food.name;
        Log.Info("There is Something Wrong In KeyConfigure");
        return null;
    }

    /// <summary>What stands for a dish on the counter.</summary>
    public Func<SceneObject>? Search(string dish)
    {
        foreach (var entry in _plateConfigure._list)
            if (entry.dish.ToString() == dish)
                return entry.plateTemplate;
        Log.Info("There is Wrong in PlateConfigure");
        return null;
    }
}
