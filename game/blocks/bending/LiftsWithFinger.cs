namespace Kitchen.Blocks.Bending;

/// <summary>What a stroke is to fold lifts a little way with the finger. Let go too early, it lies down again.</summary>
public sealed class LiftsWithFinger : Component
{
    private const float Most = 0.4f; // share of the fold
    private const float ByTheWindow = 1.4f; // for a pull as long as the window is high
    private const float Speed = 2.5f; // each second
    private const float ShowTime = 0.9f; // seconds
    private const int Times = 2; // it lifts meanwhile

    /// <summary>The direction on the screen in which the child is to pull now; none while nothing is to be folded.</summary>
    public required Func<Vector2> Asked { get; init; }

    /// <summary>Gets the share of the fold.</summary>
    public required Action<float> Show { get; init; }

    private Vector2 from;
    private float shows = ShowTime; // for so long
    private float lifted,
        begun; // as the stroke counted

    /// <summary>From then on the fold goes on by itself: its share, by that of the rest of the way.</summary>
    public float GoOn(float part)
    {
        if (part == 0)
            (begun, lifted) = (lifted, 0);
        return float.Lerp(begun, 1, part);
    }

    /// <summary>Twice it lifts by itself: this way!</summary>
    public void Beckon() => shows = 0;

    /// <summary>After the animators, which hold the last fold.</summary>
    protected override void AfterUpdate()
    {
        if (Pointer.WentDown)
            from = Pointer.At;
        var way = Asked();
        if (way == default)
            return;
        shows = Pointer.IsDown ? ShowTime : Math.Min(shows + Time.Delta, ShowTime);
        float pulled = Pointer.IsDown ? Vector2.Dot(Pointer.At - from, way) / Window.Size.Y : 0,
            alone = shows < ShowTime ? MathF.Abs(MathF.Sin(Times * MathF.PI * shows / ShowTime)) : 0,
            wanted = Math.Clamp(Math.Max(pulled * ByTheWindow, alone * Most), 0, Most),
            step = Speed * Time.Delta;
        if (wanted == 0 && lifted == 0)
            return;
        lifted += Math.Clamp(wanted - lifted, -step, step);
        Show(lifted);
    }
}
