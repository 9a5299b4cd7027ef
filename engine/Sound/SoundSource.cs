namespace Engine;

/// <summary>How a sound gets quieter with the distance.</summary>
public enum RollOff
{
    Logarithmic = 0,
    Linear = 1,
    Custom = 2,
}

/// <summary>Plays a clip on an object. All that it tells goes by the game's unscaled time, with or without a sound device.</summary>
public sealed class SoundSource : Component
{
    private Voice? voice;

    /// <summary>Instead of a clip: the game's look-up finds it once it is needed, see <see cref="Sound.Find"/>.</summary>
    public string? Key { get; init; }
    public SoundClip? Clip
    {
        get => field ??= Key == null ? null : Sound.Find?.Invoke(Key);
        set;
    }
    public bool Loop
    {
        get;
        set
        {
            field = value;
            voice?.Loops = value;
        }
    }
    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }
    public bool IsMusic { get; set; } // turned down while someone speaks, as loops and long effects are; clips from "music/" are by themselves
    public bool StartsAlone { get; set; } // whenever it is switched on

    // ---- where it is in space: kept, without effect

    public float InSpace { get; set; } // 0: the same from everywhere, 1: from its place only
    public float Doppler { get; set; }
    public float Spread { get; set; } // degrees
    public RollOff RollOff { get; set; }
    public float Nearest { get; set; }
    public float Farthest { get; set; }

    public bool IsPlaying => voice is { IsPlaying: true }; // also while a start delay runs

    /// <summary>0 after the end and after <see cref="Stop"/>, kept while it pauses.</summary>
    public float Position
    {
        get => voice?.Position ?? 0;
        set => voice?.Position = value;
    }

    public void Play(float after = 0)
    {
        Stop();
        voice = null;
        if (Clip == null || !IsOn || Object is not { IsActive: true })
            return; // what is off makes no sound
        var game = Game.Current;
        voice = game.Mixer.Add(new(Clip, game.Time, this) { Loops = Loop });
        voice.Play(after);
    }

    public void Pause() => voice?.Pause();

    public void Resume() => voice?.Resume();

    public void Stop() => voice?.Stop();

    protected override void Created() => _ = Clip; // it is decoded before it plays

    protected override void SwitchedOn()
    {
        if (StartsAlone && !IsPlaying)
            Play();
    }

    protected override void SwitchedOff() => Stop();
}
