using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// What is read from files once for all games of the process, from any thread. What can't be read just then, for a virus scanner
/// has it or a cloud is offline, is read again when it is next asked for.
/// </summary>
internal sealed class ReadOnce<T>(Func<string, T> read)
{
    private readonly ConcurrentDictionary<string, Lazy<T>> known = new();

    public T this[string name]
    {
        get
        {
            var one = known.GetOrAdd(name, static (name, read) => new(() => read(name)), read);
            try
            {
                return one.Value;
            }
            catch
            {
                known.TryRemove(new(name, one));
                throw;
            }
        }
    }
}
