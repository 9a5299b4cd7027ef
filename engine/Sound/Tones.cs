namespace Engine;

/// <summary>
/// Decoded sound, from -1 to 1. What comes from a file is kept in 16 bits a sample, half of what the numbers of code take.
/// </summary>
internal sealed class Tones
{
    private const float Loudest = short.MaxValue;

    private readonly float[]? exact;
    private readonly short[] packed = [];

    public Tones(float[] exact) => (this.exact, Length) = (exact, exact.Length);

    public Tones(int length) => (packed, Length) = (new short[length], length);

    public int Length { get; }

    public float this[int i]
    {
        get => exact != null ? exact[i] : packed[i] * (1 / Loudest);
        set
        {
            if (exact != null)
                exact[i] = value;
            else
                packed[i] = (short)MathF.Round(Math.Clamp(value, -1, 1) * Loudest);
        }
    }

    public float[] ToArray()
    {
        var all = new float[Length];
        for (int i = 0; i < all.Length; i++)
            all[i] = this[i];
        return all;
    }
}
