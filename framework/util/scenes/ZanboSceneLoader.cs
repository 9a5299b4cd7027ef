/*
 * Changes scenes in two steps, with a loading scene in between. LoadScene notes the target and the
 * loading screen, then loads the scene in which ZanboLoading runs. That component lays the loading
 * screen on top, starts loading the target but holds it back, clears the notes and lets it go. The
 * notes are kept per game and are the only link between the two classes. The Linqo methods at the
 * end pass their calls on to the same code.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>Goes to another scene by way of the loading screen.</summary>
public static class ZanboSceneLoader
{
    public const string LOADING_SCENE_NAME = "zanbo-loading";

    /// <summary>
    /// True from LoadScene until just before the target is released, not until the target has
    /// finished loading.
    /// </summary>
    private static readonly PerGame<bool> loadingStarted = new();
    /// <summary>
    /// The target's name stays after the change, while the name of the loading screen goes back to
    /// null.
    /// </summary>
    private static readonly PerGame<string?> nextSceneName = new(),
        loadingSceneName = new();

    public static bool IsLoading => loadingStarted.Value;
    public static string? NextSceneName => nextSceneName.Value;
    public static string? LoadingSceneName => loadingSceneName.Value;

    /// <summary>`otherLoadingSceneName`: another loading screen, this time only.</summary>
    public static void LoadScene(string nextSceneName, string? otherLoadingSceneName = null)
    {
        // This only reports; the new target still replaces the old one.
        if (IsLoading)
            Log.Error(
                $"当前正在加载:{NextSceneName},即将覆盖为:{nextSceneName}, 极为不推荐在场景未加载完成之前加载新的场景,如此操作的结果不可预期!"
            );
        // Both names are set before Scenes.Load, because the loading scene reads them.
        ZanboSceneLoader.nextSceneName.Value = nextSceneName;
        loadingSceneName.Value = string.IsNullOrEmpty(otherLoadingSceneName)
            ? ZanboCfg.App.LoadingSceneName()
            : otherLoadingSceneName;
        Scenes.Load(LOADING_SCENE_NAME);
        loadingStarted.Value = true;
    }

    internal static void LoadSceneComplete()
    {
        loadingStarted.Value = false;
        loadingSceneName.Value = null;
    }
}

/// <summary>Stands in the scene between two others: shows the loading screen and fetches what comes next.</summary>
public sealed class ZanboLoading : Component
{
    /// <summary>
    /// Used when no name is given, when LoadLater has nothing for the name, and when the load
    /// fails.
    /// </summary>
    private const int WelcomeScene = 1; // better the way in again than a loading screen for ever

    /// <summary>The loading screen comes with the first frame, not before it.</summary>
    public bool hasGlobalPause { get; set; }

    /// <summary>The whole scene.</summary>
    public static void Build(Scene scene) => scene.Add(new SceneObject("loading")).Add<ZanboLoading>();

    public void LoadWrapperScene() =>
        Scenes.LoadOnTop(
            ZanboSceneLoader.LoadingSceneName is { Length: > 0 } name ? name : ZanboCfg.App.LoadingSceneName()
        );

    protected override void Created()
    {
        // The screen is loaded either here or in Load, depending on the flag, so the flag has to
        // be set before Created and left alone until the first frame.
        if (!hasGlobalPause)
            LoadWrapperScene();
    }

    protected override void FirstFrame() => Run(Load());

    private Routine Load()
    {
        if (hasGlobalPause)
            LoadWrapperScene();
        yield return null;

        var load = Find(ZanboSceneLoader.NextSceneName);
        // Held back, the target can't take over before LoadSceneComplete has run.
        if (load != null)
            load.IsHeldBack = true;
        yield return null;

        // Comes before the release, so that code in the new scene finds IsLoading false and may
        // call LoadScene without the error.
        ZanboSceneLoader.LoadSceneComplete();
        // Null here means that not even the welcome scene could be started; the notes are cleared,
        // and the routine ends.
        if (load == null)
            yield break;
        load.IsHeldBack = false;
        yield return load;
        if (load.HasFailed)
            Scenes.LoadLater(WelcomeScene);
    }

    /// <summary>
    /// An empty name is logged as an error; a name for which LoadLater gives null goes to the
    /// welcome scene without a message from here.
    /// </summary>
    private static SceneLoad? Find(string? name)
    {
        if (!string.IsNullOrEmpty(name) && Scenes.LoadLater(name) is { } load)
            return load;
        if (string.IsNullOrEmpty(name))
            Log.Error("下个场景名为空, 无法加载.");
        return Scenes.LoadLater(WelcomeScene);
    }
}

public static class ZanboCfgExtZanboSceneLoaderEntry
{
    /// <summary>
    /// A missing or empty setting gives "loading".
    /// </summary>
    public static string LoadingSceneName(this ZanboCfg.AppClass app) =>
        app["loading_scene_name"] is { Length: > 0 } name ? name : "loading";

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取加载场景的名称")]
    public static string LoadingSceneName() => ZanboCfg.App.LoadingSceneName();
}

[LinqoModule(
    "Loading",
    "使用loading场景来过渡下一个场景的跳转，A场景跳B场景的流程为：A->Loading->B; loading场景为项目中名为loading的场景，也可以自定义loading场景名称。"
)]
public static class ZanboLoadingLinqo
{
    [Linqo(typeof(ZanboLoadingLinqo), LinqoPlatform.All, "是否正在加载下一个场景")]
    public static bool IsLoading() => ZanboSceneLoader.IsLoading;

    [Linqo(typeof(ZanboLoadingLinqo), LinqoPlatform.All, "下一个场景名称")]
    public static string? NexeSceneName() => ZanboSceneLoader.NextSceneName;

    /// <summary>
    /// Null unless a change of scene is under way; the configured name comes from
    /// ZanboCfgExtZanboSceneLoaderEntry.
    /// </summary>
    [Linqo(typeof(ZanboLoadingLinqo), LinqoPlatform.All, "加载（过渡）场景的名称")]
    public static string? LoadingSceneName() => ZanboSceneLoader.LoadingSceneName;

    [Linqo(typeof(ZanboLoadingLinqo), LinqoPlatform.All, "加载到目标场景去")]
    public static void LoadScene(string nextScene) => ZanboSceneLoader.LoadScene(nextScene);

    [Linqo(typeof(ZanboLoadingLinqo), LinqoPlatform.All, "加载到目标场景去")]
    public static void LoadScene(string nextScene, string otherLoadingSceneName) =>
        ZanboSceneLoader.LoadScene(nextScene, otherLoadingSceneName);
}
