namespace Engine;

/// <summary>One sound of a recording. Seconds count from the recording's beginning.</summary>
public sealed class HeardSound(SoundClip clip, bool loops, double start)
{
    public string Name { get; } = clip.Name;
    public SoundKind Kind => clip.Kind;
    public float Length => clip.Length;
    public bool Loops => loops;
    public double Start { get; } = start;
    public double End { get; internal set; } = start; // or until now
    public bool IsOver { get; internal set; }
    internal double Frame { get; set; } // the longest: it is seen once in each

    /// <summary>Somebody has stopped it before its end.</summary>
    public bool IsCut => IsOver && !loops && End - Start < Length - 2 * Frame;
}

/// <summary>What a player would hear. Grows with every frame until it is disposed of.</summary>
public sealed class Recording : IDisposable
{
    private const int Block = 1024; // as the device asks for

    private readonly Mixer mixer;
    private readonly double start;
    private readonly float[] block = new float[Block];
    private readonly List<float> all = [];
    private readonly Dictionary<Voice, HeardSound> known = [];
    private readonly bool isMixed;

    internal Recording(Mixer mixer, double start, bool isMixed) =>
        (this.mixer, this.start, this.isMixed) = (mixer, start, isMixed);

    /// <summary>Left and right in turn, 44,100 a second.</summary>
    public float[] Samples => [.. all];

    /// <summary>In the order in which they began.</summary>
    public List<HeardSound> Sounds { get; } = [];

    internal void Go(double now, float frame, Voice[] voices)
    {
        foreach (var voice in voices)
            if (voice.IsHeard)
            {
                var sound = Find(voice, now - start);
                (sound.Frame, sound.End) = (Math.Max(sound.Frame, frame), now - start);
            }
            else if (known.TryGetValue(voice, out var ended))
                ended.IsOver = true;
        while (isMixed && all.Count < (long)((now - start) * Engine.Samples.Rate) * 2)
        {
            mixer.Mix(block, waits: true);
            all.AddRange(block);
        }
    }

    private HeardSound Find(Voice voice, double now)
    {
        if (known.TryGetValue(voice, out var sound))
            return sound;
        Sounds.Add(known[voice] = sound = new(voice.Clip, voice.Loops, now - voice.Position));
        return sound;
    }

    /// <summary>A sound file (.wav).</summary>
    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new BinaryWriter(File.Create(path));
        int size = all.Count * sizeof(short);
        file.Write("RIFF"u8);
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        foreach (int number in (int[])[16, 2 << 16 | 1, Engine.Samples.Rate, Engine.Samples.Rate * 4, 16 << 16 | 4])
            file.Write(number);
        file.Write("data"u8);
        file.Write(size);
        foreach (float sample in all)
            file.Write((short)(sample * short.MaxValue));
    }

    public void Dispose() => mixer.End(this);
}
