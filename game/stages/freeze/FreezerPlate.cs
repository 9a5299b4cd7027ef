namespace Kitchen.Stages.Freeze;

/// <summary>The freezer's tray; it begins inside.</summary>
public sealed class FreezerPlate : Component
{
    public required SceneObject tour { get; init; } // asks for a push
    public required Vector3 outLocalPos { get; init; }

    private Vector3 inLocalPos;

    protected override void Created() => inLocalPos = Object.At;

    public void MoveOut(float duration) => MoveTo(outLocalPos, duration);

    public void MoveIn(float duration) => MoveTo(inLocalPos, duration);

    private void MoveTo(Vector3 place, float duration)
    {
        Tweens.Stop(Object);
        if (duration > 0)
            Object.MoveLocalTo(place, duration, Ease.InOutQuad);
        else
            Object.At = place;
    }
}
