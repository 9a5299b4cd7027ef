using Kitchen.Foundation.Saving;
using Kitchen.Foundation.Settings;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant;

/// <summary>A till and a counter of its own, and a menu that it opens. The game shares them through `GlobalIns`.</summary>
public sealed class GameSetting : Component
{
    private const int Places = 5; // on the counter

    private static readonly PerGame<GameSetting?> live = new();

    public required FoodConfigure foodConfigure { get; init; }
    public MakeConfigure? makeConfigure { get; init; }

    public MatchFoodMessage matchList { get; private set; } = null!;
    public PFStore store { get; private set; } = null!;
    public SceneObject? menuCanvas { get; private set; }

    public static GameSetting? Instance => live.Value.Alive();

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
