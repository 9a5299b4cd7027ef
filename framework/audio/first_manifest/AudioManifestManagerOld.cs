/*
 * Reads the JSON lists that say which bundles hold which group of sounds, and finds groups in
 * them. The manager loads the list at the default place when it is created, and LoadManifest can
 * add more; they are searched in the order of loading. A loader gives the bytes, LoadFromLocalPath
 * turns them into a manifest with its folder and prefixes filled in, and
 * AudioAssetBundleUtil.GetABPath builds the path of a bundle from such a folder.
 */
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>The sounds' own list of bundles, "audiomanifest.bin": JSON in spite of its name.</summary>
public sealed class AudioManifest
{
    public AudioABConfigData[]? dataList;
    public string? prefix; // the code name of all
    public string? baseUrl; // the folder of the file, set when it is read

    /// <summary>
    /// Copies the list's prefix over that of each group, so GetConfigData can compare it without
    /// the manifest.
    /// </summary>
    public void Optimize()
    {
        foreach (var data in dataList ?? [])
            data.prefix = prefix;
    }
}

/// <summary>A group of bundles; a spoken one has a bundle for each language.</summary>
public sealed class AudioABConfigData
{
    public string? baseUrl; // written by older tools, the file's own counts
    public string? prefix;
    public string? name;
    public bool isLocalizedData;
    public AudioABConfigSubData[] subDataList = [];

    public AudioABConfigSubData? GetSubDataByKey(string? key) => Array.Find(subDataList, one => one.key == key);
}

public sealed class AudioABConfigSubData
{
    public string? key; // the language
    public string? audioBasePath; // written by older tools
    public string assetBundleUrl = "";
}

public static class AudioAssetBundleUtil
{
    public const string AUDIO_MANIFEST_FILE_NAME = "audiomanifest.bin";
    public const string AM2_PROTOCOL_MATCHING_PATTERN = "am://(.+?)/(.+?)/(.+)";
    public const string AM_PROTOCOL_MATCHING_PATTERN = "am://(.+?)/(.+)";

    public static string ABPathForAssetBundle => Files.Packaged.Root;

    /// <summary>Below the packaged files.</summary>
    public static string DEFAULT_ROOT =>
        ZanboCfg.App["am_assetbundle_path"] is { Length: > 0 } path ? path : "app/audio";

    /// <summary>"~" stands for the packaged files.</summary>
    public static string GetABPath(string baseUrl, string relativePath)
    {
        if (string.IsNullOrEmpty(baseUrl))
            throw new ArgumentNullException(nameof(baseUrl));
        // With "~/app/audio" and "x.ab" the result is app/audio/android/x.ab below the packaged
        // root; the slash after "~" goes, so that the rest stays relative.
        if (baseUrl[0] == '~')
            baseUrl = PathUtil.Build(ABPathForAssetBundle, baseUrl[1..].TrimStart('/'));
        return PathUtil.Build(baseUrl, "android", relativePath);
    }
}

public sealed class AudioManifestManagerOld
{
    private readonly List<AudioManifest> manifestList = [];
    private IAudioManifestLoader? _loader;

    public AudioManifestManagerOld() =>
        LoadManifest(PathUtil.Build(AudioAssetBundleUtil.DEFAULT_ROOT, AudioAssetBundleUtil.AUDIO_MANIFEST_FILE_NAME));

    public void LoadManifest(string path)
    {
        _loader ??= FindLoader();
        if (LoadFromLocalPath(path, _loader) is { } manifest)
            manifestList.Add(manifest);
    }

    public static AudioManifest? LoadFromLocalPath(string path, IAudioManifestLoader loader)
    {
        if (loader.Load(path) is not { Length: > 0 } bytes)
        {
            Log.Info("无法读取到有效的audio manifest v1内容。");
            return null;
        }
        var manifest = Safely.Get(() => KVJson.Deserialize(Encoding.UTF8.GetString(bytes))?.To<AudioManifest>());
        // A null manifest makes the left side null, which also differs from false, so one test
        // turns away unreadable text, a missing list and an empty one. The searches below rely on
        // it when they write dataList!.
        if (manifest?.dataList.IsNullOrEmpty() != false)
        {
            Log.Error("读取到的manifest不是有效的json字符串");
            return null;
        }
        // "app/audio/audiomanifest.bin" gives "app/audio".
        manifest.baseUrl = path.LastIndexOf('/') is > 0 and var end ? path[..end] : path;
        manifest.Optimize();
        return manifest;
    }

    /// <summary>Any other one goes before the default.</summary>
    private static IAudioManifestLoader FindLoader()
    {
        // The first class found that isn't the default wins; it needs a public constructor without
        // parameters.
        var loader = ReflectionUtil
            .FindSubTypesInAllAssemblies<IAudioManifestLoader>()
            .Find(type => type != typeof(DefaultAudioManifestLoader));
        return (IAudioManifestLoader)Activator.CreateInstance(loader ?? typeof(DefaultAudioManifestLoader))!;
    }

    /// <summary>An empty prefix fits all.</summary>
    public AudioABConfigData? GetConfigData(string name, string? prefix, out string? baseUrl, bool ignoreCase)
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        foreach (var manifest in manifestList)
        foreach (var data in manifest.dataList!)
        {
            if (
                !string.Equals(data.name, name, comparison)
                || (!string.IsNullOrEmpty(prefix) && !string.Equals(data.prefix, prefix, comparison))
            )
                continue;
            baseUrl = manifest.baseUrl;
            return data;
        }
        Log.Error($"找不到合适的AudioABConfigData by name: {name}");
        baseUrl = null;
        return null;
    }

    /// <summary>
    /// Contains compares by reference here, so it takes the very object that a manifest holds, not
    /// an equal copy.
    /// </summary>
    public AudioABConfigData? GetConfigDataBySubData(AudioABConfigSubData subData) =>
        manifestList
            .SelectMany(manifest => manifest.dataList!)
            .FirstOrDefault(data => data.subDataList.Contains(subData));
}
