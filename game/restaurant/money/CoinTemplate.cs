using Kitchen.Blocks.Fx;

namespace Kitchen.Restaurant.Money;

/// <summary>A coin that spins on the table, and the same one as it flies to the counter.</summary>
public static class CoinTemplate
{
    private const float Size = 0.8f;
    private const float Patience = 6; // seconds until it flies off by itself
    private const float Reach = 0.06f; // of a finger around it
    private static readonly Vector3 middle = new(0, 0.05f * Size, 0);

    public static SceneObject Create()
    {
        var coin = new SceneObject("coin");
        var resting = coin.Add(Spinning(3));
        var flying = coin.Add(Spinning(0.7f));
        (flying.At, flying.Children[0].At, flying.IsOn) = (middle, -middle, false); // it is the coin's middle that reaches the counter
        flying.Add("sparkles").Add(Trail());
        coin.Add(
            new Coins
            {
                coins = resting,
                particle = flying,
                Target = coin.Add(new BallCollider { Middle = new(0, Reach / 2, 0), Radius = Reach }),
                delayTime = Patience,
            }
        );
        return coin;
    }

    private static SceneObject Spinning(float seconds)
    {
        var place = new SceneObject("place");
        var coin = place.Add(Art.Place("coin"));
        coin.Scale = new(Size);
        coin.Add(ClipPlayer.Round(seconds, part => coin.Angles = new(0, 360 * part, 0)));
        return place;
    }

    private static Particles Trail()
    {
        var sparkles = Effects.Sparkles();
        (sparkles.Burst, sparkles.Rate, sparkles.Loops, sparkles.StartsAlone) = (0, 22, true, true);
        return sparkles;
    }
}
