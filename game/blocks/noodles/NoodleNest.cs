using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>
/// A nest of single noodles. They fall one after the other, curl up, get soft and swim, are stirred, and sag when they are
/// lifted out: each in its own way.
/// </summary>
public sealed class NoodleNest : Component
{
    private const float NextYaw = 137.5f; // degrees: no two neighbours lie alike
    private const float Overlap = 6; // noodles that are on their way at the same time
    private const float Hop = 0.05f;
    private const float Hidden = 0.35f; // of its way and of its size: smaller ones would be seen in front of the press
    private const float Untidy = 0.024f;
    private const float Lean = 9; // degrees

    private const float Outer = 0.112f; // radius of the outermost rounds

    // the three small nests into which the great one parts
    private const int Parts = 3;
    private const float PartSize = 0.52f; // as a share of the great nest

    // distance of a noodle from the middle when it has just fallen: the lowest one, and the uppermost
    private const float Lowest = 0.052f;
    private const float Uppermost = -0.03f;

    // in water
    private const float SoftAtOnce = 0.35f; // softness of raw noodles as soon as they are wet; 1 is cooked
    private const float Bob = 0.01f;
    private const float Drift = 16; // degrees
    private const float DriftSpeed = 0.9f;

    private const float Sag = 0.03f; // in a net

    // tossed
    private const float Leap = 0.2f;
    private const float Late = 0.35f; // of the flight: the last one takes off

    // stirred in sauce: powers of its share
    private const float Eager = 0.55f;
    private const float Slow = 1.8f;

    public required NoodleKind Kind { get; init; }
    public float High { get; init; } = 0.05f; // from the lowest noodle to the uppermost

    /// <summary>Share of the noodles that have arrived in the nest. The others still wait at `From`.</summary>
    public float Piled { get; set; } = 1;
    public Vector3 From { get; init; }

    /// <summary>How far apart they fall; 1 is a round nest.</summary>
    public float Wide { get; set; } = 1;

    public float Curl { get; set; } // 0: a tangle, as the noodles have fallen; 1: neat rounds
    public float Wet { get; set; } // 1: in water, where noodles get softer the longer they cook
    public float Turned { get; set; } // degrees; the inner noodles turn further than the outer ones
    public float Hanging { get; set; } // 0: lying or swimming, 1: hanging in a net

    public float Swollen { get; set; } // 0: raw, 1: cooked, with the widest rounds

    public float Parted { get; set; } // 0: one great nest, 1: three small ones
    public float Apart { get; set; } = 0.09f; // distance of each small nest from the middle of the great one

    // in a pan
    public Func<float, float>? Ground { get; init; } // its height at a distance from the middle
    public float Settled { get; set; } = 1; // 0: not there yet, 1: as the ground is
    public Vector3 Pulled { get; set; } // the upper ones follow further
    public float Tossed { get; set; } // from 0, when they take off, to 1, when the last one has landed

    private Noodle[] noodles = [];
    private NoodleAnimationCurve fallen = null!;
    private float time,
        degree;
    private Colour tint = Colour.White;
    private bool isInSauce;
    private (Noodle.Shape Shape, Vector4 Place, Vector4 Flight) shown;

    /// <summary>Curled up. `done`: the colour that they get when they are cooked.</summary>
    public static SceneObject Create(NoodleKind kind, Colour done)
    {
        var nest = Create(new() { Kind = kind, Curl = 1 });
        foreach (var noodle in nest.Children)
        {
            var look = noodle.Get<Renderer>()!;
            look.SetLook(Material.Food);
            look.Material.Set(LookValue.Coat1, done);
        }
        return nest;
    }

    public static SceneObject Create(NoodleNest nest)
    {
        var thing = new SceneObject("noodles");
        for (int i = 0; i < nest.Kind.Nest; i++)
            thing.Add(nest.Kind.Create(i)).Add(new RoundBend());
        thing.Add(nest);
        return thing;
    }

    protected override void Created()
    {
        var curls = NoodleParentController.instance ?? Scene.Add("curls").Add<NoodleParentController>();
        fallen = curls.GetRandomCurve();
        noodles =
        [
            .. Object.Children.Select(
                (noodle, i) => new Noodle(noodle, i, float.Lerp(Outer, Kind.Inner, Up(i)), Kind.Thick)
            ),
        ];
    }

