/*
 * Finds clips in the sets that a scene brought along, with no loading of its own. A key is split
 * into set and clip, the set is found by its id, and a localized set is then narrowed to the
 * collection of the language.
 */
namespace Kelvo.Zanbo.Internal.Deprecated;

/// <summary>Clips out of the sets of <see cref="AudioMasterConfigLoader"/>: "set/key", or the key alone if there is only one set.</summary>
[
    Obsolete("此法将会加载所有config中的音频资源,会造成巨大的资源浪费,请使用AssetBundle大法"),
    ScriptExecutionOrder(-9000)
]
public sealed class PreConfigAudioLoader : TikoAudioLoaderBase
{
    private static IReadOnlyList<AudioDataset> Sets => AudioMasterConfigLoader.Ins?.Datasets ?? [];

    public override SoundClip? LoadAudio(string key, string? lang)
    {
        if (
            GetKeyParams(key, out string? datasetId, out string? clipKey) == 0
            || GetAudioDataset(datasetId) is not { } set
        )
            return null;
        // A language without a collection gives null, which leads to no clip; a set that isn't
        // localized uses its first collection.
        return set.isLocalizedDataset
            ? AudioDataset.GetClipFromAudioDataField(GetLocalizedDataField(set.dataset, lang), clipKey!)
            : set.GetClip(clipKey!);
    }

    public override bool CheckIsLocalizedAudio(string key) =>
        GetKeyParams(key, out string? datasetId, out _) > 0
        && GetAudioDataset(datasetId) is { isLocalizedDataset: true };

    /// <summary>How many parts the key has; 0 if it names no clip.</summary>
    private static int GetKeyParams(string key, out string? datasetId, out string? clipKey)
    {
        // Empty parts vanish: "/ui//click" gives ui and click. Parts after the second are counted
        // but not used; one part alone gives 0 unless there is exactly one set.
        string[] parts = key.Split('/', StringSplitOptions.RemoveEmptyEntries);
        (datasetId, clipKey) = parts switch
        {
            [var only] when Sets.Count == 1 => (Sets[0].id, only),
            [var set, var clip, ..] => (set, clip),
            _ => (null, null),
        };
        return clipKey == null ? 0 : parts.Length;
    }

    private static AudioDataset? GetAudioDataset(string? id) => Sets.FirstOrDefault(set => set.id == id);

    private static AudioDataDetailCollection? GetLocalizedDataField(
        AudioDataDetailCollection[] dataset,
        string? lang
    ) => Array.Find(dataset, collection => collection.lang == lang);
}
