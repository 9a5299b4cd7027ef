namespace Engine;

/// <summary>A decoded sound. Each load gives a clip of its own, named as its file, over shared samples.</summary>
public sealed class SoundClip(string name, Samples samples)
{
    public string Name { get; set; } = name;
    public float Length => samples.Length;
    public int Rate => Engine.Samples.Rate;
    public int Channels => 2;
    public Samples Samples => samples;
}
