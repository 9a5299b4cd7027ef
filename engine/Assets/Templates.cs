using System.Collections.Concurrent;

namespace Engine;

/// <summary>Things made by path. A template is a C# function that answers a sleeping object.</summary>
public static class Templates
{
    private static readonly ConcurrentDictionary<string, Func<SceneObject>> known = new();

    public static IEnumerable<string> Names => known.Keys;

    public static void Add(string path, Func<SceneObject> make) => known[path] = make;

    public static bool Exists(string path) => known.ContainsKey(path);

    /// <summary>Under the parent, or at the top of the active scene; named like the last part of the path + "(Clone)". Null if nobody knows it.</summary>
    public static SceneObject? Create(string path, SceneObject? parent = null) =>
        Make(path) is { } thing ? Place(thing, parent) : null;

    /// <summary>The same, still asleep.</summary>
    internal static SceneObject? Make(string path)
    {
        if (!known.TryGetValue(path, out var make))
            return null;
        using var _ = Effort.Of("template", path);
        var thing = make();
        thing.Name = path[(path.LastIndexOf('/') + 1)..] + "(Clone)";
        return thing;
    }

    /// <summary>The same from a function without a path.</summary>
    public static SceneObject Create(Func<SceneObject> make, SceneObject? parent = null)
    {
        var thing = make();
        thing.Name += "(Clone)";
        return Place(thing, parent);
    }

    private static SceneObject Place(SceneObject thing, SceneObject? parent)
    {
        if (parent is null)
            Scenes.Active.Add(thing);
        else
            thing.MoveUnder(parent, keepPlace: false);
        return thing;
    }
}
