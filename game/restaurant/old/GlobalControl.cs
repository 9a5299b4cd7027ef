using Kitchen.Foundation.Settings;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant;

/// <summary>A till, a counter and the guests' noises in one place. The game shares them through `GlobalIns`.</summary>
public sealed class GlobalControl : Component
{
    private const int Places = 5; // on the counter

    private static readonly PerGame<GlobalControl?> live = new();

    public required FoodConfigure foodConfigure { get; init; }
    public NpcData? NpcData { get; init; }

    public MatchFoodMessage matchList { get; private set; } = null!;
    public PFStore store { get; private set; } = null!;

    public static GlobalControl? Instance => live.Value.Alive();

    protected override void Created()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        live.Value = this;
        (matchList, store) = (new(Places), new(foodConfigure.foodList));
        Object.KeepAcrossScenes();
    }
}
