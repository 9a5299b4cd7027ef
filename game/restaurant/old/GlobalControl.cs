using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Singletons;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant;

/// <summary>A till, a counter and the guests' noises in one place. The game shares them through `GlobalIns`.</summary>
public sealed class GlobalControl : GlobalSingle<GlobalControl>
{
    private const int Places = 5; // on the counter

    public required FoodConfigure foodConfigure { get; init; }
    public NpcData? NpcData { get; init; }

    public MatchFoodMessage matchList { get; private set; } = null!;
    public PFStore store { get; private set; } = null!;

    protected override void OnAwake() => (matchList, store) = (new(Places), new(foodConfigure.foodList));
}
