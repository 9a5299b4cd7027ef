using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>One noodle of a nest, and the curves along which it lies.</summary>
internal sealed class Noodle
{
    private const int Keys = 11; // points of each curve
    private const float Rise = 0.6f; // height of one round above the last, in thicknesses of the noodle

    // Rounds would look like a spring if they were perfect.
    private const float Loose = 0.25f; // share of the fallen, tangled shape that stays when the noodle is curled up
    private const float Uneven = 0.1f; // how much the radius varies, as a share of it

    private const float Slimmer = 0.75f; // the power of its size with which its width goes down

    // In water a noodle swells, and waves run along it.
    private const float Strength = 0.02f;
    private const float Speed = 2.1f;
    private const float Wider = 0.42f; // how much its rounds grow, as a share of their radius

    private readonly RoundBend bender;
    private readonly int number;
    private readonly float radius, // of its rounds
        rise;
    private readonly Curve x = Straight(),
        y = Straight(),
        z = Straight();

    public Noodle(SceneObject thing, int number, float radius, float thick)
    {
        (Thing, this.number, this.radius) = (thing, number, radius);
        bender = thing.Get<RoundBend>()!;
        Look = thing.Get<Renderer>()!;
        rise = thick * Rise;
    }

    public SceneObject Thing { get; }
    public Renderer Look { get; }

    /// <summary>
    /// How it lies now: `Curl` 0 is as noodles fall, 1 in rounds of its size times `Size`. `Sag`: its ends hang so much lower.
    /// `Settled` 1: it lies on the ground that it is given.
    /// </summary>
    public readonly record struct Shape(float Curl, float Swollen, float Soft, float Sag, float Size, float Settled);

    /// <summary>`ground`: how high it lies at this distance from the middle, from which its own rounds are `aside`.</summary>
    public void Bend(NoodleAnimationCurve fallen, in Shape shape, Func<float, float>? ground, Vector2 aside, float time)
    {
        float curl = shape.Curl * (1 - Loose * MathF.Pow(shape.Size, 3));
        float half = bender.originalXLength / 2,
            rounds = radius * shape.Size;
        for (int i = 0; i < Keys; i++)
        {
            float at = x[i].Time,
                angle = at * half / rounds,
                wave = Strength * shape.Soft * MathF.Sin(number * 1.9f - time * Speed + 2.6f * at),
                wide = rounds * (1 + Wider * shape.Swollen + Uneven * MathF.Sin(number * 2.3f + 4 * at)) + wave;
            var (sin, cos) = MathF.SinCos(angle);
            Set(x, i, float.Lerp(fallen.xAxis.At(at), wide * sin / half, curl));
            float high = fallen.yAxis.At(at) * (1 - 0.75f * curl) + curl * rise * angle / MathF.Tau;
            Set(
                y,
                i,
                high
                    - shape.Sag * at * at
                    + shape.Settled * (ground?.Invoke((aside + wide * new Vector2(sin, cos)).Length()) ?? 0)
            );
            Set(z, i, float.Lerp(fallen.zAxis.At(at), wide * cos, curl));
        }
        bender.Slim = MathF.Pow(shape.Size, Slimmer); // or small rounds would look like dough
        Smooth(x);
        Smooth(y);
        Smooth(z);
        bender.BendImmediately(x, y, z);
    }

    private static Curve Straight() =>
        new([.. Enumerable.Range(0, Keys).Select(i => new Curve.Key(2f * i / (Keys - 1) - 1, 0))]);

    private static void Set(Curve curve, int i, float value) => curve[i] = curve[i] with { Value = value };

    private static void Smooth(Curve curve)
    {
        for (int i = 0; i < Keys; i++)
        {
            var (before, after) = (curve[Math.Max(i - 1, 0)], curve[Math.Min(i + 1, Keys - 1)]);
            float slope = (after.Value - before.Value) / (after.Time - before.Time);
            curve[i] = curve[i] with { SlopeIn = slope, SlopeOut = slope };
        }
    }
}
