using Kitchen.Foundation.Saving;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Singletons;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant;

/// <summary>A till and a counter of its own, and a menu that it opens. The game shares them through `GlobalIns`.</summary>
public sealed class GameSetting : GlobalSingle<GameSetting>
{
    private const int Places = 5; // on the counter

    public required FoodConfigure foodConfigure { get; init; }
    public MakeConfigure? makeConfigure { get; init; }

    public MatchFoodMessage matchList { get; private set; } = null!;
    public PFStore store { get; private set; } = null!;
    public SceneObject? menuCanvas { get; private set; }

    protected override void OnAwake() => (matchList, store) = (new(Places), new(foodConfigure.foodList));

    public void LoadGameData()
    {
        menuCanvas = Scenes.Active.Named("CanvasMenu");
        if (menuCanvas == null)
            Log.Info("Load Data failure");
        else
            menuCanvas.Children[0].IsOn = true;
    }

    public void ExitReleaseData() => menuCanvas.Alive()?.Destroy();

    /// <summary>The till saves itself.</summary>
    public void SaveGameData() { }
}
