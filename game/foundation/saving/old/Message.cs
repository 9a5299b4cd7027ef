namespace Kitchen.Foundation.Saving;

/// <summary>Dishes on the counter, one list for each group of the menu. The game keeps them together, in `MatchFoodMessage`.</summary>
public sealed class Message
{
    public List<Data> dishes { get; } = [];
    public List<Data> cdishes { get; } = []; // Chinese
    public List<Data> fdishes { get; } = []; // foreign
}
