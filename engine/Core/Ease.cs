namespace Engine;

/// <summary>How a movement gathers and loses speed. Left out, it is <see cref="OutQuad"/> everywhere.</summary>
public readonly struct Ease
{
    private enum Kind
    {
        OutQuad,
        Linear,
        InQuad,
        InOutQuad,
        InSine,
        OutSine,
        InOutSine,
        InExpo,
        OutExpo,
        InOutExpo,
        InBack,
        OutBack,
        InOutBack,
    }

    private const float Overshoot = 1.70158f;

    private readonly Kind kind;
    private readonly Curve? curve;

    private Ease(Kind kind, Curve? curve = null) => (this.kind, this.curve) = (kind, curve);

    public static Ease Linear => new(Kind.Linear);
    public static Ease InQuad => new(Kind.InQuad);
    public static Ease OutQuad => new(Kind.OutQuad);
    public static Ease InOutQuad => new(Kind.InOutQuad);
    public static Ease InSine => new(Kind.InSine);
    public static Ease OutSine => new(Kind.OutSine);
    public static Ease InOutSine => new(Kind.InOutSine);
    public static Ease InExpo => new(Kind.InExpo);
    public static Ease OutExpo => new(Kind.OutExpo);
    public static Ease InOutExpo => new(Kind.InOutExpo);
    public static Ease InBack => new(Kind.InBack);
    public static Ease OutBack => new(Kind.OutBack);
    public static Ease InOutBack => new(Kind.InOutBack);

    public static implicit operator Ease(Curve curve) => new(Kind.Linear, curve);

    /// <summary>The share of the way done at the share `t` of the time.</summary>
    public static float Value(Ease ease, float t) => ease.At(t);

    public float At(float t)
    {
        if (curve != null)
            return curve.At(t);
        t = Math.Clamp(t, 0, 1);
        return kind switch
        {
            Kind.Linear => t,
            Kind.InQuad => t * t,
            Kind.InOutQuad => Both(t, Kind.InQuad),
            Kind.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Kind.OutSine => MathF.Sin(t * MathF.PI / 2),
            Kind.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Kind.InExpo => t == 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
            Kind.OutExpo => t == 1 ? 1 : 1 - MathF.Pow(2, -10 * t),
            Kind.InOutExpo => Both(t, Kind.InExpo),
            Kind.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
            Kind.OutBack => 1 - new Ease(Kind.InBack).At(1 - t),
            Kind.InOutBack => Both(t, Kind.InBack),
            _ => t * (2 - t),
        };
    }

    private static float Both(float t, Kind half) =>
        t < 0.5f ? new Ease(half).At(2 * t) / 2 : 1 - new Ease(half).At(2 - 2 * t) / 2;
}
