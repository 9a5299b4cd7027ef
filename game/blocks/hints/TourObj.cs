namespace Kitchen.Blocks.Hints;

/// <summary>Shows a thing when the child has done nothing for a while.</summary>
public sealed class TourObj : Component
{
    public const float Soon = 2; // seconds after a touch, where once isn't enough

    private const float Hair = 0.001f; // without a delay it still takes a frame

    public required SceneObject targetObj { get; set; }
    public float initDelay { get; set; }
    public float activateDelay { get; set; } // after each touch

    private float currentTime;
    private bool started;

    protected override void Created() => targetObj.IsOn = false;

    public void StartTour() => (started, currentTime) = (true, initDelay + Hair);

    public void Suppress()
    {
        targetObj.IsOn = false;
        currentTime = activateDelay;
    }

    public void StopTour()
    {
        started = false;
        targetObj.IsOn = false;
    }

    protected override void Update()
    {
        if (!started || currentTime <= 0)
            return;
        currentTime -= Time.Delta;
        if (currentTime <= 0)
            targetObj.IsOn = true;
    }
}
