namespace Kitchen.Stages.Wok;

/// <summary>A finger on the pan that goes quickly up and down tosses it, as the button and the space bar do.</summary>
public sealed class PanShake : Component
{
    private const float Quick = 0.5f; // seconds for both ways together
    private const float Stroke = 0.08f; // of the screen's height, each way
    private const float Straight = 0.4f; // so much of that it may stray aside; circles stir

    public required DragPan Pan { get; init; }

    private Vector2 low,
        high; // the finger's lowest and its highest place since then
    private float since,
        astray;

    protected override void Update()
    {
        var at = Pointer.At / Window.Size.Y;
        if (!Pan.isDrag || at.Y <= low.Y || Time.Now - since > Quick)
            (low, high, since, astray) = (at, at, Time.Now, 0);
        if (at.Y > high.Y)
            high = at;
        astray = Math.Max(astray, MathF.Abs(at.X - low.X));
        float way = Math.Min(high.Y - low.Y, high.Y - at.Y);
        if (way < Stroke || astray > way * Straight)
            return;
        Pointer.Toss();
        low = at;
    }
}
