namespace Tests.Hearing;

/// <summary>What a player has heard, measured as `sound/snd.py` does: ITU-R BS.1770.</summary>
internal sealed class Heard
{
    // a moment is 0.4 s
    private const int Rate = Samples.Rate;
    private const int Step = Rate / 10;
    private const int Window = 4;

    private readonly float[] samples;
    private readonly double[] powers; // of each 0.1 s, weighted as ears do

    public Heard(float[] samples)
    {
        this.samples = samples;
        powers = new double[samples.Length / 2 / Step];
        for (int side = 0; side < 2; side++)
        {
            Filter shelf = Filter.Shelf(1681.97, decibels: 4, 0.7072),
                low = Filter.LowCut(38.135, 0.5003);
            for (int i = 0; i < powers.Length * Step; i++)
            {
                double x = low.Next(shelf.Next(samples[2 * i + side]));
                powers[i / Step] += x * x / Step;
            }
        }
    }

    /// <summary>Whoever speaks is heard to the end, and nobody speaks into it. Answers all lines.</summary>
    public static List<HeardSound> ExpectManners(Recording recording)
    {
        var lines = recording.Sounds.FindAll(one => one.Kind == SoundKind.Speech);
        Assert.Empty(lines.Where(line => line.IsCut).Select(line => $"{line.Name} is cut at {line.End:0.0}"));
        Assert.Empty(
            lines
                .Zip(lines.Skip(1))
                .Where(pair => pair.Second.Start < pair.First.End)
                .Select(pair => $"{pair.Second.Name} is said into {pair.First.Name} at {pair.Second.Start:0.0}")
        );
        return lines;
    }

    public float Peak => samples.Max(MathF.Abs);

    /// <summary>In LUFS, from second to second. Quiet moments don't count.</summary>
    public double Loudness(double from = 0, double to = double.PositiveInfinity)
    {
        double[] moments = [.. Moments(from, to).Where(power => Lufs(power) > -70)];
        return moments.Length == 0
            ? -70
            : Lufs(moments.Where(power => Lufs(power) > Lufs(moments.Average()) - 10).Average());
    }

    public double LoudestMoment => Moments(0, double.PositiveInfinity).Max(Lufs);

    private IEnumerable<double> Moments(double from, double to)
    {
        for (int i = (int)(from * 10); i + Window <= powers.Length && i + Window <= to * 10; i++)
            yield return powers.AsSpan(i, Window).ToArray().Average();
    }

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private sealed class Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        private double x1,
            x2,
            y1,
            y2;

        /// <summary>Raises all above a frequency.</summary>
        public static Filter Shelf(double hertz, double decibels, double q)
        {
            double a = Math.Pow(10, decibels / 40),
                turn = Math.Tau * hertz / Rate,
                c = Math.Cos(turn),
                r = Math.Sqrt(a) * Math.Sin(turn) / q;
            return new(
                a * (a + 1 + (a - 1) * c + r),
                -2 * a * (a - 1 + (a + 1) * c),
                a * (a + 1 + (a - 1) * c - r),
                a + 1 - (a - 1) * c + r,
                2 * (a - 1 - (a + 1) * c),
                a + 1 - (a - 1) * c - r
            );
        }

        public static Filter LowCut(double hertz, double q)
        {
            double turn = Math.Tau * hertz / Rate,
                c = Math.Cos(turn),
                alpha = Math.Sin(turn) / 2 / q;
            return new((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + alpha, -2 * c, 1 - alpha);
        }

        public double Next(double x)
        {
            double y = (b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2) / a0;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
