using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Money;

/// <summary>Shows coins the way from the room to the counter on the screen.</summary>
public sealed class CoinsManager : KSingleton<CoinsManager>
{
    // a part of the screen
    private const float FlightTime = 2;
    private const float Aside = 0.01f;

    public required Element aimPos { get; init; }

    public void DoMoveMonTxt(SceneObject coin, float delay, Action complete) =>
        coin.MoveTo(Above(aimPos, coin), FlightTime, Ease.InOutSine).With(delay: delay, ended: complete);

    public void DoMoveMonTxt(SceneObject coin, Element aim, float seconds) => coin.MoveTo(Above(aim, coin), seconds);

    /// <summary>Head over heels, each time another way.</summary>
    public void Shake(SceneObject coin, float seconds, Action complete)
    {
        var turn = -360 * new Vector3(Chance.Real(), Chance.Real(), Chance.Real());
        coin.AnglesTo(turn, seconds).With(id: TweenIds.CoinTumbles, ended: complete);
    }

    private Vector3 Above(Element aim, SceneObject coin)
    {
        var place = aim.ToScreen(default) / Window.Size - new Vector2(Aside);
        return Camera.FromViewport(new(place, Camera.ToViewport(coin.WorldAt).Z));
    }
}
