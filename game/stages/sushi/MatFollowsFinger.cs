namespace Kitchen.Stages.Sushi;

/// <summary>Once the finger goes the right way the mat's edge lifts with it; a moment later the whole mat rolls up.</summary>
internal sealed class MatFollowsFinger : Component
{
    // in seconds of the rolling
    private const float Farthest = 0.8f;
    private const float ByTheWindow = 2.4f; // for a pull as long as the window is high
    private const float Speed = 2.5f; // each second

    public required SceneObject Things { get; init; } // the mat, and what lies on it

    private Vector2 from;
    private float lifted;

    protected override void Update()
    {
        if (Pointer.WentDown)
            from = Pointer.At;
        if (!SliderController.isSlider)
            return;
        float wanted = lifted;
        if (Pointer.IsDown)
        {
            var way = Pointer.At - from;
            wanted = Math.Clamp((way.X + way.Y) / Window.Size.Y * ByTheWindow, wanted, Farthest);
        }
        if (wanted == lifted)
            return;
        float step = Speed * Time.Delta;
        lifted += Math.Clamp(wanted - lifted, -step, step);
        foreach (var one in Things.AllBelow<RollsUp>())
            one.Lift(lifted);
    }
}
