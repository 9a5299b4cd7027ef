namespace Engine;

/// <summary>The native program beside the game: answers calls by class and method name. Unknown calls give null.</summary>
public interface IHost
{
    object? Call(string type, string method, object?[] arguments);
}

/// <summary>The host of the running game. Whoever needs it asks whether there is one, not which machine this is.</summary>
public static class Host
{
    private static readonly PerGame<IHost?> host = new();

    public static IHost? Registered
    {
        get => host.Value;
        set => host.Value = value;
    }

    public static T? Call<T>(string type, string method, params object?[] arguments) =>
        Registered?.Call(type, method, arguments) is T answer ? answer : default;
}
