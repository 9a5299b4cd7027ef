namespace Kelvo.Zanbo;

/// <summary>A clip fetched before it is played, and a source that waits for it.</summary>
public sealed class AudioPreWarmData(string key, bool isAsync)
{
    public bool IsLoading { get; private set; } = isAsync;
    public string Key => key;
    public SoundClip? Clip { get; private set; }
    public SoundSource? Source { get; private set; }
    public bool IsEmpty => Clip == null;

    public void SetData(SoundSource? source, SoundClip? clip) => (Clip, Source, IsLoading) = (clip, source, false);

    public void Unload()
    {
        if (Source.Alive() is { } source)
            AudioMaster.Release(source, AudioMaster.Pool);
    }

    /// <summary>For one more sound. While the source is busy with the last one, the new sound gets another.</summary>
    public AudioData CreateAudioData(AudioChannel channel, int priority = 0) =>
        new(
            Key,
            channel,
            Source.Alive() is { } source && source.Object.Get<AudioMonitor>() is { Data: null } ? source : null,
            priority
        );
}
