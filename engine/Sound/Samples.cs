using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>
/// A sound as numbers, shared by all clips made of one file. Its length is known at once; the rest is decoded when a clip
/// needs it. Effects stay decoded, speech and music only as long as a clip holds them: a minute of music takes 10 MB.
/// </summary>
public sealed class Samples
{
    public const int Rate = 44100;

    private const int Longest = 3600; // seconds: only a damaged file says more
    private const int Block = 4096; // samples of each channel that are decoded at once

    private static readonly Tones silence = new(0);

    private readonly Lock decoding = new();
    private readonly byte[] file = [];
    private readonly bool staysDecoded = true;
    private readonly WeakReference<Tones> seen = new(null!);
    private volatile Tones? data;
    private volatile bool isEmpty;

    /// <summary>With two channels, left and right in turn.</summary>
    public Samples(float[] data, int channels = 2) =>
        (this.data, Channels, Count) = (new(data), channels, data.Length / channels);

    /// <summary>An Ogg Vorbis file: the first page tells what it is, the last one how long.</summary>
    public Samples(byte[] ogg, SoundKind kind = SoundKind.Effect)
    {
        (file, staysDecoded) = (ogg, kind == SoundKind.Effect);
        int start = ogg.AsSpan().IndexOf("\u0001vorbis"u8),
            end = ogg.AsSpan().LastIndexOf("OggS"u8);
        if (start < 0 || end + 14 > ogg.Length)
            throw new InvalidDataException("This is no Ogg Vorbis sound.");
        Channels = ogg[start + 11];
        int rate = BinaryPrimitives.ReadInt32LittleEndian(ogg.AsSpan(start + 12));
        if (rate != Rate)
            throw new InvalidDataException($"The sound has {rate} Hz: write it with {Rate}.");
        long count = BinaryPrimitives.ReadInt64LittleEndian(ogg.AsSpan(end + 6));
        if (Channels == 0 || count is < 0 or > (long)Longest * Rate)
            throw new InvalidDataException("The sound is damaged.");
        Count = (int)count;
    }

    public int Channels { get; }
    public int Count { get; } // for each channel
    public float Length => Count / (float)Rate;

    public bool IsEmpty => isEmpty; // silent from now on, whoever holds it

    /// <summary>Null as long as it isn't decoded.</summary>
    internal Tones? Ready => isEmpty ? silence : data ?? (seen.TryGetTarget(out var held) ? held : null);

    /// <summary>Decodes if need be.</summary>
    internal Tones Decoded
    {
        get
        {
            lock (decoding)
            {
                if (Ready is { } ready)
                    return ready;
                seen.SetTarget(ready = Decode());
                if (staysDecoded && !isEmpty)
                    data = ready;
                return ready;
            }
        }
    }

    /// <summary>Another thread may be decoding it just then: that no longer makes it heard.</summary>
    internal void Empty() => (isEmpty, data) = (true, null);

    private Tones Decode()
    {
        var all = new Tones(Count * Channels);
        var block = new float[Block * Channels];
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            int at = 0; // the reader may answer a few more than there are, which would make loops hiccup
            while (
                at < all.Length
                && reader.ReadSamples(block, 0, Math.Min(block.Length, all.Length - at)) is > 0 and var read
            )
                foreach (float tone in block.AsSpan(0, read))
                    all[at++] = tone;
        }
        catch (Exception error)
        {
            Log.Error($"A sound is damaged: {error.Message}");
        }
        return all;
    }
}
