using System.Collections.Concurrent;

namespace Engine;

/// <summary>Two folders that a path can't leave, for any thread.</summary>
public static class Files
{
    /// <summary>`resources/`, read only: models, pictures and sounds for all games of the process.</summary>
    public static Folder Resources { get; } = new(FindResources(), isReadOnly: true);

    /// <summary>What else came with the game, such as its settings and bundles. The same folder, unless <see cref="GameOptions.Packaged"/> names another.</summary>
    public static Folder Packaged => Game.Running?.Packaged ?? Resources;

    /// <summary>The player's own. Without <see cref="GameOptions.Folder"/> it lasts as long as the game.</summary>
    public static Folder Own => Game.Current.Own;

    /// <summary>
    /// A published game brings its resources along, on macOS in the "Resources" that each app has. One that is being made
    /// finds them further up.
    /// </summary>
    private static string FindResources()
    {
        for (
            string? at = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);
            at != null;
            at = Path.GetDirectoryName(at)
        )
            foreach (string name in (ReadOnlySpan<string>)["resources", "Resources"])
                if (Directory.Exists(Path.Combine(at, name, "art")))
                    return Path.Combine(at, name);
        return Path.Combine(AppContext.BaseDirectory, "resources");
    }
}

/// <summary>`root` "" keeps everything in memory.</summary>
public sealed class Folder(string root, bool isReadOnly)
{
    private const int Largest = 50_000_000; // bytes of one of the player's files

    private static readonly string memoryRoot = Path.GetFullPath("/memory");
    private static readonly Lock settling = new(); // small files only: a frame may wait for it, but not for a download

    private readonly ConcurrentDictionary<string, byte[]>? memory = root == "" ? new() : null;

    public string Root { get; } = root == "" ? memoryRoot : Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));

    /// <summary>The full path on the disk; an error for one that leads out of the folder.</summary>
    public string PathOf(string path) =>
        memory == null
            ? Inside(path)
            : throw new InvalidOperationException(
                $"\"{path}\" is only in memory: give the game a folder, in GameOptions."
            );

    public bool Exists(string path) => memory?.ContainsKey(Inside(path)) ?? File.Exists(Inside(path));

    /// <summary>Null if there is no such file.</summary>
    public byte[]? Read(string path)
    {
        if (!Exists(path))
            return null;
        if (memory != null)
            return memory.GetValueOrDefault(Inside(path));
        if (!isReadOnly && new FileInfo(Inside(path)).Length > Largest)
            throw new InvalidDataException("It is far too large.");
        return File.ReadAllBytes(Inside(path));
    }

    /// <summary>
    /// Beside the old file first, then in its place: nobody ever finds half a file. `keepOld` names the one before;
    /// `isSecret`: other users of the computer can't read it.
    /// </summary>
    public void Write(string path, ReadOnlySpan<byte> content, string? keepOld = null, bool isSecret = false)
    {
        if (isReadOnly)
            throw new InvalidOperationException($"{Root} belongs to the game: write to Files.Own.");
        string full = Inside(path);
        if (memory != null)
        {
            memory[full] = content.ToArray();
            return;
        }
        string beside = $"{full}.{Environment.CurrentManagedThreadId}.new"; // two threads don't meet there
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        try
        {
            using (var file = Create(beside, isSecret))
                file.Write(content);
            foreach (string name in (ReadOnlySpan<string>)[path, keepOld ?? path])
                if (Directory.Exists(Inside(name)))
                    SetAside(name);
            string? before = keepOld == null ? null : Inside(keepOld);
            try
            {
                Replace(full, beside, before);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                lock (settling) // Windows doesn't replace a file that is just being settled
                    Replace(full, beside, before);
            }
        }
        catch
        {
            File.Delete(beside); // on a full disk it takes the last room
            throw;
        }
        Task.Run(() =>
        {
            lock (settling)
                Settle(full);
        });
    }

    /// <summary>
    /// Another name for whatever lies there, even a folder: "saved.json" becomes "saved.damaged.json", the next one
    /// "saved.damaged2.json". Null if there was nothing.
    /// </summary>
    public string? SetAside(string path)
    {
        if (memory != null || !Path.Exists(Inside(path)))
            return null;
        string ending = Path.GetExtension(path),
            aside = Path.ChangeExtension(path, ".damaged" + ending);
        for (int i = 2; Path.Exists(Inside(aside)); i++)
            aside = Path.ChangeExtension(path, $".damaged{i}{ending}");
        Directory.Move(Inside(path), Inside(aside)); // files, too
        return aside;
    }

    public void Delete(string path)
    {
        if (isReadOnly)
            throw new InvalidOperationException($"{Root} belongs to the game: nothing is deleted there.");
        if (memory != null)
            memory.TryRemove(Inside(path), out _);
        else if (Exists(path))
            File.Delete(Inside(path));
    }

    private static void Replace(string file, string draft, string? before)
    {
        if (before != null && File.Exists(file))
            File.Replace(draft, file, before, ignoreMetadataErrors: true); // some network drives keep no rights
        else
            File.Move(draft, file, overwrite: true);
    }

    private static FileStream Create(string file, bool isSecret)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(file, options);
    }

    /// <summary>The system writes to the disk when it likes; if the power fails before, the file would be empty.</summary>
    public static void Settle(string file)
    {
        try
        {
            using var written = File.OpenHandle(
                file,
                access: FileAccess.ReadWrite,
                share: FileShare.ReadWrite | FileShare.Delete
            );
            RandomAccess.FlushToDisk(written);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // gone by now, or on a disk that can't
    }

    private string Inside(string path)
    {
        string full = Path.GetFullPath(Path.Combine(Root, path));
        string start = Path.EndsInDirectorySeparator(Root) ? Root : Root + Path.DirectorySeparatorChar; // as a disk's own folder does
        if (full != Root && !full.StartsWith(start, StringComparison.Ordinal))
            throw new ArgumentException($"\"{path}\" leads out of {Root}.");
        return full;
    }
}

public sealed partial class Game
{
    private Folder? own,
        packaged;

    internal Folder Packaged =>
        Options.Packaged == ""
            ? Files.Resources
            : LazyInitializer.EnsureInitialized(ref packaged, () => new(Options.Packaged, isReadOnly: true));

    internal Folder Own => LazyInitializer.EnsureInitialized(ref own, () => new(Options.Folder, isReadOnly: false));
}
