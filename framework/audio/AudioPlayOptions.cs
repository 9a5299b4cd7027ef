namespace Kelvo.Zanbo;

/// <summary>Whether a new sound may start, and which one has to end for it.</summary>
public enum AudioPlayMode
{
    IgnoreFromAny = 0, // waits for nobody: no start while the current sound lasts
    IgnoreFromSameKey = 1, // the same sound doesn't start again, another one takes over
    Interrupt = 2, // always takes over
    Priority = 3, // a lower number takes over
    Multiple = 4, // side by side
    MultipleIgnoreSameKey = 5, // side by side, each only once
}

public enum AudioMaxNumPlayStrategy
{
    StopOldest = 0,
    PreventNewest = 1,
}

public record struct AudioPlayOptions
{
    public string Key { get; set; }
    public bool Loop { get; set; }
    public AudioPlayMode PlayMode { get; set; }
    public AudioSpatialSettings SpatialSettings { get; set; }
    public int Priority { get; set; }
    public float Delay { get; set; } // seconds
    public short MaxNumAllowed { get; set; } // of one key in mode Multiple; 0: as many as come
    public AudioMaxNumPlayStrategy MaxNumPlayStrategy { get; set; }
    public AudioFadeOptions? FadeOptions { get; set; }
}

/// <summary>Where a sound is heard from. All 0: from everywhere.</summary>
public record struct AudioSpatialSettings
{
    public float SpatialBlend { get; set; }
    public float DopplerLevel { get; set; }
    public float Spread { get; set; }
    public RollOff RollOffMode { get; set; }
    public float MinDistance { get; set; }
    public float MaxDistance { get; set; }

    public readonly void ApplyTo(SoundSource source)
    {
        (source.InSpace, source.Doppler, source.Spread) = (SpatialBlend, DopplerLevel, Spread);
        (source.RollOff, source.Nearest, source.Farthest) = (RollOffMode, MinDistance, MaxDistance);
    }
}

/// <summary>How a sound swells and dies away. 0 seconds: at once.</summary>
public sealed class AudioFadeOptions(float inTime = 0, float outTime = 0, float fadeInVolume = 1)
{
    public AudioFadeOptions(float inTime, Ease inEase, float fadeInVolume, float outTime = 0, Ease? outEase = null)
        : this(inTime, outTime, fadeInVolume) => (FadeInOption, FadeOutOption) = (inEase, outEase ?? Ease.Linear);

    public float FadeInTime => inTime;
    public Ease FadeInOption { get; } = Ease.Linear;
    public float FadeInVolume => fadeInVolume; // replaces the channel's
    public float FadeOutTime => outTime; // also by itself, before the clip's end
    public Ease FadeOutOption { get; } = Ease.Linear;
}
