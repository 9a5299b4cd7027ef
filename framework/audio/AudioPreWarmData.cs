namespace Kelvo.Zanbo;

/// <summary>A clip fetched before it is played.</summary>
public sealed class AudioPreWarmData(string key, bool isAsync)
{
    public string Key => key;
    public bool IsLoading { get; private set; } = isAsync;
    public SoundClip? Clip { get; private set; }
    public bool IsEmpty => Clip == null;

    internal void SetData(SoundClip? clip) => (Clip, IsLoading) = (clip, false);
    public void Unload() => Clip = null;
    public Wait WaitUntilLoad() => Wait.Until(() => !IsLoading);
}
