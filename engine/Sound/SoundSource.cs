namespace Engine;

/// <summary>Plays a clip on an object. All that it tells goes by the game's unscaled time, with or without a sound device.</summary>
public sealed class SoundSource : Component
{
    public SoundClip? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }
    public bool IsMusic { get; set; }      // turned down while someone speaks
    public bool StartsAlone { get; set; }  // whenever it is switched on
    public float Nearest { get; set; }     // kept, without effect
    public float Farthest { get; set; }

    public bool IsPlaying => throw new NotImplementedException(); // also while a start delay runs
    public float Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void Play(float after = 0) => throw new NotImplementedException();
    public void PlayOnce(SoundClip clip, float volume = 1) => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
