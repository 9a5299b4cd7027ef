using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant;

/// <summary>
/// For developers: V stops the time, L lets it go on, and a button begins the game anew with five dishes. To try the game
/// without losing anything, start it with a --folder of its own.
/// </summary>
public sealed class DebugTest : Component
{
    private static readonly DishesType[] gifts =
    [
        DishesType.dunfentiao,
        DishesType.shaokao,
        DishesType.shousi,
        DishesType.quqi,
        DishesType.chaodan,
    ];

    public DishesType myTest { get; init; }
    public float TIMESCALE { get; init; }
    public DishesType dish { get; init; }
    public float TIME { get; init; } = 1; // how fast it goes at first

    protected override void FirstFrame()
    {
        if (Game.IsForDevelopers)
            Time.Scale = TIME;
    }

    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (Keys.WentDown(Key.V))
            Time.Scale = 0;
        if (Keys.WentDown(Key.L))
            Time.Scale = 1;
    }

    /// <summary>All progress is gone afterwards, so only a developer's can go.</summary>
    public void SetDebug()
    {
        if (!Game.IsForDevelopers)
            return;
        Saved.Clear();
        foreach (var gift in gifts)
            GlobalIns.store.Purchase(gift.ToString());
        foreach (var gift in gifts)
            GlobalIns.matchList.AddFoodName(gift);
    }
}
