/*
 * Picks the scene one step back from the current one and loads it, unless an open window takes the
 * press.
 */
using Kitchen.Foundation;
using Kitchen.Foundation.Interface;
using Kitchen.Restaurant.Lesson;

namespace Kelvo.Product;

/// <summary>From the kitchen to the restaurant, from there to the harbour. An open window closes first.</summary>
public sealed class GoogleChannelBack : TikoEscapeInternationalModuleBase
{
    protected override void OnEscape(string sceneName)
    {
        // The restaurant leads back only once its guide has ended; until then, and in other
        // scenes, the press does nothing and closes no window.
        string? target = sceneName switch
        {
            nameof(SceneType.餐厅) when TipsControl.Instance.Alive()?.IsEndAllGuideReadOnly() == true =>
                SceneLoader.Welcome,
            nameof(SceneType.厨房) => nameof(SceneType.餐厅),
            _ => null,
        };
        if (target == null)
            return;
        if (WinBase.NumOpenWindows > 0)
            WinBase.CloseCurrent();
        else
            LoadScene(target);
    }

    public static void LoadScene(string sceneName)
    {
        // Scenes without a SceneLoader are left by loading directly.
        if (Scenes.Active.First<SceneLoader>() is { } loader)
            loader.LoadSceneName(sceneName);
        else
            Scenes.Load(sceneName);
    }
}
