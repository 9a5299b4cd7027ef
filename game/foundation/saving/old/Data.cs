namespace Kitchen.Foundation.Saving;

/// <summary>A dish on the counter and its numbers. The game keeps only names, in `MatchFoodMessage`.</summary>
public sealed class Data
{
    public string Key { get; init; } = "";
    public List<int> Value { get; init; } = [];
}
