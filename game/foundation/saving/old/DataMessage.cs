namespace Kitchen.Foundation.Saving;

/// <summary>Holds dishes for the counter, all of them among the sweet ones. The game keeps them in `MatchFoodMessage`.</summary>
public sealed class DataMessage : Component
{
    private static readonly PerGame<List<Data>> cookies = new(() => []),
        china = new(() => []),
        foreign = new(() => []);

    public Message message { get; init; } = new();

    public static List<Data> _cookiesList => cookies.Value;
    public static List<Data> _chinaList => china.Value;
    public static List<Data> _foreignList => foreign.Value;

    public void AddChinaVeg(int id) => _cookiesList.Add(new());

    public void RemoveChinaVeg() { }
}
