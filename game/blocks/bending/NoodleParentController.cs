namespace Kitchen.Blocks.Bending;

/// <summary>How a noodle lies, for <see cref="BendObject2"/>: a point (time, value) for each key.</summary>
public sealed class NoodleAnimationCurve(Vector2[] x, Vector2[] y, Vector2[] z)
{
    public Curve xAxis { get; } = Through(x);
    public Curve yAxis { get; } = Through(y);
    public Curve zAxis { get; } = Through(z);

    private static Curve Through(Vector2[] keys) => Curve.Through([.. keys.Select(key => (key.X, key.Y))]);
}

/// <summary>Knows how the noodles of a scene curl. Of several the first one counts.</summary>
public sealed class NoodleParentController : Component
{
    private static readonly PerGame<NoodleParentController?> registered = new();

    private static readonly Vector2[] rising =
    [
        new(-1, 0),
        new(-0.6f, 0.045f),
        new(0, 0),
        new(0.5f, 0.034f),
        new(1, -0.02f),
    ];

    public static NoodleParentController? instance => registered.Value.Alive();

    public NoodleAnimationCurve[] animationCurveList { get; private set; } = [];
    public int animationCurveCount { get; init; } = 5; // at least as many

    protected override void Created()
    {
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        registered.Value = this;
        SetupNoodleAnimationCurve();
    }

    /// <summary>All noodles curl alike.</summary>
    public NoodleAnimationCurve GetRandomCurve() => animationCurveList[0];

    public void SetupNoodleAnimationCurve()
    {
        animationCurveList = new NoodleAnimationCurve[animationCurveCount];
        animationCurveList[0] = new(
            [new(-1, -0.3f), new(-0.5f, -0.2f), new(0, 0), new(0.5f, 0.2f), new(1, 0.3f)],
            rising,
            [new(-1, -0.05f), new(-0.5f, 0.01f), new(0, 0.05f), new(0.5f, 0.01f), new(1, -0.05f)]
        );
        for (int i = 1; i < 5; i++)
            animationCurveList[i] = new(
                [new(-1, -0.5f), new(-0.5f, -0.7f), new(0, 0), new(0.5f, 0.7f), new(1, 0.5f)],
                rising,
                [new(-1, -0.05f), new(-0.5f, 0.01f), new(0, 0.03f), new(0.6f, 0.005f), new(1, -0.05f)]
            );
    }
}