    protected override void AfterUpdate()
    {
        CookAlike();
        float wet = Wet * float.Lerp(SoftAtOnce, 1, Math.Min(degree, 1)),
            soft = wet * (1 - Math.Min(Hanging, 1));
        var shape = new Noodle.Shape(
            Curl,
            Math.Max(wet, Swollen),
            soft,
            Hanging * Sag,
            float.Lerp(1, PartSize, Parted),
            Settled
        );
        var wanted = (shape, new Vector4(Piled, Wide, Turned, Hanging), new Vector4(Pulled, Tossed));
        if (shown == wanted && soft == 0)
            return;
        bool isBent = soft > 0 || time == 0 || shown.Shape != shape || (Parted > 0 && shown.Place != wanted.Item2);
        shown = wanted;
        time += Time.Delta;
        for (int i = 0; i < noodles.Length; i++)
        {
            var aside = Lay(i, soft);
            if (isBent)
                noodles[i].Bend(fallen, shape, Ground, aside, time);
        }
    }

    /// <summary>Such a share of a sauce is on them, on one noodle more than on the next. They keep it.</summary>
    public void TakeUp(Colour sauce, float share)
    {
        isInSauce = true;
        for (int i = 0; i < noodles.Length; i++)
            noodles[i].Look.Material.Colour = Colour.Blend(
                tint,
                sauce,
                MathF.Pow(share, float.Lerp(Eager, Slow, Odd(i)))
            );
    }

    /// <summary>From 0 to 1, for neighbours far apart.</summary>
    private static float Odd(int i) => i * 0.618f % 1;

    /// <summary>Whoever cooks food changes the first part of a piece.</summary>
    private void CookAlike()
    {
        var first = noodles[0].Look.Material;
        if (isInSauce || (first.GetNumber(LookValue.Degree) == degree && first.Colour == tint))
            return;
        (degree, tint) = (first.GetNumber(LookValue.Degree), first.Colour);
        for (int i = 1; i < noodles.Length; i++)
        {
            noodles[i].Look.Material.Set(LookValue.Degree, degree);
            noodles[i].Look.Material.Colour = tint;
        }
    }

    private float Up(int i) => (float)i / Kind.Nest;

    /// <summary>Where the middle of its nest lies, as the noodle sees it.</summary>
    private Vector2 Lay(int i, float soft)
    {
        float up = Up(i);

        // in its nest
        float yaw = i * NextYaw + Turned * (0.7f + 0.6f * up) + Drift * soft * MathF.Sin(time * DriftSpeed + i * 2.4f),
            far = float.Lerp(float.Lerp(Lowest, Uppermost, up), Untidy, Curl) * float.Lerp(1, PartSize, Parted);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        var at = new Vector3(
            sin * far + (Wide - 1) * 0.1f * MathF.Sin(i * 2.9f),
            Kind.Thick + High * up * (1 - 0.5f * soft) + Bob * soft * MathF.Sin(time * 1.7f + i),
            cos * far
        );

        // the great nest parts into small ones
        var (partX, partZ) = MathF.SinCos(float.DegreesToRadians(Turned + 360f / Parts * (i % Parts)));
        var part = Apart * Parted * new Vector2(partX, partZ);
        at += new Vector3(part.X, 0, part.Y);

        // a finger pulls at it, the pan tosses it
        float flight = Math.Clamp(Tossed * (1 + Late) - Late * Odd(i), 0, 1);
        at += Pulled * (0.4f + 0.6f * up) + new Vector3(0, Leap * 4 * flight * (1 - flight), 0);

        // it may still be on its way
        float there = Ease.InOutSine.At(Math.Clamp((Piled * (noodles.Length + Overlap) - i) / Overlap, 0, 1));
        at = Vector3.Lerp(From, at, there) + new Vector3(0, Hop * 4 * there * (1 - there), 0);

        var noodle = noodles[i].Thing;
        noodle.IsOn = there > Hidden;
        noodle.Pose = new(
            at,
            World.Turn(
                new(Lean * MathF.Sin(i * 1.3f) - 360 * Ease.InOutSine.At(flight), yaw, Lean * MathF.Cos(i * 2.1f))
            ),
            new(there, Math.Min(1, 3 * there), there)
        );
        return new(part.X * cos - part.Y * sin, part.X * sin + part.Y * cos + far);
    }
}
