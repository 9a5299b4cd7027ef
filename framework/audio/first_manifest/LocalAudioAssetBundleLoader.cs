namespace Kelvo.Zanbo
{
    /// <summary>Clips out of the bundles that the old list names. A bundle stays open until it is unloaded.</summary>
    public sealed class LocalAudioAssetBundleLoader(string? codeName = null) : SyncAudioLoader, IAudioUnload
    {
        private readonly string? _codeName = codeName;
        private readonly List<CachedAudioAssetBundle> _cachedAssetBundles = [];

        /// <summary>
        /// The entry is kept so that unloading can find its group again, which is done by
        /// reference.
        /// </summary>
        private sealed record CachedAudioAssetBundle(AudioABConfigSubData subData, Bundle assetBundle);

        public override SoundClip? Load(string key, string? lang) =>
            IsValid(key) ? GetAudioClipByAmProtocol(key, lang) : null;

        public bool IsLocalizedKey(string key, string? lang)
        {
            // The flag is set before the entry for the language is looked for, so a group without
            // that language still counts as localized, though an error is logged.
            GetConfigSubDataByProtocol(key, lang, out _, out _, out _, out bool isLocalizedData);
            return isLocalizedData;
        }

        public void Unload(string name) => TryUnloadAssetBundle(false, name);

        public void Unload(IReadOnlyList<string> names) => TryUnloadAssetBundle(false, [.. names]);

        public void UnloadAll() => UnloadAllAssetBundles();

        /// <summary>Whole groups, with all their languages. `force`: their sounds fall silent.</summary>
        public void TryUnloadAssetBundle(bool force, params string[] names) =>
            _cachedAssetBundles.RemoveAll(cached =>
            {
                // RemoveAll drops what returns true, so closing and forgetting happen in one step.
                // A bundle whose group can't be found stays open and cached.
                if (
                    AudioMaster.ManifestManager?.GetConfigDataBySubData(cached.subData)?.name is not { } group
                    || !names.Contains(group, StringComparer.OrdinalIgnoreCase)
                )
                    return false;
                cached.assetBundle.Close(withTaken: force);
                Log.Info($"已卸载AssetBundle:{group}");
                return true;
            });

        public void UnloadAllAssetBundles()
        {
            // Needs no manifest, so it also closes bundles whose group can't be found.
            foreach (var cached in _cachedAssetBundles)
                cached.assetBundle.Close(withTaken: false);
            _cachedAssetBundles.Clear();
        }

        private SoundClip? GetAudioClipByAmProtocol(string protocol, string? lang)
        {
            var subData = GetConfigSubDataByProtocol(
                protocol,
                lang,
                out string? baseUrl,
                out string? bundleName,
                out string? fileName,
                out bool isLocalizedData
            );
            if (subData == null || GetAssetBundleBySubData(baseUrl!, subData) is not { } bundle)
                return null;
            var clip = bundle.Clip(fileName!);
            if (clip == null)
                Log.Error(
                    $"AssetBundle: {bundleName}中并没有找到{(isLocalizedData ? $"{lang}语言的" : "")}名为: {fileName}的音频资源"
                );
            return clip;
        }

        private AudioABConfigSubData? GetConfigSubDataByProtocol(
            string protocol,
            string? lang,
            out string? baseUrl,
            out string? bundleName,
            out string? fileName,
            out bool isLocalizedData
        )
        {
            (baseUrl, isLocalizedData) = (null, false);
            if (!TryGetMatchesByProtocol(protocol, out string? code, out bundleName, out fileName))
            {
                Log.Error("检测到不合法的key");
                return null;
            }
            if (
                AudioMaster.ManifestManager?.GetConfigData(bundleName!, code, out baseUrl, ignoreCase: true)
                is not { } group
            )
            {
                Log.Error($"找不到名为:{bundleName}的音频配置组");
                return null;
            }
            isLocalizedData = group.isLocalizedData;
            // The language plays no part here: the first entry counts, and a group with none gives
            // null without a message.
            if (!isLocalizedData)
                return group.subDataList.FirstOrDefault();
            var subData = group.GetSubDataByKey(lang);
            if (subData == null)
                Log.Error($"找不到音频配置组:{bundleName}下名为:{lang}的subData");
            return subData;
        }

        /// <summary>A key in two parts belongs to the loader's own sounds.</summary>
        private bool TryGetMatchesByProtocol(
            string protocol,
            out string? code,
            out string? bundleName,
            out string? fileName
        )
        {
            bool isValid = AMProtocolUtil.TryResolveProtocol(protocol, out code, out bundleName, out fileName);
            code ??= _codeName;
            return isValid;
        }

        /// <summary>
        /// Entries with the same assetBundleUrl share one open bundle. A bundle that failed to open
        /// isn't cached, so the next call tries again.
        /// </summary>
        private Bundle? GetAssetBundleBySubData(string baseUrl, AudioABConfigSubData subData) =>
            _cachedAssetBundles.Find(cached => cached.subData.assetBundleUrl == subData.assetBundleUrl)?.assetBundle
            ?? LoadAndCacheAssetBundle(baseUrl, subData);

        private Bundle? LoadAndCacheAssetBundle(string baseUrl, AudioABConfigSubData subData)
        {
            var bundle = LoadAssetBundle(baseUrl, subData.assetBundleUrl);
            if (bundle == null)
                Log.Error($"没有对应的AssetBundle被找到: {subData.assetBundleUrl}");
            else
                _cachedAssetBundles.Add(new(subData, bundle));
            return bundle;
        }

        private static Bundle? LoadAssetBundle(string baseUrl, string path)
        {
            string file = AudioAssetBundleUtil.GetABPath(baseUrl, path);
            // A base such as "app/audio" isn't rooted, so the file is looked for among the
            // packaged ones; a manifest read from a full path has its bundles beside it, below
            // "android".
            var home = Path.IsPathRooted(baseUrl) ? new Folder(baseUrl, isReadOnly: true) : Files.Packaged;
            var bundle = Bundle.Open(home.PathOf(file));
            if (bundle == null)
                Log.Error($"无法加载路径为: {file}的AssetBundle");
            return bundle;
        }
    }
}

namespace Kelvo.Zanbo.Internal
{
    public sealed class TikoAssetBundleAudioLoaderOld(string? codeName = null) : TikoAudioLoaderBase, IAudioUnload
    {
        public LocalAudioAssetBundleLoader InnerLoader { get; } = new(codeName);

        public override SoundClip? LoadAudio(string key, string? lang) => InnerLoader.Load(key, lang);

        /// <summary>
        /// LoadClipByKey in the base class asks this after a failed "zht" look-up, to decide
        /// whether "zh" is worth a try. The language given here doesn't change the answer, only
        /// what may be logged.
        /// </summary>
        public override bool CheckIsLocalizedAudio(string key) =>
            key.StartsWith(AMProtocolUtil.Protocol, StringComparison.Ordinal)
                ? InnerLoader.IsLocalizedKey(key, AudioMaster.LocalizedKey?.GetKey())
                : key.Contains('$');

        public void Unload(string name) => InnerLoader.Unload(name);

        public void Unload(IReadOnlyList<string> names) => InnerLoader.Unload(names);

        public void UnloadAll() => InnerLoader.UnloadAllAssetBundles();
    }
}
