namespace Kelvo.Product.Megahub;

/// <summary>Where the build wants it, each new scene but the first ones and the loading screen asks for a page.</summary>
public sealed class SceneADInitializer : IAppInitializer
{
    private const int LastOfTheWayIn = 1; // start and harbour

    public void Initialize()
    {
        if (!ZanboCfg.App.GetBool("insert_ad_optimze"))
            return;
        Log.Info("初始化场景跳转广告-------------------------------");
        Scenes.Changed += (_, _) => Ask();
    }

    private static void Ask()
    {
        var scene = Scenes.Active;
        if (
            scene.Number is >= 0 and <= LastOfTheWayIn
            || scene.Name.Contains("loading", StringComparison.OrdinalIgnoreCase)
        )
            return;
        Log.Info("--------------------休息一下看看广告~~ ---------------------");
        LNQO.Ads.InsertVideoShow();
    }
}
