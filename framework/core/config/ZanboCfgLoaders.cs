namespace Kelvo.Zanbo;

/// <summary>Brings the text of the configuration. A class that does is found by itself, wherever it stands.</summary>
public interface IZanboCfgLoader
{
    string? Load();
}

/// <summary>From the packaged texts.</summary>
public sealed class DefaultZanboCfgLoader : IZanboCfgLoader
{
    public string? Load() => Assets.Text(ZanboCfg.BUILD_EXPORT_PATH);
}

/// <summary>Through the host.</summary>
public sealed class ZanboCfgLoaderInternal : IZanboCfgLoader
{
    public string? Load()
    {
        if (AndroidStreamingAssetSyncLoader.LoadFile(ZanboCfg.BUILD_EXPORT_PATH) is { } bytes)
            return new StreamReader(new MemoryStream(bytes)).ReadToEnd(); // minds the byte-order mark
        Log.Error("无法读取zanbo.cfg");
        return null;
    }
}
