using Kelvo.Product;
using Kelvo.Zanbo.AssetBundleManager;
using Kitchen.DishRun;
using Kitchen.Foundation;
using Kitchen.Restaurant;

namespace Kitchen;

/// <summary>Everything that can be gone to or made by name.</summary>
public static class Content
{
    public static void Register()
    {
        Scenes.Add("", 0, KVInitScene.Build);
        Scenes.Add(SceneLoader.Welcome, 1, Harbour.Build);
        Scenes.Add(nameof(SceneType.餐厅), 2, RestaurantScene.Build);
        RestaurantScene.Register();
        Scenes.Add("loading", 4, LoadingScreen.Build);
        Scenes.Add(ZanboSceneLoader.LOADING_SCENE_NAME, 5, ZanboLoading.Build);

        KitchenScene.Register();

        Templates.Add("SubtitlesCanvas", ShowSubtitles.Create);
        Templates.Add(KeyValueList.Template, KeyValueList.Create);
    }
}
