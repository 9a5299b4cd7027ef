namespace Kelvo.Zanbo;

/// <summary>Reads packaged files through the host, without one from the game's own folder.</summary>
public static class AndroidStreamingAssetSyncLoader
{
    private const string PackageMark = "!assets/";

    /// <summary>Null for a file that is missing, empty or unreadable.</summary>
    public static byte[]? LoadFile(string path)
    {
        int mark = path.IndexOf(PackageMark, StringComparison.Ordinal);
        if (mark >= 0)
            path = path[(mark + PackageMark.Length)..];
        Log.Info($"AndroidStreamingAssetSyncLoader At: {path}");
        try
        {
            byte[] bytes = Host.Registered == null ? Files.Packaged.Read(path) ?? [] : Ask(path);
            return bytes.Length > 0 ? bytes : null;
        }
        catch (Exception error)
        {
            Log.Error($"加载assets资源的时候 LoadFile Error: {error.Message}");
            Log.Info("LoadFile is null");
            return null;
        }
    }

    /// <summary>Large packages have a part that comes separately.</summary>
    private static byte[] Ask(string path)
    {
        byte[] bytes = Host.Call<byte[]>("PlatformSystem", "readFromAssets", path) ?? [];
        Log.Info($"assetsreadFromAssets{bytes.Length}");
        if (bytes.Length > 0)
            return bytes;
        bytes = Host.Call<byte[]>("PlatformSystem", "readForApkExpansion", $"assets/{path}") ?? [];
        Log.Info($"readForApkExpansion{bytes.Length}");
        return bytes;
    }
}
