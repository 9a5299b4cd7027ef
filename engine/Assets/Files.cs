namespace Engine;

/// <summary>Two folders that a path can't leave, for any thread.</summary>
public static class Files
{
    /// <summary>`resources/`, read only.</summary>
    public static Folder Packaged => throw new NotImplementedException();

    /// <summary>The player's own.</summary>
    public static Folder Own => throw new NotImplementedException();
}

public sealed class Folder(string root, bool isReadOnly)
{
    public string Root => root;

    /// <summary>The full path; an error for one that leads out of the folder.</summary>
    public string PathOf(string path)
    {
        string full = Path.GetFullPath(Path.Combine(root, path));
        if (full != root && !full.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"\"{path}\" leads out of {root}.");
        return full;
    }

    public bool Exists(string path) => File.Exists(PathOf(path));
    public byte[]? Read(string path) => Exists(path) ? File.ReadAllBytes(PathOf(path)) : null;

    /// <summary>Beside the old file first, then in its place: no power cut leaves half a file.</summary>
    public void Write(string path, ReadOnlySpan<byte> content)
    {
        if (isReadOnly) throw new InvalidOperationException($"{root} belongs to the game: write to Files.Own.");
        string full = PathOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        File.WriteAllBytes(full + ".new", content.ToArray());
        File.Move(full + ".new", full, overwrite: true);
    }

    public void Delete(string path) => File.Delete(PathOf(path));
}
