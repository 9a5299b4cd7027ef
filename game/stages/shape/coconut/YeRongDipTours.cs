namespace Kitchen.Stages.Shape;

/// <summary>The next golden ball swells now and then while nobody holds one.</summary>
public sealed class YeRongDipScalingTour : Component
{
    private const float PulseTime = 1; // seconds

    public required float scaleVal { get; init; }
    public float reappearTime { get; init; } = 3; // seconds
    public required Curve scaleCurve { get; init; }

    private YeRongDoughDippingData[] dippingData = [];
    private float tourTime;
    private Tween? currentTour;

    public void SetData(YeRongDoughDippingData[] data) => dippingData = data;

    public void ShowTour()
    {
        currentTour?.Stop();
        currentTour = null;
        foreach (var data in dippingData)
            if (data.progress < 1)
            {
                currentTour = data.dough.ScaleTo(scaleVal, PulseTime, scaleCurve);
                break;
            }
        tourTime = 0;
    }

    public void StopTour()
    {
        currentTour?.Stop();
        foreach (var data in dippingData)
            if (data.progress < 1)
                data.dough.Alive()?.Scale = data.originScale;
    }

    protected override void SwitchedOn() => tourTime = 0;

    protected override void SwitchedOff() => StopTour();

    protected override void Update()
    {
        if (tourTime >= reappearTime)
            return;
        tourTime += Time.Delta;
        if (tourTime < reappearTime)
            return;
        ShowTour();
        tourTime -= reappearTime;
    }
}

/// <summary>Something spins over the dish as long as the ball in the hand isn't white.</summary>
public sealed class YeRongDipCreamingTour : Component
{
    public required SceneObject spiningTour { get; init; }

    private YeRongDoughDippingData? data;

    public void StartTour(YeRongDoughDippingData ball)
    {
        data = ball;
        spiningTour.IsOn = true;
    }

    public void StopTour()
    {
        data = null;
        spiningTour.IsOn = false;
    }

    protected override void Update()
    {
        if (data != null)
            spiningTour.IsOn = data.progress < 1;
    }
}
