namespace Engine;

/// <summary>How a sound gets quieter with the distance.</summary>
public enum RollOff { Logarithmic = 0, Linear = 1, Custom = 2 }

/// <summary>Plays a clip on an object. All that it tells goes by the game's unscaled time, with or without a sound device.</summary>
public sealed class SoundSource : Component
{
    private readonly List<Voice> once = [];
    private Voice? main;

    public SoundClip? Clip { get; set; }
    public bool Loop { get; set { field = value; main?.Loops = value; } }
    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }
    public bool IsMusic { get; set; }      // turned down while someone speaks; clips from "music/" are by themselves
    public bool StartsAlone { get; set; }  // whenever it is switched on

    // ---- where it is in space: kept, without effect

    public float InSpace { get; set; } // 0: the same from everywhere, 1: from its place only
    public float Doppler { get; set; }
    public float Spread { get; set; }  // degrees
    public RollOff RollOff { get; set; }
    public float Nearest { get; set; }
    public float Farthest { get; set; }

    public bool IsPlaying // also while a start delay runs
    {
        get
        {
            foreach (var voice in once) if (voice.IsPlaying) return true;
            return main is { IsPlaying: true };
        }
    }

    /// <summary>0 after the end and after <see cref="Stop"/>, kept while it pauses.</summary>
    public float Position { get => main?.Position ?? 0; set => main?.Position = value; }

    public void Play(float after = 0)
    {
        main?.Stop();
        main = Clip == null ? null : Start(Clip, 1, Loop, after);
    }

    /// <summary>Beside whatever sounds already.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1)
    {
        once.RemoveAll(static voice => !voice.IsPlaying);
        if (clip != null && Start(clip, volume, loops: false, after: 0) is { } voice) once.Add(voice);
    }

    public void Pause() => main?.Pause();
    public void Resume() => main?.Resume();

    public void Stop()
    {
        main?.Stop();
        foreach (var voice in once) voice.Stop();
        once.Clear();
    }

    protected override void SwitchedOn()
    {
        if (StartsAlone && !IsPlaying) Play();
    }

    protected override void SwitchedOff() => Stop();

    /// <summary>What is off makes no sound.</summary>
    private Voice? Start(SoundClip clip, float volume, bool loops, float after)
    {
        if (!IsOn || Object is not { IsActive: true }) return null;
        var game = Game.Current;
        var voice = game.Mixer.Add(new(clip, game.Time, this) { Volume = volume, Loops = loops });
        voice.Play(after);
        return voice;
    }
}
