using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;

namespace Kitchen.Restaurant.Money;

/// <summary>Lets a coin drop before a guest that pays.</summary>
public sealed class CoinsSpawnManager : KSingleton<CoinsSpawnManager>
{
    public required Func<SceneObject> coins { get; init; }
    public required SceneObject[] spawnPosition { get; init; } // one for each seat

    /// <summary>There is money: recipes may be affordable now.</summary>
    public Action? UpdateMenu { get; set; }

    public void SpawnCoinCallBack(int seat, Action complete, string[] amount)
    {
        var coin = Templates.Create(coins, spawnPosition[seat]).Get<Coins>()!;
        AudioManager.Play(Sfx.CoinDrops, AudioPlayMode.Multiple);
        coin.WhenArrived(complete);
        coin.Paw = NpcRule.At(seat)?.Paw.WorldAt;
        coin.Begin(amount);
        UpdateMenu?.Invoke();
    }
}
