namespace Engine;

/// <summary>What a sound is decides how it is mixed: music makes room for speech.</summary>
public enum SoundKind
{
    Effect,
    Speech,
    Music,
}

/// <summary>A sound to play. Each load gives a clip of its own, named as its file, over shared samples.</summary>
public sealed class SoundClip
{
    private const int Syllable = Samples.Rate / 30; // half of what is heard as one

    private volatile Tones? data;
    private bool isOwn,
        isOrdered;

    public SoundClip(string name, Samples samples, SoundKind kind = SoundKind.Effect)
    {
        (Name, Samples, Kind) = (name, samples, kind);
        Prepare();
    }

    public string Name { get; set; }
    public SoundKind Kind { get; set; }
    public Samples Samples { get; private set; }
    public float Length => Samples.Length;
    public int Rate => Samples.Rate;
    public int Channels => Samples.Channels;
    public int Count => Samples.Count; // for each channel

    /// <summary>`from` counts samples of one channel.</summary>
    public void Read(Span<float> into, int from = 0)
    {
        var tones = Data;
        int start = from * Channels;
        for (int i = 0; i < into.Length && start + i < tones.Length; i++)
            into[i] = tones[start + i];
    }

    /// <summary>
    /// How loud it is around this second: 0 is silence, 0.2 a voice at its loudest. Where somebody listens, nobody waits for the
    /// decoding: until then it is silent.
    /// </summary>
    public float LoudnessAt(float second)
    {
        if ((SoundDevice.IsOpen ? Ready : Data) is not { } tones)
            return 0;
        int middle = (int)(second * Rate) * Channels,
            from = Math.Max(middle - Syllable * Channels, 0),
            to = Math.Min(middle + Syllable * Channels, tones.Length);
        float sum = 0;
        for (int i = from; i < to; i++)
            sum += tones[i] * tones[i];
        return MathF.Sqrt(sum / (2 * Syllable * Channels));
    }

    /// <summary>The first change gives this clip samples of its own.</summary>
    public void Write(ReadOnlySpan<float> content, int from = 0)
    {
        if (!isOwn)
            (Samples, data) = (new(Data.ToArray(), Channels), null);
        isOwn = true;
        var tones = Data;
        int start = from * Channels;
        for (int i = 0; i < content.Length && start + i < tones.Length; i++)
            tones[start + i] = content[i];
    }

    /// <summary>Waits for the decoding if need be.</summary>
    internal Tones Data => Ready ?? (data = Samples.Decoded);

    /// <summary>Null as long as it isn't decoded.</summary>
    internal Tones? Ready => Samples.IsEmpty ? Samples.Ready : data ??= Samples.Ready;

    /// <summary>Decodes on another thread, so no frame waits; for nothing where nobody listens.</summary>
    internal void Prepare()
    {
        if (isOrdered || Ready != null || !SoundDevice.IsOpen)
            return;
        isOrdered = true;
        Task.Run(() => data = Samples.Decoded);
    }

    /// <summary>By its folder: "voice" or "music".</summary>
    public static SoundKind KindOf(string path) =>
        path.Contains("voice/", StringComparison.OrdinalIgnoreCase) ? SoundKind.Speech
        : path.Contains("music/", StringComparison.OrdinalIgnoreCase) ? SoundKind.Music
        : SoundKind.Effect;
}
