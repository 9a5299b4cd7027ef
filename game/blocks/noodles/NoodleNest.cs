using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>
/// A nest of single noodles. They come one after the other, get soft and swim, are stirred, and sag when they are lifted out:
/// each in its own way.
/// </summary>
public sealed class NoodleNest : Component
{
    private const float NextYaw = 137.5f; // degrees: no two neighbours lie alike
    private const float Size = 1.2f; // of noodles that are no longer pulled
    private const float Inner = -0.03f; // how far aside the uppermost lie, and the lowest
    private const float Outer = 0.052f;
    private const float High = 0.045f; // the uppermost lies
    private const float Overlap = 6; // so many come at the same time
    private const float Hop = 0.05f;

    // in water
    private const float Wider = 0.35f;
    private const float Bob = 0.012f;
    private const float Drift = 16; // degrees
    private const float DriftSpeed = 0.9f;

    private const float Sag = 0.03f; // in a net

    // in water: 0 is stiff, 1 swims
    private const float SoftAtOnce = 0.35f;

    public required NoodleKind Kind { get; init; }

    /// <summary>So many of them are there, as a share. The others are still to come from `From`.</summary>
    public float Piled { get; set; } = 1;
    public Vector3 From { get; init; }

    /// <summary>How far apart they fall; 1 is a round nest.</summary>
    public float Wide { get; set; } = 1;

    public float Wet { get; set; } // 1: they are in water, where they get softer the longer they cook
    public float Turned { get; set; } // degrees; the inner ones turn further
    public float Hanging { get; set; } // 0: they lie or swim, 1: they hang in a net

    private Noodle[] noodles = [];
    private Renderer first = null!;
    private float time,
        degree;
    private (float, float, float, float, float) shown;

    /// <summary>`done`: the colour that they get when they are cooked.</summary>
    public static SceneObject Create(NoodleKind kind, Colour done)
    {
        var nest = Create(kind);
        foreach (var noodle in nest.Children)
            noodle.Get<Renderer>()!.Material.Set("_Coat1", done);
        return nest;
    }

    public static SceneObject Create(NoodleKind kind, Vector3 from = default, float piled = 1)
    {
        var nest = new SceneObject("noodles") { Scale = new(Size) };
        for (int i = 0; i < kind.Nest; i++)
        {
            var noodle = kind.Create(i);
            noodle.Add(new BendObject2());
            nest.Add(noodle);
        }
        nest.Add(
            new NoodleNest
            {
                Kind = kind,
                From = from / Size,
                Piled = piled,
            }
        );
        return nest;
    }

    protected override void Created()
    {
        noodles = [.. Object.Children.Select((noodle, i) => new Noodle(noodle, i))];
        first = noodles[0].Look;
    }

    protected override void AfterUpdate()
    {
        CookAlike();
        float soft = Wet * float.Lerp(SoftAtOnce, 1, Math.Min(degree, 1));
        var wanted = (Piled, Wide, soft, Turned, Hanging);
        if (shown == wanted && soft == 0)
            return;
        bool isBent = soft > 0 || time == 0;
        shown = wanted;
        time += Time.Delta;
        for (int i = 0; i < noodles.Length; i++)
        {
            Lay(i, soft * (1 - Hanging));
            if (isBent)
                noodles[i].Bend(soft * (1 - Hanging), Hanging * Sag, time);
        }
    }

    /// <summary>Whoever cooks food changes the first part of a piece.</summary>
    private void CookAlike()
    {
        float now = first.Material.GetNumber("_Degree");
        if (now == degree)
            return;
        degree = now;
        foreach (var noodle in noodles)
            noodle.Look.Material.Set("_Degree", degree);
    }

    /// <summary>`swims`: how freely.</summary>
    private void Lay(int i, float swims)
    {
        float up = (float)i / noodles.Length,
            there = Ease.InOutSine.At(Math.Clamp((Piled * (noodles.Length + Overlap) - i) / Overlap, 0, 1)),
            wave = MathF.Sin(time * DriftSpeed + i * 2.4f),
            yaw = i * NextYaw + Turned * (0.7f + 0.6f * up) + Drift * swims * wave,
            far = float.Lerp(Outer, Inner, up) * (1 + Wider * swims);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        var at = new Vector3(
            sin * far + (Wide - 1) * 0.1f * MathF.Sin(i * 2.9f),
            Kind.Thick + High * up * (1 - 0.5f * swims) + Bob * swims * MathF.Sin(time * 1.7f + i),
            cos * far
        );
        var noodle = noodles[i].Thing;
        noodle.IsOn = there > 0;
        at = Vector3.Lerp(From, at, there) + new Vector3(0, Hop * 4 * there * (1 - there), 0);
        noodle.Pose = new(at, World.Turn(new(0, yaw, 0)), new(there, Math.Min(1, 3 * there), there));
    }

    /// <summary>One of them, and the curves along which it lies.</summary>
    private sealed class Noodle(SceneObject thing, int number)
    {
        // waves that run along it in water
        private const float Strength = 0.022f;
        private const float Speed = 2.1f;
        private const float Flat = 0.7f; // so much less it rises and falls

        private readonly BendObject2 bender = thing.Get<BendObject2>()!;
        private readonly Curve x = new(),
            y = new(),
            z = new();
        private NoodleAnimationCurve? rest;

        public SceneObject Thing => thing;
        public Renderer Look { get; } = thing.Get<Renderer>()!;

        public void Bend(float soft, float sag, float time)
        {
            if (soft == 0 && sag == 0)
            {
                bender.BendToNoodleParentAnimation();
                return;
            }
            rest ??= NoodleParentController.instance?.GetRandomCurve();
            if (rest == null)
                return;
            float phase = number * 1.9f - time * Speed;
            Fill(x, rest.xAxis, 1 + 0.12f * soft, 0, 0, 0);
            Fill(y, rest.yAxis, 1 - Flat * soft, 0, 0, sag);
            Fill(z, rest.zAxis, 1 - 0.35f * soft, Strength * soft, phase, 0);
            bender.BendImmediately(x, y, z);
        }

        /// <summary>`share` of the curve at rest, a wave over it, and both ends lower.</summary>
        private static void Fill(Curve curve, Curve from, float share, float wave, float phase, float sag)
        {
            for (int i = 0; i < from.Count; i++)
            {
                var key = from[i];
                float value = key.Value * share + wave * MathF.Sin(phase + 2.2f * key.Time) - sag * key.Time * key.Time;
                if (i == curve.Count)
                    curve.Add(key);
                curve[i] = key with { Value = value };
            }
            for (int i = 0; i < curve.Count; i++)
            {
                var (before, after) = (curve[Math.Max(i - 1, 0)], curve[Math.Min(i + 1, curve.Count - 1)]);
                float slope = (after.Value - before.Value) / (after.Time - before.Time);
                curve[i] = curve[i] with { SlopeIn = slope, SlopeOut = slope };
            }
        }
    }
}
