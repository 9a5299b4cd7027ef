using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A slice that lies on the board hops when it is tapped.</summary>
public sealed class Nudge : Component, IPressed
{
    // upwards, and turns in radians a second
    private const float Hop = 0.75f;
    private const float Roll = 5;

    void IPressed.Pressed(Touch touch)
    {
        if (Object.Get<Body>() is not { IsHeld: false } body)
            return;
        Sounds.Tap();
        body.Speed = Hop * Vector3.UnitY;
        body.Spinning = new(Chance.Real(-Roll, Roll), Chance.Real(-Roll, Roll), Chance.Real(-Roll, Roll));
    }
}
