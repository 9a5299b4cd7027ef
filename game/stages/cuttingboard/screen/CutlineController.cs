namespace Kitchen.Stages.CuttingBoard;

/// <summary>An arrow runs along the line, again and again, and the line goes bright before it.</summary>
public sealed class CutlineController : Component
{
    private const float GlowSize = 1.35f;
    private const float GlowTime = 0.4f;

    public Element? Hand { get; init; } // pulls the arrow, when it is shown

    public float iterationTime { get; set; } = 1; // seconds for each run
    public bool cutlineAnimationSwitch { get; private set; } = true;

    private Element arrow = null!;
    private Picture image = null!;
    private float timeCounter;

    protected override void Created() => (image, arrow) = (Object.Get<Picture>()!, Object["Arrow"].Get<Element>()!);

    protected override void Update()
    {
        if (!cutlineAnimationSwitch)
            return;
        if (timeCounter > iterationTime)
            timeCounter -= iterationTime;
        Show(1 - timeCounter / iterationTime);
        timeCounter += Time.Delta;
    }

    public void RestartCutlineAnimation() => (cutlineAnimationSwitch, timeCounter) = (true, 0);

    public void PauseCutlineAnimation() => cutlineAnimationSwitch = false;

    public void ResumeCutlineAnimation() => cutlineAnimationSwitch = true;

    /// <summary>The bright part, from the line's end on, with the arrow before it.</summary>
    public void Show(float fill)
    {
        float imgHeight = image.Area.Size.Y;
        image.Filled = fill;
        arrow.Place = new(arrow.Place.X, -0.5f * imgHeight + fill * imgHeight);
        Hand?.Place = new(0, arrow.Place.Y);
    }

    public void Glow()
    {
        RestartCutlineAnimation();
        var strip = Object.Parent!;
        Tweens.Stop(strip);
        strip.Scale = new(GlowSize, 1, 1);
        strip.ScaleTo(1, GlowTime);
    }
}
