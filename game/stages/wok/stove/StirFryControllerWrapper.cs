using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>The wok's place among the kitchen's stages. While it is in use no banner is shown.</summary>
public sealed class StirFryControllerWrapper : Component, CookingStageInterface
{
    public static readonly KitchenStage Stage = new("wok", "wok", WokTemplate.Place)
    {
        Cooks = (dish, _) => Procedures!.GetProcedure(dish) != null,
    };

    internal static StirFryProcedureConfig? Procedures =>
        Assets.Data<StirFryProcedureConfig>(StirFryProcedureConfig.Of("wok"));

    public required StirFryController sfc { get; init; }
    public bool isFinalStage { get; set; }

    public void StartStage(DishesType type, int stepIndex, Action OnCompleteCallBack)
    {
        BannerComponent.CloseLimitControl(true);
        BannerComponent.ShowBanner(false);
        Log.Fixed("炒锅状态");
        sfc.isFinalStage = isFinalStage;
        sfc.StartStage(type, stepIndex, OnCompleteCallBack);
    }

    public void CleanUp()
    {
        BannerComponent.CloseLimitControl(false);
        BannerComponent.ShowBanner();
        sfc.CleanUp();
    }

    protected override void SwitchedOff() => BannerComponent.CloseLimitControl(false);
}
