namespace Kitchen.Foundation.Saving;

/// <summary>Dishes on the counter by name, without a file. The game keeps them in `MatchFoodMessage`.</summary>
public sealed class GData : Component
{
    private static readonly PerGame<int> cookiesCount = new(),
        chinaCount = new(),
        foreignCount = new();
    private static readonly PerGame<Dictionary<string, List<int>>> cookies = new(() => []),
        china = new(() => []),
        foreign = new(() => []);

    public static int _cookiesCount
    {
        get => cookiesCount.Value;
        set => cookiesCount.Value = value;
    }
    public static int _chinaCount
    {
        get => chinaCount.Value;
        set => chinaCount.Value = value;
    }
    public static int _foreignCount
    {
        get => foreignCount.Value;
        set => foreignCount.Value = value;
    }
    public static Dictionary<string, List<int>> _cookiesList => cookies.Value;
    public static Dictionary<string, List<int>> _chinaList => china.Value;
    public static Dictionary<string, List<int>> _foreignList => foreign.Value;

    public void AddChinaVeg() { }

    public void AddForeignVeg() { }

    public void AddCookiesVeg() { }

    public void RemoveCookies() { }

    public void RemoveForeign() { }

    public void RemoveChina() { }
}
