using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Zanbo;

/// <summary>Clips by their place below a folder of assets, of spoken ones with a folder for each language. The key's first part doesn't count.</summary>
public sealed class CustomAudioLoader(string root_dir, bool isLocalize, params string[]? extensions)
    : SyncAudioLoader,
        IAudioUnload
{
    private readonly string m_root_dir = root_dir.Replace('\\', '/').TrimEnd('/');
    private readonly bool m_islocalized = isLocalize;
    private readonly string[] m_extensions = extensions is { Length: > 0 } ? extensions : [".ogg"];

    // it has nothing to bring later
    public override void Load(string key, Action<SoundClip?> onComplete) { }

    public override void Load(string key, string? lang, Action<SoundClip?> onComplete) { }

    // each clip goes by itself when nobody uses it any more
    public void Unload(string name) { }

    public void Unload(IReadOnlyList<string> names) { }

    public void UnloadAll() { }

    public override SoundClip? Load(string key, string? lang)
    {
        if (!IsValid(key))
            return null;
        string file = TryGetMatchesByProtocol(key);
        string path = m_islocalized ? $"{m_root_dir}/{lang}/{file}" : $"{m_root_dir}/{file}";
        foreach (string extension in m_extensions)
            if (ResourcesManager.Load<SoundClip>(path + extension) is { } clip)
                return clip;
        Log.Error(m_islocalized ? $"没有找到{lang}语言的名为: {file}的音频资源" : $"没有找到名为: {file}的音频资源.");
        return null;
    }

    /// <summary>The clip's file, which may lie in folders of its own.</summary>
    private static string TryGetMatchesByProtocol(string key) =>
        key[AMProtocolUtil.Protocol.Length..].Split('/', 2) is [{ Length: > 0 }, { Length: > 0 } file]
            ? file
            : throw new ArgumentException("不合法的协议", nameof(key));
}
