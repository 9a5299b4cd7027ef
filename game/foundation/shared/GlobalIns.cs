using Kelvo.Zanbo;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Foundation.Shared;

/// <summary>What the whole game shares: the till, what stands on the counter, what guests wait for.</summary>
public sealed class GlobalIns : GlobalSingle<GlobalIns>
{
    private const int Places = 5; // on the counter

    private PFStore till = null!;
    private MatchFoodMessage served = null!;
    private MentionList ordered = null!;

    public static PFStore store => Instance.till;
    public static MatchFoodMessage matchList => Instance.served;
    public static MentionList mentionList => Instance.ordered;

    protected override void OnAwake()
    {
        (till, served, ordered) = (new(Menu.Today.Food.foodList), new(Places), new());
        Saved.Replaced += ComeBackToHarbour;
    }

    protected override void Destroyed()
    {
        Saved.Replaced -= ComeBackToHarbour;
        if (Instance == this && StaticManager.ChosenDish != null)
            Log.Info("Delete True");
        base.Destroyed();
    }

    /// <summary>The child has other coins than the till thinks, and other dishes: it comes in again by the harbour.</summary>
    private void ComeBackToHarbour()
    {
        Object.Destroy();
        NpcRule.Instance?.OnDestroyEveryThing();
        if (Scenes.Active.Name == SceneLoader.Welcome)
            return;
        AudioManager.StopAll();
        ZanboSceneLoader.LoadScene(SceneLoader.Welcome);
    }
}
