namespace Kelvo.Zanbo;

/// <summary>Reads packaged files through the host, without one from the game's own folder.</summary>
public static class AndroidStreamingAssetSyncLoader
{
    private const string PackageMark = "!assets/";

    /// <summary>Null for a file that is missing, empty or unreadable.</summary>
    public static byte[]? LoadFile(string path)
    {
        int mark = path.IndexOf(PackageMark, StringComparison.Ordinal);
        if (mark >= 0) path = path[(mark + PackageMark.Length)..];
        try
        {
            var bytes = Host.Registered == null ? Files.Packaged.Read(path) : Ask("readFromAssets", path) ?? Ask("readForApkExpansion", $"assets/{path}");
            return bytes is { Length: > 0 } ? bytes : null;
        }
        catch (Exception error)
        {
            Log.Error($"加载assets资源的时候 LoadFile Error: {error.Message}");
            return null;
        }
    }

    private static byte[]? Ask(string method, string path) => Host.Call<byte[]>("PlatformSystem", method, path) is { Length: > 0 } bytes ? bytes : null;
}
