using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Foundation.Shared;

/// <summary>What the whole game shares: the till, what stands on the counter, what guests wait for.</summary>
public sealed class GlobalIns : Component
{
    private const int Places = 5; // on the counter

    private static readonly PerGame<GlobalIns?> instance = new();

    private PFStore till = null!;
    private MatchFoodMessage served = null!;
    private MentionList ordered = null!;

    public static GlobalIns Instance => instance.Value!;
    public static PFStore store => Instance.till;
    public static MatchFoodMessage matchList => Instance.served;
    public static MentionList mentionList => Instance.ordered;

    protected override void Created()
    {
        if (instance.Value.Alive() != null)
        {
            Object.DestroyNow(); // the first one has stayed
            return;
        }
        instance.Value = this;
        (till, served, ordered) = (new(Menu.Today.Food.foodList), new(Places), new());
        Object.KeepAcrossScenes();
    }

    protected override void Destroyed()
    {
        if (instance.Value == this && StaticManager.ChosenDish != null)
            Log.Info("Delete True");
    }
}
