namespace Kelvo.Zanbo
{
    /// <summary>Brings the content of the old list. A class that does is found by itself.</summary>
    public interface IAudioManifestLoader
    {
        byte[]? Load(string path);
    }

    /// <summary>Any file; a path that isn't whole begins at the packaged ones.</summary>
    public class DefaultAudioManifestLoader : IAudioManifestLoader
    {
        public virtual byte[]? Load(string path)
        {
            string file = Path.Combine(Files.Packaged.Root, path);
            return Check(path, Safely.Get(() => File.Exists(file) ? File.ReadAllBytes(file) : null));
        }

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
    /// <summary>Packaged ones through the host.</summary>
    public sealed class AudioManifestLoaderInternal : DefaultAudioManifestLoader
    {
        public override byte[]? Load(string path)
        {
            Log.Info("AudioManifestLoaderInternal is running");
            return Path.IsPathRooted(path) && File.Exists(path)
                ? base.Load(path)
                : Check(path, AndroidStreamingAssetSyncLoader.LoadFile(path.Replace('\\', '/')));
        }
    }
}
