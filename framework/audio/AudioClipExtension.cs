using System.Runtime.InteropServices;
using System.Text;

namespace Kelvo;

/// <summary>A clip's samples as bytes, lowest byte first.</summary>
public static class AudioClipExtension
{
    private const int Depth = 2; // bytes of a sample in a file

    /// <summary>Four bytes for each sample, channels in turn.</summary>
    public static byte[] GetData(this SoundClip clip) => MemoryMarshal.AsBytes<float>(Read(clip)).ToArray();

    public static void SetData(this SoundClip clip, byte[] bytes)
    {
        if (bytes.Length % sizeof(float) != 0)
            throw new ArgumentException(
                "The bytes don't make up whole samples: there are four to each.",
                nameof(bytes)
            );
        clip.Write(MemoryMarshal.Cast<byte, float>(bytes));
    }

    /// <summary>Two bytes for each sample. What is too loud is cut off.</summary>
    public static byte[] GetData16(this SoundClip clip)
    {
        float[] samples = Read(clip);
        short[] data = new short[samples.Length];
        for (int i = 0; i < data.Length; i++)
            data[i] = (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return MemoryMarshal.AsBytes<short>(data).ToArray();
    }

    /// <summary>The content of a .wav file.</summary>
    public static byte[] EncodeToWAV(this SoundClip clip)
    {
        const int HeadLength = 36; // from the first length on
        byte[] data = clip.GetData16();
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(HeadLength + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16); // bytes of the format
        writer.Write((short)1); // plain samples
        writer.Write((short)clip.Channels);
        writer.Write(clip.Rate);
        writer.Write(clip.Rate * clip.Channels * Depth);
        writer.Write((short)(clip.Channels * Depth));
        writer.Write((short)(8 * Depth));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return stream.ToArray();
    }

    private static float[] Read(SoundClip clip)
    {
        float[] samples = new float[clip.Count * clip.Channels];
        clip.Read(samples);
        return samples;
    }
}
