using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>An arrow runs along the line, again and again, and the line goes bright before it.</summary>
public sealed class CutlineController : Component
{
    private const float GlowSize = 1.35f;
    private const float GlowTime = 0.4f;
    private const float LongLine = 450; // from there on it has more dashes

    private static readonly string[] dashes = ["icons/ui/cut_line", "icons/ui/cut_line_long"];

    public required Picture Line { get; init; }
    public required Picture Track { get; init; } // the same, pale
    public required Element Arrow { get; init; }
    public Element? Hand { get; init; } // pulls the arrow, when it is shown

    public Picture image => Line;
    public float iterationTime { get; set; } = 1; // seconds for each run
    public bool cutlineAnimationSwitch { get; private set; } = true;

    private float timeCounter;

    private SceneObject Strip => Object.Parent!;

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
        float imgHeight = Line.Area.Size.Y;
        Line.Filled = fill;
        Arrow.Place = new(Arrow.Place.X, -0.5f * imgHeight + fill * imgHeight);
        Hand.Alive()?.Place = new(0, Arrow.Place.Y);
    }

    /// <summary>Between two points of the canvas. `width`: of the strip where a swipe counts.</summary>
    public void Lay(Vector2 from, Vector2 to, float width, Vector3 look)
    {
        var strip = Strip.Get<Element>()!;
        Tweens.Stop(Strip);
        Strip.Scale = Vector3.One;
        Strip.Angles = new(0, 0, CommonFunctions.CalculateAngleBasedOnTwoPoints(from, to) - 90);
        strip.Place = (from + to) / 2;
        strip.Size = new(width, Vector2.Distance(from, to));
        Object.Scale = look;
        Arrow.Object.Scale = new Vector3(0.5f) / look;
        Hand.Alive()?.Object.Angles = -Strip.Angles; // it stays upright
        Line.Image = Track.Image = Assets.Image(dashes[strip.Size.Y > LongLine ? 1 : 0]);
        Show(Line.Filled); // the arrow belongs to this line at once
    }

    public void Glow()
    {
        RestartCutlineAnimation();
        Tweens.Stop(Strip);
        Strip.Scale = new(GlowSize, 1, 1);
        Strip.ScaleTo(1, GlowTime);
    }
}
