namespace Kitchen.Foundation.Screen;

/// <summary>
/// Knows how much wider or narrower the window is than the one that the cameras were set up for. In the game <see
/// cref="KitchenScreenAdapt"/> fits the view.
/// </summary>
[Order(-1)]
public sealed class CameraScaleToAspectController : Component
{
    private static readonly PerGame<float> factor = new(() => 1);

    public required Vector2 idealAspect { get; init; }

    public static float ScaleFactor
    {
        get => factor.Value;
        set => factor.Value = value;
    }

    protected override void Created()
    {
        float ideal = idealAspect.X / idealAspect.Y;
        if (ideal > 0)
            ScaleFactor = ideal / ScreenAdapt.Ratio;
        else
            Log.Error("please set the idealAspect correctly!");
    }
}
