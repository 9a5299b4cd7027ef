/*
 * Turns the key of a sound into the path of its asset. AMProtocolUtil splits a key into names, and
 * AudioManifestManagerV2.GetFilePath looks such names up by code name, bundle, language where the
 * bundle is spoken, and file. If there is no manifest yet, a lookup first tries to build it from
 * the bundles: Build sorts them by name into plain and spoken ones, the two Read methods make the
 * entries, and Fill adds the files.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo;

/// <summary>Splits a key: "am://kitchen/voice/00001" is the file 00001 in the bundle voice of the kitchen.</summary>
public static partial class AMProtocolUtil
{
    internal const string Protocol = "am://";

    /// <summary>
    /// TryResolveProtocol reads the groups by number, so the pattern must give code name, bundle
    /// and file in this order; ShortKey gives bundle and file.
    /// </summary>
    [GeneratedRegex(AudioAssetBundleUtil.AM2_PROTOCOL_MATCHING_PATTERN)]
    private static partial Regex Key();

    [GeneratedRegex(AudioAssetBundleUtil.AM_PROTOCOL_MATCHING_PATTERN)]
    private static partial Regex ShortKey();

    /// <summary>The code name may be left out.</summary>
    public static bool TryResolveProtocol(
        string protocol,
        out string? codeName,
        out string? bundleName,
        out string? fileName
    )
    {
        (codeName, bundleName, fileName) = (null, null, null);
        if (Key().Match(protocol) is { Success: true } whole)
            (codeName, bundleName, fileName) = (whole.Groups[1].Value, whole.Groups[2].Value, whole.Groups[3].Value);
        else if (ShortKey().Match(protocol) is { Success: true } part)
            (bundleName, fileName) = (part.Groups[1].Value, part.Groups[2].Value);
        // Set by either match, and a group's Value is never null, so this tells whether one
        // fitted.
        return bundleName != null;
    }
}

/// <summary>Which sounds lie in which bundles, one entry for each code name.</summary>
public sealed class AudioManifestV2
{
    public List<AudioManifestData> ManifestDataList { get; } = [];

    /// <summary>
    /// Null is a name like any other: it finds the entry of the bundles without a code name.
    /// </summary>
    public AudioManifestData? GetManifestByCodeName(string? codeName) =>
        ManifestDataList.Find(data => data.CodeName == codeName);
}

public sealed class AudioManifestData(string? codeName)
{
    public string? CodeName => codeName;
    public List<AudioAssetBundleData> AssetBundles { get; } = [];

    public AudioAssetBundleData? GetAssetBundleByName(string? name) => AssetBundles.Find(bundle => bundle.Name == name);
}

/// <summary>File names without ending, and the assets' paths; of a spoken bundle for each language.</summary>
public sealed class AudioAssetBundleData(string name, bool isLocalized)
{
    public string Name => name;
    public bool IsLocalized => isLocalized;
    public Dictionary<string, string> Files { get; } = [];
    /// <summary>
    /// By language, then by file name. Build leaves it empty in a plain bundle, as it does Files in
    /// a spoken one.
    /// </summary>
    public Dictionary<string, Dictionary<string, string>> LocalizedFiles { get; } = [];
}

/// <summary>
/// Finds the asset of a sound. The bundles' names say it all: "audio_master/kitchen/sfx" is a plain one,
/// "audio_master/kitchen/$voice/en" the English part of a spoken one.
/// </summary>
public sealed partial class AudioManifestManagerV2 : LazyEasyAccess<AudioManifestManagerV2>
{
    public AudioManifestV2? Mainfest { get; private set; }

    /// <summary>
    /// "audio_master/kitchen/sfx" gives kitchen and sfx, "audio_master/sfx" no code name and sfx. A
    /// further slash doesn't fit.
    /// </summary>
    [GeneratedRegex("^audio_master/(?:([^/]+)/)?([^/]+)$")]
    private static partial Regex NormalBundle();

    /// <summary>
    /// The dot takes the $, so "audio_master/$voice/en" gives voice and en, with no code name.
    /// </summary>
    [GeneratedRegex("^audio_master/(?:([^/]+)/)?.([^/]+)/([^/]+)$")]
    private static partial Regex LocalizedBundle();

    /// <summary>Null, and an entry in the log that says what is missing.</summary>
    public string? GetFilePath(string? codeName, string bundleName, string fileName, string? lang)
    {
        if (Mainfest == null)
            LoadAudioManifest();
        if (Mainfest == null)
        {
            Log.Error(
                "读取AudioManifest失败. 可能是:\n1. 过早执行加载行为.\n2. AssetBundleManager有问题导致无法读取到有效数据."
            );
            return null;
        }
        (codeName, bundleName, fileName, lang) = (
            codeName?.ToLowerInvariant(),
            bundleName.ToLowerInvariant(),
            fileName.ToLowerInvariant(),
            lang?.ToLowerInvariant()
        );
        // The names asked for are in lower case from here on, while Build stores names as they
        // come, so only lower-case entries can be found.
        if (Mainfest.GetManifestByCodeName(codeName) is not { } data)
        {
            Log.Error($"没有找到相关的ManifestData, CodeName: {codeName}");
            return null;
        }
        if (data.GetAssetBundleByName(bundleName) is not { } bundle)
        {
            Log.Error($"没有在名为{codeName}的manifest中找到相关bundle: {bundleName}");
            return null;
        }
        // A plain bundle ignores lang. In a spoken one a null lang becomes "", which Build gives
        // to no entry, so the answer is null; no other language is tried.
        var files = bundle.IsLocalized ? bundle.LocalizedFiles.GetValueOrDefault(lang ?? "") : bundle.Files;
        if (files == null)
            Log.Info($"在bundle\"{bundleName}\"没有找到相关语言\"{lang}\"配置.");
        else if (files.TryGetValue(fileName, out string? path))
            return path;
        else
            Log.Info($"在bundle\"{bundleName}\"没有找到名为：\"{fileName}\"的文件.");
        return null;
    }

    /// <summary>Does nothing until the bundles are ready.</summary>
    public void LoadAudioManifest()
    {
        // A bundle without a value passes on null assets, which IsThere reports.
        if (AssetBundleManager.AssetBundleManager.Ins is { IsReady: true, ResourcesManifest: { } bundles })
            Build(bundles.Data.AssetBundles.Select(bundle => (bundle.Key, (List<string>?)bundle.Value?.Assets)));
    }

    internal void Build(IEnumerable<(string Name, List<string>? Assets)> bundles)
    {
        // Filled aside and set at the end, so that a failure on the way leaves the old one in
        // place.
        var manifest = new AudioManifestV2();
        foreach (var (name, assets) in bundles)
        {
            if (name.Contains("__exclude__"))
                continue;
            // The $ has to decide first, as a spoken name can fit the plain pattern too:
            // "audio_master/$voice/en" would be the bundle en of the code name $voice.
            if (name.Contains('$'))
                ReadLocalizedBundle(name, assets, manifest);
            else
                ReadNormalBundle(name, assets, manifest);
        }
        Mainfest = manifest;
    }

    public bool TryGetAudioData(string assetbundleName, out string? codeName, out string? bundleName) =>
        TryMatch(NormalBundle().Match(assetbundleName), out codeName, out bundleName, out _);

    public bool TryGetLocalizedAudioData(
        string assetbundleName,
        out string? codeName,
        out string? bundleName,
        out string? lang
    ) => TryMatch(LocalizedBundle().Match(assetbundleName), out codeName, out bundleName, out lang);

    private static bool TryMatch(Match match, out string? codeName, out string? bundleName, out string? lang)
    {
        // A group that took no part has the Value "", but a missing code name must be null, as
        // TryResolveProtocol gives it for a short key.
        codeName = match.Groups[1].Success ? match.Groups[1].Value : null;
        bundleName = match.Success ? match.Groups[2].Value : null;
        lang = match.Success ? match.Groups[3].Value : null;
        return match.Success;
    }

    // ---- of two bundles that say the same the first one counts

    private void ReadNormalBundle(string bn, List<string>? assets, AudioManifestV2 manifest)
    {
        // The name is tested first, so bundles that don't fit the pattern are passed over without
        // an entry in the log.
        if (!TryGetAudioData(bn, out string? codeName, out string? name) || !IsThere(bn, assets))
            return;
        var bundles = BundlesOf(codeName, manifest);
        if (bundles.Exists(bundle => bundle.Name == name))
        {
            Log.Error($"{bn}已经存在，放弃重复的assetbundle");
            return;
        }
        var bundle = new AudioAssetBundleData(name!, isLocalized: false);
        bundles.Add(bundle);
        Fill(bundle.Files, bn, assets);
    }

    private void ReadLocalizedBundle(string bn, List<string>? assets, AudioManifestV2 manifest)
    {
        if (
            !TryGetLocalizedAudioData(bn, out string? codeName, out string? name, out string? lang)
            || !IsThere(bn, assets)
        )
            return;
        var bundles = BundlesOf(codeName, manifest);
        // The first language makes the bundle and others join it: $voice/en and $voice/de are one
        // bundle voice. A plain bundle of that name, if read earlier, keeps the languages out.
        var bundle = bundles.Find(one => one.Name == name);
        if (bundle == null)
            bundles.Add(bundle = new(name!, isLocalized: true));
        if (!bundle.IsLocalized)
            Log.Error($"找到相同Assetbundle Name却不是多语言AssetBundle: {name}");
        else if (!bundle.LocalizedFiles.TryAdd(lang!, []))
            Log.Error($"{bn}已经存在，放弃重复的assetbundle");
        else
            Fill(bundle.LocalizedFiles[lang!], bn, assets);
    }

    private static bool IsThere(string bn, [NotNullWhen(true)] List<string>? assets)
    {
        if (assets == null)
            Log.Error($"名为：{bn}的AssetBundle信息不存在");
        return assets != null;
    }

    private static List<AudioAssetBundleData> BundlesOf(string? codeName, AudioManifestV2 manifest)
    {
        var data = manifest.GetManifestByCodeName(codeName);
        if (data == null)
            manifest.ManifestDataList.Add(data = new(codeName));
        return data.AssetBundles;
    }

    private static void Fill(Dictionary<string, string> files, string bn, List<string> assets)
    {
        // Folder and ending don't count: "a/door.wav" and "b/door.ogg" are both door, and the
        // second is left out.
        foreach (string asset in assets)
            if (!files.TryAdd(Path.GetFileNameWithoutExtension(asset), asset))
                Log.Error($"{bn} has two sounds of the name {asset}: the first one is taken.");
    }
}
