namespace Kelvo.Zanbo
{
    /// <summary>Brings the content of the old list. A class that does is found by itself.</summary>
    public interface IAudioManifestLoader
    {
        byte[]? Load(string path);
    }

    /// <summary>From the packaged files.</summary>
    public class DefaultAudioManifestLoader : IAudioManifestLoader
    {
        public virtual byte[]? Load(string path) => Check(path, Files.Packaged.Read(path));

        protected static byte[]? Check(string path, byte[]? bytes)
        {
            if (bytes == null)
                Log.Error($"在路径: {path}找不到audio manifest文件");
            return bytes;
        }
    }
}

namespace Kelvo.Zanbo.Internal
{
    /// <summary>Through the host.</summary>
    public sealed class AudioManifestLoaderInternal : DefaultAudioManifestLoader
    {
        public override byte[]? Load(string path)
        {
            Log.Info("AudioManifestLoaderInternal is running");
            return Check(path, AndroidStreamingAssetSyncLoader.LoadFile(path.Replace('\\', '/')));
        }
    }
}
