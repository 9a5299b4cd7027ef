namespace Engine;

/// <summary>For work that must hold up nobody else: what goes wrong is logged, and the caller goes on.</summary>
public static class Safely
{
    /// <summary>False if it failed.</summary>
    public static bool Do(Action work) => Try(work, Log.Exception);

    /// <summary>The same for a part of the game that ends by it: the error is also reported, as one that nobody has caught.</summary>
    public static bool Call(Action work) => Try(work, Log.Escaped);

    /// <summary>Default if it failed.</summary>
    public static T? Get<T>(Func<T?> work)
    {
        T? result = default;
        Do(() => result = work());
        return result;
    }

    private static bool Try(Action work, Action<Exception> note)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            note(error);
            return false;
        }
    }
}
