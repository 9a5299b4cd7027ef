/*
 * Reads, writes, copies, moves, lists and hashes files. Writes and overwriting copies pass through
 * Replace, which fills a draft beside the target and then moves it into place. The CopyDirectory
 * overloads turn extension lists into predicates with With and Without and end in the one overload
 * that walks the tree. RecursiveCopy and RecursiveMove share ForEachFile, which merges into what
 * the target holds. IsWithin guards folder copies and moves. A missing source in Copy or Move is
 * logged, while other I/O errors reach the caller unless Safely wraps the step.
 */
using System.Security.Cryptography;
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>Files and folders. What replaces a file is complete before the old one goes.</summary>
public static class KVFileUtil
{
    private const string Meta = ".meta";

    /// <summary>
    /// Used by IsWithin: "/a/Data" and "/a/data" are two folders on Linux but count as one
    /// elsewhere.
    /// </summary>
    private static readonly StringComparison comparison = OperatingSystem.IsLinux()
        ? StringComparison.Ordinal
        : StringComparison.OrdinalIgnoreCase;

    // ---- read and write

    /// <summary>A packaged file; null if it is missing.</summary>
    public static byte[]? ReadFromStreamingAssets(string path) => AndroidStreamingAssetSyncLoader.LoadFile(path);

    /// <summary>
    /// The path to read a packaged file by. On a phone it lies within the application's own package and counts from there.
    /// </summary>
    public static string StreamingAssetsParsePath(string path, out bool isAndroidStreamingAssets)
    {
        // Both spellings of the mark are brought to this one first, so a single search finds
        // either. "x.apk!assets/cfg/a.txt" and "x.apk!/assets/cfg/a.txt" both end as "cfg/a.txt",
        // with the out flag true.
        const string Package = "!/assets/";
        path = path.ToWWWUrl().Replace("!assets/", Package);
        int inside = path.IndexOf(Package, StringComparison.Ordinal);
        isAndroidStreamingAssets = inside >= 0;
        if (isAndroidStreamingAssets)
            path = path[(inside + Package.Length)..];
        return path.Replace(StringExtension.FileProtocol, "");
    }

    /// <summary>For systems that copy all files of a program elsewhere unless told otherwise. This one doesn't.</summary>
    public static void SetNoBackupFlag(string path) { }

    /// <summary>
    /// A missing file reads like an empty one here; ReadAllText throws for it instead.
    /// </summary>
    public static string LoadTextFile(string path) => File.Exists(path) ? File.ReadAllText(path) : "";

    public static string ReadAllText(string path) => File.ReadAllText(path);

    public static byte[] ReadAllBytes(string path) => File.ReadAllBytes(path);

    public static void CreateParentDirectory(string path)
    {
        // A bare file name has "" as its folder and a root has null. Both are skipped, since
        // Directory.CreateDirectory throws on them.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
    }

    /// <summary>What goes wrong is logged, not thrown.</summary>
    public static void WriteAllText(string path, string? content) => WriteAllBytes(path, GetBytes(content ?? ""));

    /// <summary>
    /// An empty path is ignored without a log entry. Nothing is returned on failure, so a caller
    /// that depends on the file must check for it.
    /// </summary>
    public static void WriteAllBytes(string path, byte[] bytes)
    {
        if (string.IsNullOrEmpty(path))
            return;
        Safely.Do(() =>
        {
            // The folder has to exist first, because Replace puts its draft there before the
            // target.
            CreateParentDirectory(path);
            Replace(path, draft => File.WriteAllBytes(draft, bytes));
        });
    }

    // ---- copy and move

    public static void Copy(string src, string dest, bool overwrite)
    {
        if (src == dest)
            return;
        // The bool selects the overload that leaves out ".meta", so files and folders with that
        // extension don't come along.
        if (Directory.Exists(src))
            CopyDirectory(src, dest, overwrite);
        else if (File.Exists(src))
            CopyFile(src, dest, overwrite);
        else
            Log.Error($"找不到源文件(夹):{src}");
    }

