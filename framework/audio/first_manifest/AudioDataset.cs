namespace Kelvo.Zanbo;

/// <summary>A set of clips by key, written down in a scene; a spoken one has a collection for each language.</summary>
public sealed class AudioDataset
{
    public string id { get; set; } = "";
    public bool isLocalizedDataset { get; set; }
    public AudioDataDetailCollection[] dataset { get; set; } = [];

    public SoundClip? GetClip(string key) => GetClipFromAudioDataField(dataset.FirstOrDefault(), key);

    public static SoundClip? GetClipFromAudioDataField(AudioDataDetailCollection? collection, string key) =>
        collection?.clips.FirstOrDefault(clip => clip.key == key)?.val;
}

public sealed class AudioDataDetailCollection
{
    public string lang { get; set; } = "";
    public AudioDataDetail[] clips { get; set; } = [];
}

public sealed class AudioDataDetail
{
    public string key { get; set; } = "";
    public SoundClip? val { get; set; }
}

/// <summary>Brings the sets along with its scene; a newer one takes the place of the last.</summary>
public sealed class AudioMasterConfigLoader : MonoSingleton<AudioMasterConfigLoader>
{
    public bool dontDestroyGameObject { get; init; }
    public AudioDataset[] datasets { get; init; } = [];
    public IReadOnlyList<AudioDataset> Datasets => datasets;

    protected override bool OverrideWhenMultiple => true;

    protected override void OnAwake()
    {
        if (dontDestroyGameObject)
            Object.KeepAcrossScenes();
    }
}
