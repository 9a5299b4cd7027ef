namespace Kitchen.Stages.Bake.Old;

/// <summary>A tray that was tried out with the keys C and O. The game's own tray stays in the oven.</summary>
public sealed class BakeBoxPan : Component
{
    private const float Seconds = 1;
    private static readonly Vector3 outside = new(0, 0, 0.4f);

    private Vector3 oldPoint;

    protected override void FirstFrame() => oldPoint = Object.WorldAt;

    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (Keys.WentDown(Key.C))
            MoveOut();
        if (Keys.WentDown(Key.O))
            MoveIn();
    }

    public void MoveOut(Action? complete = null) => MoveTo(oldPoint + outside, complete);

    public void MoveIn(Action? complete = null) => MoveTo(oldPoint, complete);

    public void MoveOutImmediate() => Object.WorldAt = oldPoint + outside;

    private void MoveTo(Vector3 place, Action? complete) => Object.MoveTo(place, Seconds).With(ended: complete);
}
