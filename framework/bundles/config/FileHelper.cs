using System.Security.Cryptography;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Files and folders of the bundles. Errors go to the caller, unless a method says otherwise.</summary>
public static class FileHelper
{
    // ---- copy and move

    /// <summary>False if there is nothing to move, or something in the way.</summary>
    public static bool RenameFile(string src, string dest, bool overwrite)
    {
        if (!File.Exists(src) || string.IsNullOrEmpty(dest))
            return false;
        KVFileUtil.CreateParentDirectory(dest);
        if (File.Exists(dest))
        {
            if (!overwrite)
            {
                Log.Error($"{dest}文件已存在,移动文件 {src}失败");
                return false;
            }
            Log.Info($"重命名：{src}, 文件 {dest} 被覆盖!");
        }
        File.Move(src, dest, overwrite);
        return true;
    }

    public static bool CopyFile(string src, string dest, bool overwrite)
    {
        if (!File.Exists(src))
            return false;
        KVFileUtil.CreateParentDirectory(dest);
        File.Copy(src, dest, overwrite);
        return true;
    }

    public static bool IsIgnoreFile(string file_name, IReadOnlyList<string>? ignore_extensions) =>
        ignore_extensions?.Contains(Path.GetExtension(file_name)) == true;

    public static bool IsIgnoreFolder(string full_name, IReadOnlyList<string>? ignore_folders) =>
        ignore_folders?.Contains(Path.GetFileName(full_name)) == true;

    /// <summary>A whole tree, without folders that would stay empty. What goes wrong is logged and ends it.</summary>
    public static bool CopyDirectoryAllChildren(
        string scr_folder,
        string dest_folder,
        IReadOnlyList<string>? ignore_extensions,
        IReadOnlyList<string>? ignore_folders,
        bool is_cover,
        Action<string>? notify_callback
    )
    {
        try
        {
            if (!KVFileUtil.IsWithin(scr_folder, dest_folder))
                Copy(scr_folder, dest_folder);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
        }
        return true;

        void Copy(string from, string to)
        {
            if (IsIgnoreFile(from, ignore_folders)) // ".svn" is an extension, too
                return;
            foreach (string file in Directory.GetFiles(from))
            {
                string target = Path.Combine(to, Path.GetFileName(file));
                if (IsIgnoreFile(target, ignore_extensions) || (File.Exists(target) && !is_cover))
                    continue;
                if (!Directory.Exists(to))
                    Directory.CreateDirectory(to).Attributes = File.GetAttributes(from);
                File.Copy(file, target, overwrite: true);
                notify_callback?.Invoke(target);
            }
            foreach (string folder in Directory.GetDirectories(from))
                Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
        }
    }

    // ---- write

    /// <summary>Adds a line. What goes wrong is passed over.</summary>
    public static void WriteTextLineToFile(string path, string text)
    {
        try
        {
            KVFileUtil.CreateParentDirectory(path);
            File.AppendAllText(path, text + Environment.NewLine);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException) { }
    }

    public static void WriteTextToFile(string path, string text)
    {
        byte[] bytes = KVFileUtil.GetBytes(text);
        WriteBytesToFile(path, bytes, bytes.Length);
    }

    public static void WriteBytesToFile(string path, byte[]? bytes, int length)
    {
        KVFileUtil.CreateParentDirectory(path);
        CreateAssetbundleFile(path, bytes, length);
    }

    /// <summary>The folder must be there.</summary>
    public static void CreateAssetbundleFile(string path, byte[]? bytes, int length)
    {
        using var file = File.Create(path);
        if (bytes != null && length > 0)
            file.Write(bytes, 0, length);
    }

    // ---- out of the packaged files

    public static Routine CopyStreamingAssetsToFileAsync(string src, string dest)
    {
        using var call = Web.Get(src.ToWWWUrl());
        yield return call;
        if (call.Error == null)
            WriteBytesToFile(dest, call.Bytes, call.Bytes.Length);
        else
            Log.Error($"{src}\n{call.Error}");
    }

    public static void CopyStreamingAssetsToFile(string src, string dest)
    {
        if (AndroidStreamingAssetSyncLoader.LoadFile(src) is { } bytes)
            WriteBytesToFile(dest, bytes, bytes.Length);
    }

    // ---- sizes

    public static long GetFileSize(string file_path) => File.Exists(file_path) ? new FileInfo(file_path).Length : 0;

    /// <summary>In KiB, each file rounded down.</summary>
    public static int GetAllFileSize(string filePath) =>
        Directory.Exists(filePath)
            ? (int)
                new DirectoryInfo(filePath)
                    .EnumerateFiles("*", SearchOption.AllDirectories)
                    .Sum(file => file.Length / 1024)
            : 0;

    // ---- delete

    public static void DeleteFile(string filePath) => KVFileUtil.DeleteFile(filePath);

    /// <summary>Both parts as they are, without a separator.</summary>
    public static void DeleteFile(string path, string name) => KVFileUtil.DeleteFile(path + name);

    /// <summary>False if there was none, or it can't go.</summary>
    public static bool DeleteFiles(string path, string filesName)
    {
        try
        {
            string file = PathUtil.Build(path, filesName);
            if (!Directory.Exists(path) || !File.Exists(file))
                return false;
            File.Delete(file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>What has one of these attributes stays.</summary>
    public static void DeleteAllChild(string path, FileAttributes filter)
    {
        if (!Directory.Exists(path))
            return;
        foreach (var entry in new DirectoryInfo(path).GetFileSystemInfos())
            if ((entry.Attributes & filter) == 0)
                KVFileUtil.DeleteFileOrDirectory(entry.FullName);
    }

    // ---- paths

    /// <summary>What follows the last `root_path`, with "/". A path without it stays whole.</summary>
    public static string AbsoluteToRelativePath(string root_path, string absolute_path)
    {
        string path = absolute_path.Replace('\\', '/');
        int at = path.LastIndexOf(root_path, StringComparison.Ordinal);
        if (at < 0)
            return path;
        string rest = path[(at + root_path.Length)..];
        return rest.StartsWith('/') ? rest[1..] : rest;
    }

    public static string GetPathWithoutExtension(string full_name) =>
        full_name.LastIndexOf('.') is >= 0 and var dot ? full_name[..dot] : full_name;

    // ---- digests: 32 digits in capitals

    /// <summary>Empty, and an entry in the log, for a file that is missing or can't be read.</summary>
    public static string GetMd5(string filePath)
    {
        if (!File.Exists(filePath))
        {
            Log.Info("文件不存在,MD5值无法计算.");
            return "";
        }
        try
        {
            using var file = new FileStream(filePath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite); // a download still holds it
            return Convert.ToHexString(MD5.HashData(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{filePath}md5Log:{error.Message}");
            return "";
        }
    }

    public static string ToMd5(byte[] data) => KVFileUtil.GetMD5Hash(data);

    public static string ToMd5(string str) => KVFileUtil.GetMD5Hash(str);
}
