namespace Kitchen.Restaurant.Counter;

/// <summary>The two dishes that somebody waits for at a plate. The game's guests know their orders themselves.</summary>
public sealed class PlateTag
{
    public string?[] foodName { get; private set; } = new string?[2];

    public void InitialTag(string?[] dishes)
    {
        foodName = [dishes[0], dishes[1]];
        foreach (string? dish in dishes)
            Log.Info($"{dish}");
    }

    public void ExitRelease() => foodName = new string?[2];

    /// <summary>Is it one of them? Then it is no longer waited for.</summary>
    public bool MatchMessage(string dish)
    {
        int place = Array.IndexOf(foodName, dish);
        if (place < 0)
            return false;
        foodName[place] = null;
        return true;
    }
}
