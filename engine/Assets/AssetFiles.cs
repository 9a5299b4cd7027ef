using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Files that are found by path, with or without their ending and in any case. What is made of one is made once and kept
/// until <see cref="Sweep"/>; after that, only as long as somebody uses it. A broken file is missing, and the log says why.
/// </summary>
internal sealed class AssetFiles
{
    public static readonly string[] Pictures = [".png", ".jpg"],
        Sounds = [".ogg"],
        Models = [".glb"],
        Others = [];

    private readonly Dictionary<string, List<string>> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<(string File, Type Kind), Place> places = new();

    public AssetFiles(IEnumerable<string> names)
    {
        foreach (string name in names.Order(StringComparer.Ordinal))
        {
            Add(name, name);
            if (Path.GetExtension(name) is { Length: > 0 } ending)
                Add(name[..^ending.Length], name);
        }

        void Add(string path, string name)
        {
            if (!files.TryGetValue(path, out var found))
                files[path] = found = [];
            found.Add(name);
        }
    }

    /// <summary>The file's full name. <see cref="Others"/>: whatever has none of the known endings comes first.</summary>
    public string? Find(string path, string[] endings)
    {
        if (!files.TryGetValue(path, out var found))
            return null;
        foreach (string file in found)
            if (
                endings.Length > 0
                    ? IsOne(file, endings)
                    : !IsOne(file, Pictures) && !IsOne(file, Sounds) && !IsOne(file, Models)
            )
                return file;
        return endings.Length == 0 ? found[0] : null;
    }

    public T? Get<T>(string path, string[] endings, Func<string, T> make)
        where T : class
    {
        if (Find(path, endings) is not { } file)
            return null;
        var place = places.GetOrAdd((file, typeof(T)), static _ => new());
        lock (place)
        {
            try
            {
                object thing = place.Kept ?? place.Seen?.Target ?? make(file);
                if (place.Seen?.Target != thing)
                    place.Seen = new(thing);
                place.Kept = thing;
                return (T)thing;
            }
            catch (Exception error)
            {
                Log.Error($"{file} can't be read: {error.Message}");
                return null;
            }
        }
    }

    public void Sweep()
    {
        foreach (var place in places.Values)
            place.Kept = null;
    }

    public static bool IsOne(string file, string[] endings)
    {
        foreach (string ending in endings)
            if (file.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
                return true;
        return false;
    }

    private sealed class Place
    {
        public volatile object? Kept;
        public WeakReference? Seen;
    }
}
