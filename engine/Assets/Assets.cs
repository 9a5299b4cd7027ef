using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>
/// What lies below `resources/`, by path without ending. Read once for all games of the process and never changed.
/// Missing: null, no error.
/// </summary>
public static class Assets
{
    private static readonly Lazy<AssetFiles> files = new(() => new(NamesBelow(Files.Resources.Root)));
    private static readonly ConcurrentDictionary<(string Path, Type Kind), Func<object>> tables = new();

    public static string? Text(string path) =>
        files.Value.Get(path, AssetFiles.Others, static file => Encoding.UTF8.GetString(Read(file)));

    public static byte[]? Bytes(string path) => files.Value.Get(path, AssetFiles.Others, Read);

    /// <summary>A missing one is named in the log, and nothing is seen in its place.</summary>
    public static Image Image(string path)
    {
        if (FindImage(path) is { } image)
            return image;
        Log.Error($"There is no picture \"{path}\".");
        return new(NameOf(path), 1, 1, new byte[4]);
    }

    /// <summary>For whoever can do without it.</summary>
    public static Image? FindImage(string path) =>
        files.Value.Get(path, AssetFiles.Pictures, static file => new Image(NameOf(file), Read(file)));

    /// <summary>Each time a clip of its own, over shared samples.</summary>
    public static SoundClip? Clip(string path) =>
        files.Value.Get(path, AssetFiles.Sounds, static file => new Samples(Read(file), SoundClip.KindOf(file)))
            is { } samples
            ? new(NameOf(path), samples, SoundClip.KindOf(path))
            : null;

    /// <summary>A table written in C#: `make` runs once for each game that asks.</summary>
    public static void Add<T>(string path, Func<T> make)
        where T : class => tables[(path, typeof(T))] = make;

    public static T? Data<T>(string path)
        where T : class => (T?)Game.Current.Table((path, typeof(T)));

    /// <summary>The same for looks. Before a game runs, each call makes a new one.</summary>
    public static void Add(string path, Func<Material> make) => Add<Material>(path, make);

    public static Material? Material(string path) =>
        Game.Running != null
            ? Data<Material>(path)
            : tables.GetValueOrDefault((path, typeof(Material)))?.Invoke() as Material;

    /// <summary>Lets go of what nobody uses, without a stall.</summary>
    public static void Sweep() => files.Value.Sweep();

    internal static object? Make((string, Type) table) => tables.TryGetValue(table, out var make) ? make() : null;

    internal static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);

    internal static IEnumerable<string> NamesBelow(string folder) =>
        !Directory.Exists(folder)
            ? []
            : Directory
                .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'));

    private static byte[] Read(string file) => File.ReadAllBytes(Files.Resources.PathOf(file));
}

public sealed partial class Game
{
    private readonly ConcurrentDictionary<(string, Type), Lazy<object?>> madeTables = new(); // also for scenes that other threads build

    internal object? Table((string, Type) table) =>
        madeTables.GetOrAdd(table, static table => new(() => Assets.Make(table))).Value;
}
