using Kitchen.Foundation;

namespace Kitchen.Restaurant.Money;

/// <summary>
/// Two heaps of coins that lie ready, are shown one after the other and fly to the counter at the word "coin". In the game
/// <see cref="CoinsSpawnManager"/> lets single coins drop.
/// </summary>
public sealed class CoinsControl : Component
{
    private const string Collect = "coin";

    public required SceneObject[] coinParent { get; init; } // one for each heap
    public required IAPeriod[] coins { get; init; }
    public required IAPeriod[] coins1 { get; init; }

    public int id { get; private set; } // heaps shown so far

    private bool hasClick,
        hasClick1;

    protected override void Created() => this.Hear(Collect, DoMoveToUi);

    public void LoadCoins(float seconds) => After(seconds, DoBegin);

    public void DoBegin()
    {
        coinParent[id].IsOn = true;
        IAPeriod[] heap = id switch
        {
            0 => coins,
            1 => coins1,
            _ => [],
        };
        foreach (var coin in heap)
            coin.Begin([]);
        id++;
    }

    /// <summary>The heap that was shown last.</summary>
    public void DoMoveToUi()
    {
        if (id == 1 && !hasClick)
        {
            hasClick = true;
            Take(coins);
        }
        else if (id == 2 && !hasClick1)
        {
            hasClick1 = true;
            Take(coins1);
        }
    }

    /// <summary>Some may have flown off by themselves.</summary>
    private static void Take(IAPeriod[] heap)
    {
        foreach (var coin in heap)
            coin.Alive()?.Exit();
    }
}
