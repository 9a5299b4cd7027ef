namespace Tests.Testing;

/// <summary>Whenever a child drags, another finger taps: at its finger, then where that was pressed.</summary>
public sealed class StrayFinger : Component
{
    private const int Finger = 9;
    private const float Comes = 0.25f; // seconds after the press

    public required Copycat Child { get; init; }

    private Vector2 pressed;
    private float since;
    private int disturbed; // the last gesture

    protected override void Created() => Object.KeepAcrossScenes();

    protected override void Update()
    {
        if (Child is not { IsDown: true, Doing.Kind: not GestureKind.Tap })
        {
            since = 0;
            return;
        }
        if (since == 0)
            pressed = Child.At;
        since += Time.Delta;
        if (since < Comes || disturbed == Child.Gestures)
            return;
        disturbed = Child.Gestures;
        foreach (var place in new[] { Child.At, pressed })
        {
            Game.Current.Hand.Press(Finger, place);
            Game.Current.Hand.Release(Finger, place);
        }
    }
}
