namespace Kelvo.Zanbo;

/// <summary>A loader that has its clips at once.</summary>
public abstract class SyncAudioLoader : IAudioLoader
{
    public bool IsAsyncLoader => false;

    public SoundClip? Load(string key) => Load(key, AudioMaster.LocalizedKey?.GetKey());

    public abstract SoundClip? Load(string key, string? lang);

    public virtual void Load(string key, Action<SoundClip?> onComplete) =>
        throw new NotSupportedException("This is not a async loader!");

    public virtual void Load(string key, string? lang, Action<SoundClip?> onComplete) =>
        throw new NotSupportedException("This is not a async loader!");

    /// <summary>False, and an entry in the log, for an empty key; an error for one in the old form of a path.</summary>
    protected static bool IsValid(string? key)
    {
        if (string.IsNullOrEmpty(key))
        {
            Log.Error("参数key为空");
            return false;
        }
        if (!key.StartsWith(AMProtocolUtil.Protocol, StringComparison.Ordinal))
            throw new ArgumentException("当前key使用了并未使用\"am://\"协议,旧的路径key已经被弃用", nameof(key));
        return true;
    }
}
