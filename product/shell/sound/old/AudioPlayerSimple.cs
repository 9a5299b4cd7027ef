namespace Kelvo.Product;

/// <summary>Plays what a scene's bindings name: a line, or an effect. The game calls `Sounds` and `AudioManager`.</summary>
public class AudioPlayerSimple : Component
{
    public enum AudioType
    {
        VL = 0,
        SFX = 1,
    }

    public AudioType audioType { get; init; }

    private AudioPlayMode Mode => audioType == AudioType.SFX ? AudioPlayMode.Multiple : AudioPlayMode.Normal;

    public void Play(string key) => PlayRaw((audioType == AudioType.SFX ? AUDIO.SFX.BASE : AUDIO.VL.BASE) + key);

    public void PlayRaw(string rawKey) => PlayRaw(rawKey, Mode, loop: false, delay: -1);

    public virtual void PlayRaw(string rawKey, AudioPlayMode mode, bool loop, float delay) =>
        AudioManager.Play(rawKey, mode, loop, delay);
}
