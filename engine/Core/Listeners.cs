namespace Engine;

/// <summary>Tells all listeners of an event, in their order. An error of one doesn't keep the next from hearing.</summary>
internal static class Listeners
{
    public static void Tell(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Safely.Call(listener);
    }

    public static void Tell<T>(this Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(news);
            }
            catch (Exception error)
            {
                Log.Escaped(error);
            }
    }
}