    /// <summary>
    /// A missing source is logged and skipped, but a failing copy throws.
    /// </summary>
    public static void CopyFile(string sourceFileName, string destFileName, bool overwrite)
    {
        if (sourceFileName == destFileName)
            return;
        if (!File.Exists(sourceFileName))
        {
            Log.Error($"!IsFileExists({sourceFileName})");
            return;
        }
        CreateParentDirectory(destFileName);
        if (overwrite)
            Replace(destFileName, draft => File.Copy(sourceFileName, draft, overwrite: true));
        else
        {
            // Throws if the target exists. RecursiveCopy avoids this for the files in a folder
            // because ForEachFile checks the target beforehand.
            File.Copy(sourceFileName, destFileName);
            SetNoBackupFlag(destFileName);
        }
    }

    /// <summary>Only what the filters let through, and no folder that would stay empty.</summary>
    public static void CopyDirectory(
        string srcPath,
        string dstPath,
        Func<string, bool>? filterFile,
        Func<string, bool>? filterDirectory = null,
        bool overwrite = true
    )
    {
        if (!Directory.Exists(srcPath))
        {
            Log.Error($"{srcPath} 文件不存在！");
            return;
        }
        // Checked before the target is created. Otherwise the new folder would show up in the
        // source's own listing and be copied into itself level by level.
        if (IsWithin(srcPath, dstPath))
            return;
        Directory.CreateDirectory(dstPath);
        // The filter gets the path, not just the name. GetFiles gives null for a missing folder
        // alone, which was ruled out above.
        foreach (string file in GetFiles(srcPath, filterFile)!)
            CopyFile(file, Path.Combine(dstPath, Path.GetFileName(file)), overwrite);
        foreach (string folder in GetDirectories(srcPath, filterDirectory)!)
        {
            // Skipped whatever filterDirectory says.
            if (folder.Contains(".svn"))
                continue;
            string copy = Path.Combine(dstPath, Path.GetFileName(folder));
            CopyDirectory(folder, copy, filterFile, filterDirectory, overwrite);
            // The recursive call creates its folder before it knows whether a file will follow.
            // Checking after it returns works from the bottom up: if a/b/c receives nothing, c
            // goes, then b, then a. The outermost dstPath stays even when empty.
            if (!Directory.EnumerateFileSystemEntries(copy).Any())
                Directory.Delete(copy);
        }
    }

    /// <summary>
    /// The one extension is applied to files and to folder names alike.
    /// </summary>
    public static void CopyDirectory(
        string srcPath,
        string dstPath,
        bool overwrite = true,
        string excludeExtension = Meta
    ) => CopyDirectory(srcPath, dstPath, [excludeExtension], [excludeExtension], overwrite);

    /// <summary>
    /// A null list excludes nothing, because Without then accepts each path.
    /// </summary>
    public static void CopyDirectory(
        string srcPath,
        string dstPath,
        IReadOnlyList<string>? excludeFileExtensions,
        IReadOnlyList<string>? excludeDirectoryExtensions,
        bool overwrite = true
    ) =>
        CopyDirectory(srcPath, dstPath, Without(excludeFileExtensions), Without(excludeDirectoryExtensions), overwrite);

    public static void CopyDirectory(
        string srcPath,
        string dstPath,
        IReadOnlyList<string>? excludeFileExtensions,
        Func<string, bool>? filterDirectory,
        bool overwrite = true
    ) => CopyDirectory(srcPath, dstPath, Without(excludeFileExtensions), filterDirectory, overwrite);

    public static void CopyDirectory(
        string srcPath,
        string dstPath,
        Func<string, bool>? filterFile,
        IReadOnlyList<string>? excludeDirectoryExtensions,
        bool overwrite = true
    ) => CopyDirectory(srcPath, dstPath, filterFile, Without(excludeDirectoryExtensions), overwrite);

    /// <summary>
    /// Here null means the opposite: With accepts no path, so no file is copied.
    /// </summary>
    public static void CopyDirectory(string srcPath, string dstPath, IReadOnlyList<string>? includeFileExtensions) =>
        CopyDirectory(srcPath, dstPath, With(includeFileExtensions));

    /// <summary>What stands there already is replaced.</summary>
    public static void Move(string src, string dest)
    {
        if (src == dest)
            return;
        if (File.Exists(src))
        {
            CreateParentDirectory(dest);
            // The file's old version is replaced in the move itself, so there is no need for a
            // draft.
            File.Move(src, dest, overwrite: true);
            SetNoBackupFlag(dest);
        }
        else if (Directory.Exists(src))
        {
            if (IsWithin(src, dest))
                return;
            // Directory.Move doesn't create missing parents of its target.
            CreateParentDirectory(dest);
            MoveDirectory(src, dest);
        }
        else
            Log.Error($"找不到源文件(夹):{src}");
    }

