namespace Kitchen;

/// <summary>Shows coins the way from the room to the counter on the screen.</summary>
public sealed class CoinsManager : KSingleton<CoinsManager>
{
    private const float FlightTime = 2, Aside = 0.01f; // a part of the screen

    public required Element aimPos { get; init; }

    public void DoMoveMonTxt(SceneObject coin, float delay, Action complete)
    {
        var place = aimPos.ToScreen(default) / Window.Size - new Vector2(Aside);
        var goal = Camera.FromViewport(new(place, Camera.ToViewport(coin.WorldAt).Z));
        coin.MoveTo(goal, FlightTime).With(delay: delay, ended: complete);
    }
}
