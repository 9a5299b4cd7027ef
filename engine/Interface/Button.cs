namespace Engine;

/// <summary>
/// Answers on the press, at once: it dips with all that belongs to it, and springs back when let go. Only the picture dips;
/// the object's scale stays free for other movements. It hides its press from <see cref="Pointer"/>.
/// </summary>
public sealed class Button : Component, IPressed, IReleased, IClicked, ITakesPress
{
    private const float Deep = 0.88f; // size while it is pressed
    private const float WayDown = 0.07f; // seconds
    private const float WayUp = 0.3f; // seconds

    private Tween? dip;

    public event Action? Clicked;
    public bool IsEnabled { get; set; } = true;
    public bool Dips { get; set; } = true;

    /// <summary>Whoever was pressed on it means it, wherever the finger lifts: small children swipe, and pull at what they want.</summary>
    public bool CountsStrokes { get; set; }

    /// <summary>How large it is drawn for the moment.</summary>
    internal float Depth { get; private set; } = 1;

    public void Click() => Clicked.Tell();

    protected override void SwitchedOff()
    {
        dip?.Stop();
        Depth = 1;
    }

    void IPressed.Pressed(Touch touch)
    {
        if (IsEnabled && Dips)
            Dip(Deep, WayDown, Ease.OutQuad);
    }

    void IReleased.Released(Touch touch)
    {
        if (Depth < 1 || dip is { HasEnded: false })
            Dip(1, WayUp, Ease.OutBack);
        if (CountsStrokes && IsEnabled && touch.WasLifted)
            Click();
    }

    void IClicked.Clicked(Touch touch)
    {
        if (IsEnabled && !CountsStrokes)
            Click();
    }

    private void Dip(float to, float seconds, Ease ease)
    {
        dip?.Stop();
        dip = Tweens.Value(Depth, to, seconds, depth => Depth = depth, ease, owner: this).With(unscaled: true);
    }
}
