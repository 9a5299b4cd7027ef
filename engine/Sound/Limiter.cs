namespace Engine;

/// <summary>
/// However many sounds meet, the mix is never cut off. It sees a peak coming, turns everything down on the way there, and
/// softly up again: nobody hears more than a crowd that keeps its manners.
/// </summary>
internal sealed class Limiter
{
    private const float Most = 0.89f; // -1 dB: between two samples it may be a little louder
    public const int Ahead = 256; // samples of each side, 6 ms
    private const float Back = 1 / (0.25f * Samples.Rate); // a quarter of a second until most of it is given back

    private readonly float[] waiting = new float[2 * Ahead],
        gains = new float[Ahead];
    private double sum = Ahead; // of the gains, which begin at 1
    private float gain = 1;
    private int at,
        hold;

    public Limiter() => Array.Fill(gains, 1);

    /// <summary>Left and right in turn; they come out 6 ms later.</summary>
    public void Go(Span<float> mix)
    {
        for (int i = 0; i + 1 < mix.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1]));
            if (peak > Most)
                (gain, hold) = (Math.Min(gain, Most / peak), Ahead); // until the peak is through
            else if (hold > 0)
                hold--;
            else
                gain += (1 - gain) * Back;

            sum += gain - gains[at]; // the average goes down in a straight line and is there in time
            gains[at] = gain;
            float now = (float)(sum / Ahead);
            (mix[i], waiting[2 * at]) = (waiting[2 * at] * now, mix[i]);
            (mix[i + 1], waiting[2 * at + 1]) = (waiting[2 * at + 1] * now, mix[i + 1]);
            at = (at + 1) % Ahead;
        }
    }
}
