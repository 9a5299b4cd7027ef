/*
 * Build folds its parts through Combine and turns backslashes into slashes after each step, while
 * Combine joins two paths and leaves their separators alone.
 */
namespace Kelvo.Zanbo;

/// <summary>Joins paths with "/". A part that begins with "/" replaces all before it, so never join addresses of servers with it.</summary>
public static class PathUtil
{
    public static string Build(string path, params IReadOnlyList<string> paths)
    {
        ArgumentNullException.ThrowIfNull(path);
        ArgumentNullException.ThrowIfNull(paths);
        // "a\b" with "c" gives "a/b/c". Without parts the loop doesn't run, and path returns with
        // its backslashes.
        foreach (string part in paths)
            path = Combine(path, part).Replace('\\', '/');
        return path;
    }

    public static string Combine(string path1, string path2)
    {
        Check(path1);
        Check(path2);
        if (path1 == "" || Path.IsPathRooted(path2))
            return path2;
        if (path2 == "")
            return path1;
        // No second slash after a separator: "a/" and "b" give "a/b".
        return
            path1[^1] == Path.DirectorySeparatorChar
            || path1[^1] == Path.AltDirectorySeparatorChar
            || path1[^1] == Path.VolumeSeparatorChar
            ? path1 + path2
            : $"{path1}/{path2}";

        // The compiler fills name with the caller's expression, so errors speak of path1 or path2.
        static void Check(
            string path,
            [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(path))] string? name = null
        )
        {
            ArgumentNullException.ThrowIfNull(path, name);
            if (path.IndexOfAny(Path.GetInvalidPathChars()) >= 0)
                throw new ArgumentException($"Illegal characters in {name}.");
        }
    }
}
