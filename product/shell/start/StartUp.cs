using Kelvo.Product.Megahub;
using Kelvo.Zanbo.AssetBundleManager;
using Kelvo.Zanbo.Internal;
using Kitchen.Foundation;

namespace Kelvo.Product;

public static class StartUp
{
    /// <summary>What a launched game does first.</summary>
    public static void Begin()
    {
        Host.Registered = new DesktopHost();
        Game.BeforeFirstScene += DisableMotraAnalytics.Boot;
        Game.BeforeFirstScene += KVProductForceInitialize.StopMotraFromSendingData;
        Scenes.Changed += (_, scene) => Window.KeepsSwipes = scene.Name != SceneLoader.Welcome; // from there grown-ups get out
        Scenes.LoadingTime = 1; // one hop of the dish
        Scenes.Load("");
    }

    /// <summary>All steps of the start-up; those without an order of their own run as they stand here.</summary>
    public static object[] Steps() =>
        [
            new KVProductIntializerInternal(),
            new ThreadHelperInitializer(),
            new AudioMasterInitializer(),
            new NativeMesasgeHandlerInitializer(),
            new AssetBundleManagerInitializer(),
            new SubPackageHandler(),
            new PluginGameCenterExtInitializer(),
            new SceneADInitializer(),
            new SelfADInitializer(),
        ];
}