    /// <summary>File by file; without `overwrite` those that are there already stay.</summary>
    public static void RecursiveCopy(string from, string to, bool overwrite)
    {
        // Unlike CopyDirectory, this takes ".meta" files along and skips existing targets instead
        // of throwing when overwrite is false. Files in the target that the source lacks are left
        // alone.
        if (File.Exists(from))
            Copy(from, to, overwrite);
        else if (!IsWithin(from, to))
            ForEachFile(from, to, overwrite, (file, target) => CopyFile(file, target, overwrite));
    }

    /// <summary>The emptied folders stay behind.</summary>
    public static void RecursiveMove(string from, string to, bool overwrite)
    {
        if (File.Exists(from))
            Move(from, to);
        else if (!IsWithin(from, to))
            ForEachFile(from, to, overwrite, Move);
    }

    // ---- delete

    public static void DeleteFile(string path)
    {
        // File.Delete ignores a missing file but throws when its folder is missing; the check
        // covers both.
        if (File.Exists(path))
            File.Delete(path);
    }

    /// <summary>
    /// Without recursive, a folder that still holds something makes Directory.Delete throw.
    /// </summary>
    public static void DeleteDirectory(string path, bool recursive = false)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive);
    }

    /// <summary>False if there was neither.</summary>
    public static bool DeleteFileOrDirectory(string path)
    {
        if (!Path.Exists(path))
            return false;
        // Both calls test for their own kind, so just the fitting one acts.
        DeleteDirectory(path, recursive: true);
        DeleteFile(path);
        return true;
    }

    public static void CreateOrCleanDirectory(string directoryName)
    {
        // Creating first lets the listing below work for a new folder, and does nothing to an
        // existing one. The folder itself is kept and only its contents go.
        Directory.CreateDirectory(directoryName);
        foreach (string entry in Directory.GetFileSystemEntries(directoryName))
            DeleteFileOrDirectory(entry);
    }

    // ---- what lies directly in a folder; null if the folder is missing

    public static List<string>? GetFiles(string path, Func<string, bool>? filter = null) =>
        List(path, Directory.GetFiles, filter);

    /// <summary>
    /// A null list matches nothing and gives an empty result, whereas a null filter in the overload
    /// above takes all files.
    /// </summary>
    public static List<string>? GetFiles(string path, IReadOnlyList<string>? includeExtensions) =>
        GetFiles(path, With(includeExtensions));

    public static List<string>? GetFilesName(string path, Func<string, bool>? filter = null) =>
        GetFiles(path, filter)?.ConvertAll(Name);

    public static List<string>? GetFilesName(string path, IReadOnlyList<string>? includeExtensions) =>
        GetFiles(path, includeExtensions)?.ConvertAll(Name);

    /// <summary>
    /// Just the last extension is cut: "a.tar.gz" gives "a.tar".
    /// </summary>
    public static List<string>? GetFilesNameWithoutExtension(string path, Func<string, bool>? filter = null) =>
        GetFiles(path, filter)?.ConvertAll(BareName);

    public static List<string>? GetFilesNameWithoutExtension(string path, IReadOnlyList<string>? includeExtensions) =>
        GetFiles(path, includeExtensions)?.ConvertAll(BareName);

    public static List<string>? GetDirectories(string path, Func<string, bool>? filter = null) =>
        List(path, Directory.GetDirectories, filter);

    public static List<string>? GetDirectoriesName(string path, Func<string, bool>? filter = null) =>
        GetDirectories(path, filter)?.ConvertAll(Name);

    /// <summary>
    /// The path isn't made absolute: "data/a.tar.gz" gives "data/a.tar".
    /// </summary>
    public static string GetFullPathWithoutExtension(string path) => $"{Path.GetDirectoryName(path)}/{BareName(path)}";

    /// <summary>
    /// 0 stands for a missing file as well as an empty one.
    /// </summary>
    public static int GetFileSize(string path) => File.Exists(path) ? (int)new FileInfo(path).Length : 0;

    // ---- digests: 32 digits in capitals

    public static byte[] GetBytes(string text) => Encoding.UTF8.GetBytes(text);

    public static string GetMD5Hash(byte[] buffer) => Convert.ToHexString(MD5.HashData(buffer));

    /// <summary>
    /// Hashes the same UTF-8 bytes that WriteAllText stores, without a byte-order mark, so the
    /// result equals GetMD5HashFromFile for a file written from that text.
    /// </summary>
    public static string GetMD5Hash(string text) => GetMD5Hash(GetBytes(text));

    /// <summary>
    /// Loads the whole file into memory to hash it.
    /// </summary>
    public static string? GetMD5HashFromFile(string path) =>
        File.Exists(path) ? GetMD5Hash(File.ReadAllBytes(path)) : null;

    // ---- inside

    private static string Name(string path) => Path.GetFileName(path);

    private static string BareName(string path) => Path.GetFileNameWithoutExtension(path);

    /// <summary>
    /// Extensions are compared exactly, with their dot and case: ".png" matches "a.png" but neither
    /// "a.PNG" nor an entry "png".
    /// </summary>
    private static Func<string, bool> With(IReadOnlyList<string>? extensions) =>
        path => extensions?.Contains(Path.GetExtension(path)) == true;

    private static Func<string, bool> Without(IReadOnlyList<string>? extensions) => path => !With(extensions)(path);

    /// <summary>
    /// The result is a finished list, so callers may add or delete files while they loop over it.
    /// </summary>
    private static List<string>? List(string path, Func<string, string[]> list, Func<string, bool>? filter) =>
        Directory.Exists(path) ? [.. list(path).Where(filter ?? (_ => true))] : null;

    /// <summary>A folder that goes into itself would never get there. The log says so.</summary>
    internal static bool IsWithin(string folder, string path)
    {
        // The separator that Whole appends keeps siblings apart: "/a/data2/" doesn't start with
        // "/a/data/", while "/a/data/sub/" does. A folder also counts as within itself. The
        // comparison is of text, after GetFullPath has resolved "..".
        bool isWithin = Whole(path).StartsWith(Whole(folder), comparison);
        if (isWithin)
            Log.Error($"{folder} can't go into itself, to {path}.");
        return isWithin;

        static string Whole(string path) =>
            Path.TrimEndingDirectorySeparator(Path.GetFullPath(path)) + Path.DirectorySeparatorChar;
    }

    /// <summary>
    /// The draft lies in the target's folder, so the final move is a rename on the same volume and
    /// the old content stays until the new is fully written. If writing or moving fails, the draft
    /// is removed and the error goes on to the caller.
    /// </summary>
    private static void Replace(string path, Action<string> write)
    {
        string draft = Beside(path);
        try
        {
            write(draft);
            File.Move(draft, path, overwrite: true);
            SetNoBackupFlag(path);
        }
        catch
        {
            // DeleteFile tolerates a draft that was never created.
            DeleteFile(draft);
            throw;
        }
    }

    /// <summary>
    /// Directory.Move refuses an existing target, so the old folder is renamed aside first. It is
    /// deleted only after the new one has arrived.
    /// </summary>
    private static void MoveDirectory(string src, string dest)
    {
        if (!Directory.Exists(dest))
        {
            Directory.Move(src, dest);
            return;
        }
        string old = Beside(dest);
        Directory.Move(dest, old);
        try
        {
            Directory.Move(src, dest);
        }
        catch
        {
            // Puts the old folder back, so a failed move leaves the target as it was.
            Directory.Move(old, dest);
            throw;
        }
        DeleteDirectory(old, recursive: true);
    }

    /// <summary>A name in the same folder that nobody else has: "x.new" or "x.old" may be somebody's own.</summary>
    private static string Beside(string path) => $"{Path.TrimEndingDirectorySeparator(path)}.{Guid.NewGuid():N}";

    /// <summary>
    /// Mirrors the tree under from onto to and hands each file with its target to action, which
    /// must create missing parents itself. Folders without files are therefore not recreated. A
    /// missing source folder does nothing.
    /// </summary>
    private static void ForEachFile(string from, string to, bool overwrite, Action<string, string> action)
    {
        if (!Directory.Exists(from))
            return;
        foreach (string file in Directory.GetFiles(from))
        {
            string target = PathUtil.Build(to, Name(file));
            // A failure on a new target ends the walk, while one on a replacement is contained by
            // Safely and the walk goes on.
            if (!File.Exists(target))
                action(file, target);
            else if (overwrite)
                Safely.Do(() => action(file, target));
        }
        foreach (string folder in Directory.GetDirectories(from))
            ForEachFile(folder, PathUtil.Build(to, Name(folder)), overwrite, action);
    }
}
