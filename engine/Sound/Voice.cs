namespace Engine;

/// <summary>
/// One sound from its start to its end. All that the game can ask goes by the game's unscaled clock, so it is the same
/// with and without a sound device; whoever mixes only follows.
/// </summary>
internal sealed class Voice(SoundClip clip, GameTime clock, SoundSource source)
{
    private const int Stay = -1;
    private const float Long = 1; // seconds
    private const double Hair = 1e-6; // sums of frames fall short by a hair

    private double from,
        at; // at `from` on the clock the sound is at its second `at`
    private bool plays,
        isPaused,
        loops;

    private volatile bool sounds,
        goesRound;
    private volatile float gain;
    private int seek = Stay; // the game sets it, the mixing thread takes it
    private int heard, // the mixing thread's own
        marked;
    private float heardGain;

    public SoundClip Clip => clip;
    public bool IsHushed { get; set; } // touches no source's own volume
    public bool IsPlaying => plays && !IsOver; // also while a start delay runs
    public bool IsHeard => IsPlaying && clock.RealSeconds >= from - Hair;
    public bool IsLasting => // speech would drown in it
        clip.Kind == SoundKind.Music || source.IsMusic || !IsSpeech && (loops || clip.Length > Long);
    public bool IsSpeech => clip.Kind == SoundKind.Speech;

    /// <summary>Nobody can hear it any more, nor go on with it.</summary>
    public bool IsGone => !IsPlaying && !isPaused && clock.RealSeconds > from - at + clip.Length + 0.5; // a device hears it a little later

    private float Volume => IsHushed || source.IsMuted ? 0 : source.Volume;
    private double Passed => at + Math.Max(clock.RealSeconds - from, 0);
    private bool IsOver => !loops && Passed >= clip.Length - Hair;

    /// <summary>Seconds until its end, a start delay included.</summary>
    public float Left =>
        !IsPlaying || loops ? 0 : (float)(clip.Length - Passed + Math.Max(from - clock.RealSeconds, 0));

    /// <summary>0 before the start, after the end and after <see cref="Stop"/>; kept while it pauses.</summary>
    public float Position
    {
        get =>
            isPaused ? (float)at
            : !IsPlaying ? 0
            : (float)(loops ? Passed % clip.Length : Passed);
        set
        {
            at = Math.Clamp(value, 0, clip.Length);
            if (!isPaused)
                from = Math.Max(from, clock.RealSeconds);
            Interlocked.Exchange(ref seek, (int)(at * Samples.Rate));
        }
    }

    public bool Loops
    {
        get => loops;
        set
        {
            if (loops == value || clip.Length == 0)
                return;
            if (plays && Passed > clip.Length && !IsOver)
                (at, from) = (Position, clock.RealSeconds); // it ends with this round
            loops = value;
        }
    }

    /// <summary>The same sound since the same moment, be it in another take.</summary>
    public bool IsTheSameAs(Voice other) =>
        plays && other.plays && from == other.from && clip.Name == other.Clip.Name && Volume == other.Volume;

    public void Play(float after = 0) => (plays, from, at) = (true, clock.RealSeconds + Math.Max(after, 0), 0);

    public void Pause()
    {
        if (!IsPlaying)
            return;
        double delay = from - clock.RealSeconds;
        (at, plays, isPaused) = (Position, false, true);
        from = Math.Max(delay, 0); // until it goes on: what is left of the delay
    }

    public void Resume()
    {
        if (!isPaused)
            return;
        (from, plays, isPaused) = (clock.RealSeconds + from, true, false);
    }

    public void Stop()
    {
        if (plays)
            from = clock.RealSeconds - clip.Length; // as if it had just ended: it still fades
        (plays, isPaused, at, sounds) = (false, false, 0, false);
    }

    /// <summary>Once a frame: what whoever mixes has to know.</summary>
    public void Follow(float factor)
    {
        gain = Volume * factor;
        goesRound = loops;
        if (plays && clock.RealSeconds >= from - Hair)
            sounds = true; // at its end it may ring out
        else if (isPaused)
            sounds = false;
    }

    public void Mark() => marked = seek == Stay ? heard : seek * clip.Channels;

    public void GoBack(int count)
    {
        if (heard == marked || clip.Ready is not { Length: > 0 } data)
            return;
        int to = marked + count * clip.Channels;
        heard = goesRound ? to % data.Length : Math.Min(to, data.Length);
    }

    /// <summary>Adds to left and right in turn. Not yet decoded: it starts as soon as it is.</summary>
    public void Mix(Span<float> target, bool waits)
    {
        float goal = sounds ? gain : 0;
        if (!sounds && heardGain == 0)
            return;
        if ((waits ? clip.Data : clip.Ready) is not { } data)
            return;
        int wanted = Interlocked.Exchange(ref seek, Stay),
            channels = clip.Channels;
        if (wanted != Stay)
            heard = wanted * channels;
        if (heard == 0 && !goesRound)
            heardGain = goal; // the beginning is the loudest part of a knock; a loop begins in its midst

        float step = (goal - heardGain) / target.Length * 2; // no click when a sound is stopped or turned down
        for (int i = 0; i + 1 < target.Length; i += 2, heard += channels, heardGain += step)
        {
            if (heard + channels > data.Length)
            {
                if (!goesRound || data.Length < channels)
                    break;
                heard = 0;
            }
            target[i] += data[heard] * heardGain;
            target[i + 1] += data[heard + channels - 1] * heardGain;
        }
        heardGain = goal;
    }
}
