namespace Engine;

/// <summary>For work that must hold up nobody else: what goes wrong is logged, and the caller goes on.</summary>
public static class Safely
{
    /// <summary>False if it failed.</summary>
    public static bool Do(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }

    /// <summary>Default if it failed.</summary>
    public static T? Get<T>(Func<T?> work)
    {
        T? result = default;
        Do(() => result = work());
        return result;
    }
}
